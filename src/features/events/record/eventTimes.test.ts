/*
 * Applies single changes and chains of changes to the start and end of an event and compares the
 * result as written text. Each row of the table gives a title, the times before, the change and
 * the times after. The functions under test return new times and leave their input alone, so
 * several rows can start from the same event. The last two tests cover the first date of an
 * undated event and a repeat rule that follows its start.
 */
import { format } from 'date-fns';
import { expect, it } from 'vitest';
import type { EventTimes } from './eventFormValues';
import {
  endsBeforeStart,
  isDated,
  moveEndDay,
  moveEndTime,
  moveStartDay,
  moveStartTime,
  setAllDay,
  startNow,
} from './eventTimes';

type Change = (times: EventTimes & { start: Date; end: Date }) => EventTimes;

/**
 * Text without a zone is read as local time, so the rows hold in whatever zone the tests run. It
 * needs a clock time: a bare date would be read as UTC.
 */
const at = (text: string) => new Date(`2027-${text.replace(' ', 'T')}`);
/**
 * Whole days are written without a clock, so those rows check the days but not the last second at
 * which such an event ends.
 */
const written = ({ start, end, allDay }: EventTimes) =>
  [start, end].map((date) => format(date as Date, allDay ? 'MM-dd' : 'MM-dd HH:mm')).join(' to ');

/**
 * With `hasTimes` set, `setAllDay` gives these times back when whole days are turned off, instead
 * of picking new ones.
 */
const timed = (start: string, end: string) => ({
  start: at(start),
  end: at(end),
  allDay: false,
  hasTimes: true,
});
/**
 * The end is the last second of the last day, not the midnight after it.
 */
const whole = (first: string, last: string) => ({
  start: at(`${first} 00:00`),
  end: at(`${last} 23:59:59`),
  allDay: true,
  hasTimes: false,
});
const morning = timed('03-05 10:00', '03-05 11:00');
const twoDays = whole('03-05', '03-06');

// An end that would cross midnight stays on its day: from 22:30 to 23:30 is 60 minutes, which
// would take the end to 00:30 on 03-06, but the earlier 00:30 on 03-05 is taken. It then lies
// before the start.
it.each<[string, EventTimes & { start: Date; end: Date }, Change, string]>([
  ['a later day', morning, (t) => moveStartDay(t, at('03-07 00:00')), '03-07 10:00 to 03-07 11:00'],
  ['an earlier day', morning, (t) => moveStartDay(t, at('03-04 17:00')), '03-04 10:00 to 03-04 11:00'],
  ['a later start', morning, (t) => moveStartTime(t, at('05-01 10:30')), '03-05 10:30 to 03-05 11:30'],
  ['an earlier start', morning, (t) => moveStartTime(t, at('03-05 09:15')), '03-05 09:15 to 03-05 10:15'],
  [
    'an end past midnight',
    timed('03-05 22:30', '03-05 23:30'),
    (t) => moveStartTime(t, at('03-05 23:30')),
    '03-05 23:30 to 03-05 00:30',
  ],
  [
    'an end that was past midnight',
    timed('03-05 23:30', '03-06 00:00'),
    (t) => moveStartTime(t, at('03-05 09:00')),
    '03-05 09:00 to 03-05 09:30',
  ],
  [
    'the same end when the start is turned back',
    timed('03-05 20:00', '03-06 00:00'),
    (t) => moveStartTime(moveStartTime(t, at('03-05 19:00')) as typeof t, at('03-05 20:00')),
    '03-05 20:00 to 03-06 00:00',
  ],
  [
    'the same end when the start is turned too far and back, on another day',
    timed('03-05 22:30', '03-05 23:30'),
    (t) => {
      // The end is now 00:30, but `turned` still holds 22:30 to 23:30. Moving the day by two takes
      // that remembered end along to 03-07, so going back to 22:30 finds a shift of zero and
      // restores it.
      const late = moveStartTime(t, at('03-05 23:30')) as typeof t;
      return moveStartTime(moveStartDay(late, at('03-07 00:00')) as typeof t, at('03-07 22:30'));
    },
    '03-07 22:30 to 03-07 23:30',
  ],
  ['an earlier end', morning, (t) => moveEndTime(t, at('03-05 09:00')), '03-05 10:00 to 03-05 09:00'],
  ['another last day', morning, (t) => moveEndDay(t, at('03-06 00:00')), '03-05 10:00 to 03-06 11:00'],
  ['whole days from later on', twoDays, (t) => moveStartDay(t, at('03-08 00:00')), '03-08 to 03-08'],
  ['whole days from earlier on', twoDays, (t) => moveStartDay(t, at('03-04 00:00')), '03-04 to 03-06'],
  ['whole days that end too early', twoDays, (t) => moveEndDay(t, at('03-03 00:00')), '03-05 to 03-03'],
  [
    'first times for whole days',
    twoDays,
    (t) => setAllDay(t, false, at('03-01 10:14')),
    '03-05 10:30 to 03-06 11:30',
  ],
  [
    'first times just before midnight',
    twoDays,
    (t) => setAllDay(t, false, at('03-01 23:40')),
    '03-05 00:00 to 03-06 01:00',
  ],
  [
    'first times that end after midnight',
    whole('03-05', '03-05'),
    (t) => setAllDay(t, false, at('03-01 23:10')),
    '03-05 23:30 to 03-06 00:30',
  ],
  [
    'a whole day for what ends at midnight',
    timed('03-05 23:30', '03-06 00:00'),
    (t) => setAllDay(t, true),
    '03-05 to 03-05',
  ],
  [
    'a whole day until midnight and back',
    timed('03-05 23:30', '03-06 00:00'),
    (t) => setAllDay(setAllDay(t, true) as typeof t, false),
    '03-05 23:30 to 03-06 00:00',
  ],
  [
    'whole days and back',
    morning,
    (t) => setAllDay(setAllDay(t, true) as typeof t, false),
    '03-05 10:00 to 03-05 11:00',
  ],
])('%s', (_, before, change, after) => {
  expect(written(change(before))).toBe(after);
});

it('starts at the next half hour, and says what ends too early', () => {
  const never: EventTimes = { allDay: false, hasTimes: false };
  expect(isDated(never)).toBe(false);
  expect(written(startNow(never, at('03-05 10:14')))).toBe('03-05 10:30 to 03-05 11:00');
  expect(endsBeforeStart(morning)).toBe(false);
  // The end is set as asked and not corrected; that it now lies an hour before the start is only
  // reported.
  expect(endsBeforeStart(moveEndTime(morning, at('03-05 09:00')))).toBe(true);
});

// 2027-03-05 is a Friday and 03-08 the Monday after it, so BYDAY has to change from FR to MO.
it('takes its weekday along when it is moved', () => {
  const friday = { ...morning, rrule: 'FREQ=WEEKLY;BYDAY=FR' };
  expect(moveStartDay(friday, at('03-08 00:00')).rrule).toBe('FREQ=WEEKLY;BYDAY=MO');
});
