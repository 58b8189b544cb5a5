/*
 * Plays through changes to repeating lessons, made on single days and on all days, and compares
 * what is then shown with a plain list of lessons kept beside it. `choir` makes a series in a
 * household and offers the actions; the tests apply the same steps to their list by simple rules
 * and leave the repeat rule to the code. Open a lesson by the day on which it now lies, so the
 * list may change only after the action has run. The dates depend on `process.env.TZ`, which each
 * test sets before it makes them.
 */
import { addDays, addMinutes, differenceInCalendarDays, format, getDay, isSameDay } from 'date-fns';
import { afterEach, expect, it } from 'vitest';
import { changedFields } from '@/core/data/changedFields';
import { translateEvents } from '@/core/dates/eventRecords';
import { getEventStartAndEndTime } from '@/core/dates/eventRules';
import { localDay } from '@/core/dates/floatingTime';
import { type Habit, habits, picker } from '@/testing/habits';
import { household } from '../../../../backend/household';
import { type EventFormValues, translateEventToFormValues } from './eventFormValues';
import { translateEventFormOuputToDailyPlanItemInput, translateFormValuesToEvent } from './eventInputs';
import { instanceOf } from './eventRecord';
import { isDated, moveStartDay, moveStartTime } from './eventTimes';
import { toSeriesInputs } from './seriesChange';

const home = process.env.TZ;
afterEach(() => {
  process.env.TZ = home;
});

/** A day of a series as the family thinks of it. */
interface Lesson {
  day: Date;
  time: string;
  name: string;
  /**
   * What was changed on this day alone. Without it the lesson follows its series in everything.
   */
  special?: 'off' | 'time' | 'name' | 'day';
}

/**
 * What is left out stays as it was.
 */
interface Change {
  day?: Date;
  time?: string;
  name?: string;
}

const at = (day: Date, time: string) => new Date(`${localDay(day)}T${time}`);

/** What somebody types into the form of a day. */
function type(values: EventFormValues, { day, time, name }: Change): EventFormValues {
  // The day goes first, so that the time is then set on the day to which the lesson has moved.
  let { when } = values;
  if (day && isDated(when)) when = moveStartDay(when, day);
  if (time && isDated(when)) when = moveStartTime(when, at(when.start, time));
  return { ...values, when, name: name ?? values.name };
}

/** Whole days are shown from midnight on. */
const WHOLE_DAY = '00:00';

/**
 * Makes the series and returns what can be done with it. `days` must hold at least the first
 * lesson; its other days are not read here, nor is `follow`.
 */
