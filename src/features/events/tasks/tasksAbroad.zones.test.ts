import {
  addDays,
  addMinutes,
  differenceInCalendarDays,
  format,
  getDay,
  isSameMonth,
  startOfDay,
} from 'date-fns';
import { afterEach, expect, it } from 'vitest';
import { changedFields } from '@/core/data/changedFields';
import { localDay } from '@/core/dates/floatingTime';
import { getSafeDateTimeAndOffsetValue } from '@/core/dates/occurrenceFields';
import { getTaskStartAndEndTime, type TranslatedTask, translateTasks } from '@/core/dates/taskRecords';
import { plannedReminders } from '@/core/reminders/plannedReminders';
import { toggleInput } from '@/features/calendar/details/completion/useEditCalendarTaskStatus';
import { picker } from '@/testing/habits';
import { household } from '../../../../backend/household';
import { instanceDatesOf } from './editing/occurrence';
import { taskFormToTaskScheduleInput, toFormValues } from './taskFormValues';

const home = process.env.TZ;
afterEach(() => {
  process.env.TZ = home;
});

const ZONES = { ann: 'America/New_York', bob: 'Europe/Berlin', cleo: 'Pacific/Auckland' };
type Person = keyof typeof ZONES;
const PEOPLE = Object.keys(ZONES) as Person[];

const weekday = (day: Date) => format(day, 'EEEEEE').toUpperCase();
const every =
  (cycle: number, ...days: number[]) =>
  (first: Date, day: Date) =>
    [0, ...days].includes(differenceInCalendarDays(day, first) % cycle);
const weekOf = (day: Date) => Math.ceil(day.getDate() / 7);
const isLast = (day: Date) => !isSameMonth(day, addDays(day, 7));

/** A rule, and whether it takes place on a day. */
const HABITS: readonly ((first: Date) => [string, (first: Date, day: Date) => boolean])[] = [
  () => ['FREQ=DAILY', every(1)],
  () => ['FREQ=DAILY;INTERVAL=5', every(5)],
  (first) => [`FREQ=WEEKLY;BYDAY=${weekday(first)}`, every(7)],
  (first) => [`FREQ=WEEKLY;INTERVAL=2;BYDAY=${weekday(first)}`, every(14)],
  (first) => [`FREQ=WEEKLY;BYDAY=${weekday(first)},${weekday(addDays(first, 3))}`, every(7, 3)],
  (first) => [`FREQ=MONTHLY;BYMONTHDAY=${first.getDate()}`, (_, day) => day.getDate() === first.getDate()],
  (first) => [
    `FREQ=MONTHLY;BYDAY=${isLast(first) ? -1 : `+${weekOf(first)}`}${weekday(first)}`,
    (_, day) =>
      getDay(day) === getDay(first) && (isLast(first) ? isLast(day) : weekOf(day) === weekOf(first)),
  ],
];

/** How far people look ahead. */
const DAYS = 190;

function family(now: string) {
  const { ask, store, setNow } = household(now, ZONES.ann, PEOPLE);
  for (const person of PEOPLE) store.table('people').update(person, { timeZone: ZONES[person] });
  const input = { name: 'Home', userIds: PEOPLE };
  const { id: discussionId } = ask('ann', 'CreateDiscussion', { input }).createDiscussion.discussion;
  const list = { discussionId, input: { type: 'TaskList', name: 'Chores' } };
  const listId = ask('ann', 'CreateList', { input: list }).createList.list.id;
  const span = (from: Date) => [localDay(from), localDay(addDays(from, DAYS - 1))] as const;
  return {
    ask,
    listId,
    setNow,
    calendar(person: Person, from: Date) {
      const [date, endDate] = span(from);
      const variables = { date, endDate, userIds: [], excludedUserIds: [], mealPlanQuery: '' };
      const { tasks, taskSchedules } = ask(person, 'CalendarItems', variables);
      return translateTasks(tasks, taskSchedules, date, DAYS);
    },
    todos(person: Person, status: string, from: Date) {
      const [startDate, endDate] = span(from);
      const query = `status:${status} sort:due_date`;
      const { nodes } = ask(person, 'AllTodos', { query, startDate, endDate, first: 1000 }).todos;
      return (nodes as { occurringOn: string; originalOccurringOn: string }[]).map(
        (row) => getSafeDateTimeAndOffsetValue(row.occurringOn, row.originalOccurringOn).dateTime as Date,
      );
    },
    reminders(person: Person, today: Date) {
      const variables = { userIds: [person], ownerId: person, status: 'pending', date: localDay(today) };
      const { tasks, taskSchedules, currentUser } = ask(person, 'Reminders', variables);
      const settings = currentUser.pushNotificationSetting;
      const data = { tasks, taskSchedules, events: [], eventSchedules: [], settings, folderReminders: [] };
      const planned = plannedReminders(data, today).filter(({ content }) => content.body?.includes('Call'));
      return planned.map(({ trigger }) => trigger as Date);
    },
  };
}

