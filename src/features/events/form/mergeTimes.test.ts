import { format } from 'date-fns';
import { expect, it } from 'vitest';
import type { EventTimes } from '../record/eventFormValues';
import { moveStartDay, moveStartTime } from '../record/eventTimes';
import { mergeEventTimes, mergeTaskTimes } from './mergeTimes';

type Times = EventTimes & { start: Date; end: Date };

// 3 May 2027 is a Monday.
const at = (text: string) => new Date(`2027-05-${text.replace(' ', 'T')}`);
const monday: Times = {
  start: at('03 10:00'),
  end: at('03 11:00'),
  allDay: false,
  hasTimes: true,
  rrule: 'FREQ=WEEKLY;BYDAY=MO',
};
const toTuesday = (times: Times) => moveStartDay(times, at('04 00:00')) as Times;
const toNoon = (times: Times) => moveStartTime(times, at('03 12:00')) as Times;
const toDaily = (times: Times): Times => ({ ...times, rrule: 'RRULE:FREQ=DAILY' });
const same = (times: Times) => times;

it.each([
  ['a time here, a day there', toNoon, toTuesday, '04 12:00 to 13:00 FREQ=WEEKLY;BYDAY=TU'],
  ['a day here, a time there', toTuesday, toNoon, '04 12:00 to 13:00 FREQ=WEEKLY;BYDAY=TU'],
  ['a day here, a rule there', toTuesday, toDaily, '04 10:00 to 11:00 RRULE:FREQ=DAILY'],
  ['a rule here, a day there', toDaily, toTuesday, '04 10:00 to 11:00 RRULE:FREQ=DAILY'],
  ['nothing here', same, toNoon, '03 12:00 to 13:00 FREQ=WEEKLY;BYDAY=MO'],
  ['nothing there', toTuesday, same, '04 10:00 to 11:00 FREQ=WEEKLY;BYDAY=TU'],
])('keeps %s', (_, here, there, merged) => {
  const { start, end, rrule } = mergeEventTimes(monday, here(monday), there(monday)) as Times;
  expect(`${format(start, 'dd HH:mm')} to ${format(end, 'HH:mm')} ${rrule}`).toBe(merged);

  const due = ({ start: moment, rrule: rule }: Times) => ({ day: moment, time: moment, rrule: rule });
  const task = mergeTaskTimes(due(monday), due(here(monday)), due(there(monday)));
  expect(task).toMatchObject({ rrule });
  expect(format(task.day as Date, 'dd')).toBe(format(start, 'dd'));
  expect(format(task.time as Date, 'HH:mm')).toBe(format(start, 'HH:mm'));
});

it('leaves the form as it is when its own change comes back from the server', () => {
  const mine = toNoon(monday);
  const { turned, ...saved } = mine;
  expect(mergeEventTimes(monday, mine, saved)).toEqual(mine);
  const due = { day: monday.start, time: monday.start };
  const later = { day: monday.start, time: at('02 12:00') };
  const noon = at('03 12:00');
  expect(mergeTaskTimes(due, later, { day: noon, time: noon })).toEqual(later);
});