function choir({ rule, days }: Habit, time: string) {
  const { ask, store } = household('2027-01-01T12:00:00Z', process.env.TZ);
  const [first] = days as [Date];
  const originalOccurringOn = at(first, time).toISOString();
  const originalEndingOn = addMinutes(at(first, time), 60).toISOString();
  const isWhole = time === WHOLE_DAY;
  // The start that tells one lesson from the others: the name of its day for whole days, else its
  // moment.
  const startOn = (day: Date) => (isWhole ? localDay(day) : at(day, time).toISOString());
  const wholeDays = { originalStartDate: localDay(first), originalEndDate: localDay(addDays(first, 1)) };
  const times = { originalOccurringOn, originalEndingOn, ...(isWhole && wholeDays) };
  const userFamilyDutyInput = { name: 'Choir', rrule: rule, ...times };
  const { id } = ask('ann', 'CreateUserFamilyDuty', { input: { userFamilyDutyInput } }).createUserFamilyDuty
    .userFamilyDuty;
  // Opens a lesson as the form would: the event stored for that day if there is one, else the day
  // as the series tells it. The series is fetched anew each time, because an earlier edit may have
  // changed it.
  const open = ({ day }: Lesson) => {
    const own = store
      .table('events')
      .all()
      .find(({ occurringOn }) => isSameDay(occurringOn ?? '', day));
    const series = ask('ann', 'EventSchedule', { id }).userFamilyDuty;
    const event = own ? ask('ann', 'Event', { id: own.id }).dailyPlanItem : instanceOf(series, startOn(day));
    return { event, series, before: translateEventToFormValues(event) };
  };
  return {
    callOff: ({ day }: Lesson) =>
      ask('ann', 'ExcludeEvent', {
        input: { userFamilyDutyId: id, dateTime: startOn(day) },
      }),
    editOnly(lesson: Lesson, change: Change) {
      const { event, before } = open(lesson);
      // Both versions take the same way, so that only what was typed differs between them.
      const [now, then] = [type(before, change), before].map((values) =>
        translateEventFormOuputToDailyPlanItemInput(translateFormValuesToEvent(values)),
      );
      // Names the day of the series that the new event replaces, taken from the event as it was
      // opened. The start after the change would point to a day on which the series may have no
      // lesson.
      const origin = { userFamilyDutyId: id, exdateInstanceStart: event.startDate ?? event.occurringOn };
      const dailyPlanItemInput = { ...changedFields(now!, then!), ...origin };
      ask('ann', 'CreateDailyPlanItem', { input: { dailyPlanItemInput } });
    },
    editAll(lesson: Lesson, change: Change) {
      const { event, series, before } = open(lesson);
      const input = changedFields(...toSeriesInputs(event, series, type(before, change), before));
      ask('ann', 'EditUserFamilyDuty', { input: { userFamilyDutyId: id, userFamilyDutyInput: input } });
    },
    // Includes the day of `from` but not that of `to`: the texts begin with their date, and a text
    // that goes on after the date of `to` sorts behind it.
    shown(from: Date, to: Date) {
      const [date, endDate] = [localDay(from), localDay(to)];
      const { dailyPlanItems, userFamilyDuties } = ask('ann', 'events', { date, endDate, userIds: [] });
      const count = differenceInCalendarDays(to, from) + 1;
      return translateEvents(dailyPlanItems, userFamilyDuties, date, count)
        .map((event) => `${format(getEventStartAndEndTime(event).start, 'yyyy-MM-dd HH:mm')} ${event.name}`)
        .filter((text) => text >= date && text < endDate)
        .sort();
    },
  };
}

/**
 * Makes a random habit, changes some lessons on their own, edits all from one of them and works
 * out what a person would expect. `story` collects the steps, seed and zone included, for the
 * message of a failure.
 */