const startOf = (task: TranslatedTask) => getTaskStartAndEndTime(task).start;
/** As the clock on the wall shows it, where one hour of the year comes twice. */
const onWall = (moment: Date | number) => format(moment, 'yyyy-MM-dd HH:mm');
const within = (moments: Iterable<Date | number>, from: Date, to: Date) =>
  [...moments]
    .filter((moment) => +moment >= +from && +moment < +to)
    .map(onWall)
    .sort();

function tryOut(seed: number) {
  const pick = picker(seed);
  const now = new Date(`${pick(['2027-01-09', '2027-03-20', '2027-07-01', '2027-10-28'])}T12:00:00Z`);
  const { ask, listId, setNow, calendar, todos, reminders } = family(now.toISOString());
  const maker = pick(PEOPLE);
  process.env.TZ = ZONES[maker];
  const first = addDays(startOfDay(now), pick([-60, -9, 0, 5]));
  const [rrule, isOn] = pick(HABITS)(first);
  const time = pick(['00:15', '07:00', '12:30', '18:30', '23:45']);
  const at = (day: Date) => new Date(`${localDay(day)}T${time}`);
  const story = [`${seed}: ${maker} at ${now.toISOString()}: ${rrule} from ${localDay(first)} ${time}`];
  const repeated = { listId, name: 'Call', rrule, minutesBefore: [0], userIds: PEOPLE };
  const taskScheduleInput = { ...repeated, originalOccurringOn: at(first).toISOString() };
  ask(maker, 'CreateTaskSchedule', { input: { taskScheduleInput } });

  const days = Array.from({ length: 600 }, (_, day) => addDays(first, day)).filter((day) => isOn(first, day));
  let open = days.map((day) => at(day).getTime());
  const done: number[] = [];
  let moved: number | undefined;

  for (const change of ['tick', 'tick', 'exclude', 'rename', 'move', 'edit all'] as const) {
    const person = pick(PEOPLE);
    process.env.TZ = ZONES[person];
    const seen = calendar(person, addDays(now, pick([0, 12, 30, 100, 200, 260])));
    const task = seen.find(({ type }) => type === 'in-memory-task');
    // Of a monthly one, those in sight may all have been changed.
    if (!task) continue;
    const moment = open.find((one) => onWall(one) === onWall(startOf(task))) ?? Number.NaN;
    const origin = { taskScheduleId: task.id, ...instanceDatesOf(task) };
    story.push(`${person}: ${change} ${onWall(startOf(task))}`);
    if (change === 'tick') {
      ask(person, 'EditTaskPartial', { input: toggleInput(task) });
      done.push(moment);
    } else if (change === 'exclude') {
      const { taskScheduleId, occurringOn: dateTime } = { occurringOn: undefined, ...origin };
      ask(person, 'ExcludeTask', { input: { taskScheduleId, dateTime } });
    } else if (change === 'edit all') {
      const before = toFormValues(task, {});
      const when = { ...before.when, time: addMinutes(before.when.time as Date, 10) };
      const [is, was] = [{ ...before, when }, before].map(taskFormToTaskScheduleInput);
      const input = { taskScheduleId: task.id, taskScheduleInput: changedFields(is!, was!) };
      ask(person, 'EditTaskSchedule', { input });
      open = open.map((one) => (one === moved ? one : addMinutes(one, 10).getTime()));
    } else {
      const taskInput = { name: 'Call Rose', ...origin };
      const taskId = ask(person, 'CreateTask', { input: { taskInput } }).createTask.task.id;
      if (change === 'rename') continue;
      const later = addMinutes(moment, 95);
      ask(person, 'EditTask', { input: { taskId, taskInput: { occurringOn: later.toISOString() } } });
      moved = later.getTime();
      open.push(moved);
    }
    if (change !== 'edit all') open = open.filter((one) => one !== moment);
  }

  for (const later of [0, 45, 130, 250])
    for (const person of PEOPLE) {
      process.env.TZ = ZONES[person];
      const today = addDays(now, later);
      setNow(today.toISOString());
      const tomorrow = startOfDay(addDays(today, 1));
      const end = addDays(tomorrow, DAYS);
      const told = [...story, `${person} on ${localDay(today)}`].join('\n');
      for (const [status, moments] of Object.entries({ pending: open, complete: done })) {
        const expected = within(moments, tomorrow, end);
        const shown = calendar(person, tomorrow).filter((task) => task.status === status);
        expect(within(shown.map(startOf), tomorrow, end), `${told}: calendar`).toEqual(expected);
        expect(todos(person, status, tomorrow).map(onWall).sort(), `${told}: to-dos`).toEqual(expected);
      }
      const soon = startOfDay(addDays(today, 7));
      const rings = within(reminders(person, today), today, soon);
      expect(rings, `${told}: reminders`).toEqual(within(open, addMinutes(today, 1), soon));
    }
}

it('a repeating to-do is due at the same moment for people on three continents, all year round', () => {
  for (let seed = 1; seed <= Number(process.env.RANDOM_SERIES ?? 20); seed++) tryOut(seed * 7919);
}, 120_000);