function tryOut(seed: number) {
  const pick = picker(seed);
  const first = new Date(2027, pick([0, 1, 2]), pick([4, 7, 9, 12, 15, 18, 20]));
  const habit = pick(habits)(first);
  const [isDouble, isEnded] = [habit.rule.includes(','), pick([true, false])];
  // The last lesson still has to take place, although UNTIL gives midnight UTC at the beginning of
  // its day.
  if (isEnded) habit.rule += `;UNTIL=${format(habit.days.at(-1)!, 'yyyyMMdd')}T000000Z`;
  const time = pick(['07:00', '12:30', '20:15', WHOLE_DAY]);
  const lessons = habit.days.map((day): Lesson => ({ day, time, name: 'Choir' }));
  const isTaken = (day: Date) => lessons.some((lesson) => isSameDay(lesson.day, day));
  const { callOff, editOnly, editAll, shown } = choir(habit, time);
  const story = [`${process.env.TZ}, ${seed}: ${habit.rule} from ${localDay(first)} ${time}`];

  for (const lesson of [1, 3, 4, 6].map((index) => lessons[index] as Lesson)) {
    // A day without a lesson among the next three, so that a lesson moved on its own doesn't land
    // on another.
    const free = [1, 2, 3].map((days) => addDays(lesson.day, days)).find((day) => !isTaken(day));
    const special = pick(['off', 'time', 'name', 'day', undefined] as const);
    // Left as it is if nothing was picked, if no day is free, or if a whole day would get a time.
    if (!special || (special === 'day' && !free) || (special === 'time' && time === WHOLE_DAY)) continue;
    story.push(`${localDay(lesson.day)}: own ${special}`);
    lesson.special = special;
    if (special === 'off') {
      callOff(lesson);
      continue;
    }
    const change = { time: { time: '16:00' }, name: { name: 'Concert' }, day: { day: free as Date } }[
      special
    ];
    // The server is asked before the list changes, since the lesson is looked up by the day that
    // it still has.
    editOnly(lesson, change);
    Object.assign(lesson, change);
  }

  // May be a lesson that was itself changed, but not one that was called off, as that can't be
  // opened.
  const opened = pick(lessons.slice(0, 7).filter(({ special }) => special !== 'off'));
  const { day: from } = opened;
  const to = addDays(from, pick([-3, -2, -1, 1, 2, 3, 4]));
  // The last week of a month is counted from its end.
  const isLate = habit.rule.includes('MONTHLY') && to.getDate() > 21;
  // With two weekdays in the rule, one must not move onto a weekday that is already taken, or two
  // lessons would become one.
  const joins = isDouble && lessons.some(({ day }) => getDay(day) === getDay(to));
  // A new name is possible for every habit; the times and days only where the outcome is clear.
  const change = pick<Change>([
    { name: 'Singing' },
    ...(time === WHOLE_DAY ? [] : [{ time: '18:30' }]),
    ...(isLate || joins ? [] : [{ day: to }, { day: to, ...(time !== WHOLE_DAY && { time: '18:30' }) }]),
  ]);
  story.push(`${localDay(from)}: edit all ${JSON.stringify(change)}`);
  editAll(opened, change);

  for (const lesson of lessons) {
    const { special } = lesson;
    const [isOpened, isAway] = [lesson === opened, special === 'day'];
    // A name of its own outlasts the edit, except in the lesson in which the new name was typed.
    if (change.name && (isOpened || special !== 'name')) lesson.name = change.name;
    // A lesson with its own time keeps it, and so does one that was moved to another day. One with
    // only its own name takes the new time.
    if (change.time && (isOpened || (special !== 'time' && !isAway))) lesson.time = change.time;
    // The opened lesson goes exactly where it was put. The others follow by the habit, but not
    // those on a day of their own, and none do if the opened one had been moved away from the
    // series before.
    if (isOpened) lesson.day = change.day ?? from;
    else if (change.day && !isAway && opened.special !== 'day')
      lesson.day = habit.follow(lesson.day, from, change.day);
  }
  // An ended series is watched for 40 days beyond its last lesson, so that any surplus one shows
  // up. An endless one runs on after the list, so the comparison stops before the list does.
  const end = isEnded ? addDays(lessons.at(-1)!.day, 40) : lessons.at(-3)!.day;
  const expected = lessons
    .filter(({ special }) => special !== 'off')
    .map(({ day, ...lesson }) => `${localDay(day)} ${lesson.time} ${lesson.name}`)
    .filter((text) => text < localDay(end))
    .sort();
  // Begins ten days early, because the first lessons may have moved forward.
  expect(shown(addDays(first, -10), end), story.join('\n')).toEqual(expected);
}

it.each(['America/New_York', 'Europe/Berlin', 'Pacific/Auckland'])(
  'after a change of all days each of them is as a person expects it, in %s',
  (zone) => {
    process.env.TZ = zone;
    // RANDOM_SERIES sets how many seeds are tried in each zone.
    const count = Number(process.env.RANDOM_SERIES ?? 60);
    for (let seed = 1; seed <= count; seed++) tryOut(seed);
  },
  120_000,
);

/** Lessons on two weekdays, of which now the one and now the other is moved. */
function moveAgain(seed: number) {
  const pick = picker(seed * 7919);
  const [first, weeks] = [new Date(2027, 0, pick([4, 5, 6, 7, 8])), pick([1, 2])];
  // Seven pairs, the second lesson two days after the first. With `weeks` 2, index 5 lies 7 × 2 ×
  // 2 + 2 = 30 days after the first lesson.
  let days = Array.from({ length: 14 }, (_, index) =>
    addDays(first, 7 * weeks * Math.floor(index / 2) + (index % 2) * 2),
  );
  const weekdays = days.slice(0, 2).map((day) => format(day, 'EEEEEE').toUpperCase());
  const end = pick(['', ';COUNT=14', `;UNTIL=${format(days.at(-1)!, 'yyyyMMdd')}T000000Z`]);
  const rule = `FREQ=WEEKLY;INTERVAL=${weeks};BYDAY=${weekdays}${end}`;
  const lesson = { time: '17:00', name: 'Choir' };
  // `choir` never calls `follow`, so any function will do; the days are moved by hand below.
  const { editAll, shown } = choir({ rule, days, follow: (day) => day }, lesson.time);
  const story = [`${seed}: ${rule} from ${localDay(first)}`];
  // Goes further into the series each time, so later edits start from a rule that earlier ones
  // have already changed.
  for (const index of [1, pick([2, 3]), pick([4, 5])]) {
    const [from, other] = [days[index]!, days[index - 1]!];
    const moved = pick([-3, -2, 2, 3, 4]);
    const to = addDays(from, moved);
    // Both lessons would fall on the same weekday, so this move is left out.
    if (getDay(to) === getDay(other)) continue;
    story.push(`${localDay(from)} to ${localDay(to)}`);
    editAll({ ...lesson, day: from }, { day: to });
    // Lessons at the same place in their pair move by the same number of days, earlier ones too;
    // the other weekday stays.
    days = days.map((day, place) => (place % 2 === index % 2 ? addDays(day, moved) : day));
  }
  // Even two weeks apart, the 14 lessons span only 86 days, so 200 reveal any that should not be
  // there. An endless series is compared for its first `28 * weeks` days, well within the list.
  const last = addDays(first, end ? 200 : 28 * weeks);
  const expected = days.filter((day) => day < last).map((day) => `${localDay(day)} 17:00 Choir`);
  expect(shown(addDays(first, -40), last), story.join('\n')).toEqual(expected.sort());
}

it('moves one of two weekdays again and again, and adds no day that nobody has made', () => {
  process.env.TZ = 'Europe/Berlin';
  for (let seed = 1; seed <= Number(process.env.RANDOM_SERIES ?? 40); seed++) moveAgain(seed);
});

it('leaves two weekdays as they are that would no longer lie in the same week of three', () => {
  process.env.TZ = 'Europe/Berlin';
  const first = new Date(2027, 0, 4);
  const days = [0, 3, 21, 24, 42, 45].map((day) => addDays(first, day));
  const rule = 'FREQ=WEEKLY;INTERVAL=3;BYDAY=MO,TH';
  const { editAll, shown } = choir({ rule, days, follow: (day) => day }, '17:00');
  const lesson = { day: days[1]!, time: '17:00', name: 'Choir' };
  // The Thursday would come eight days after its Monday, too far for one week of the rule. The
  // edit has to fail as a whole, so the next check finds all lessons unchanged.
  expect(() => editAll(lesson, { day: addDays(lesson.day, 5) })).toThrow('within one week');
  expect(shown(first, addDays(first, 50))).toEqual(days.map((day) => `${localDay(day)} 17:00 Choir`));
  // Six days earlier it is the Friday three days before its Monday. That is near enough, even
  // though the Monday no longer comes first.
  editAll(lesson, { day: addDays(lesson.day, -6) });
  // Sorted by date again, as each moved lesson now comes before its partner.
  const moved = days.map((day, place) => (place % 2 ? addDays(day, -6) : day)).sort((a, b) => +a - +b);
  expect(shown(addDays(first, -7), addDays(first, 50))).toEqual(
    moved.map((day) => `${localDay(day)} 17:00 Choir`),
  );
});

// In the first row the last Monday of September goes to Friday 10-01, so the series changes from
// odd to even months and its first lesson from January to February. In the second the move stays
// within May, and the months stay too. In the third 08-31 is the last Tuesday of its month, and so
// are the other results.
it.each([
  ['INTERVAL=2;BYDAY=-1MO', '01-25', '09-27', '10-01', '02-05 04-02 06-04 08-06 10-01 12-03'],
  ['INTERVAL=2;BYDAY=+2MO', '03-08', '05-10', '05-01', '03-06 05-01 07-03 09-04 11-06'],
  ['INTERVAL=3;BYDAY=+3WE', '02-17', '08-18', '08-31', '02-23 05-25 08-31 11-30'],
])('of months by %s, all lessons go to the month of the one that is moved', (...texts) => {
  process.env.TZ = 'Europe/Berlin';
  const [days, first, from, to, moved] = texts;
  const [begin, opened, day] = [first, from, to].map((text) => new Date(`2027-${text}T00:00`)) as [
    Date,
    Date,
    Date,
  ];
  const { editAll, shown } = choir(
    { rule: `FREQ=MONTHLY;${days}`, days: [begin], follow: () => day },
    '17:00',
  );
  editAll({ day: opened, time: '17:00', name: 'Choir' }, { day });
  // Begins a month before the year and ends with it, so a lesson that slipped into December 2026
  // would be seen.
  const lessons = shown(new Date(2026, 11, 1), new Date(2028, 0, 1)).map((text) => text.slice(5, 10));
  expect(lessons.join(' ')).toBe(moved);
});
