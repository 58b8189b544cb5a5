import { expect, it } from 'vitest';
import { reactiveTappedCalendarDetails } from '@/core/state/reactiveVariables';
import type { CalendarItem } from '../items/calendarItem';
import type { CalendarDayBuckets } from '../items/dayBuckets';
import { leaving } from './completion/leaving';
import { freshenCalendarDetails } from './freshenCalendarDetails';
import { dropFromCalendarDetails, setCalendarDetails } from './useCalendarDetails';

const day = (...scheduledEvents: object[]) =>
  ({
    events: { '2027-05-12': { allDayEvents: [null], scheduledEvents } },
    tasks: {},
  }) as unknown as CalendarDayBuckets;

const at = (time: string) => ({ key: time, timeRange: { start: new Date(`2027-05-${time}`) } });
const dentist = { id: 'dentist', type: 'event', ...at('12T09:00') };
const dishes = { id: 'dishes', type: 'in-memory-task', key: 'Monday' };
const lesson = { id: 'piano', type: 'event-schedule', key: 'Monday' };

leaving.add(dishes.id);

const keysShown = () =>
  (reactiveTappedCalendarDetails().items as CalendarItem[] | undefined)?.map(({ key }) => key);

it.each([
  ['gets another time', dentist, day({ ...dentist, ...at('12T10:00') }), ['12T10:00']],
  ['moves to tomorrow', dentist, day({ ...dentist, ...at('13T09:00') }), undefined],
  ['is deleted', dentist, day(), undefined],
  ['leaves its series', lesson, day({ ...lesson, key: 'Tuesday' }), undefined],
  ['is ticked off here', dishes, day(), ['Monday']],
])('what is open and %s', (_, open, now, keys) => {
  setCalendarDetails({ display: 'item', items: [open] });
  freshenCalendarDetails(day(open), now);
  expect(keysShown()).toEqual(keys);
});

it('another view knows nothing of what is open', () => {
  setCalendarDetails({ display: 'item', items: [dentist] });
  freshenCalendarDetails(day(), day());
  expect(reactiveTappedCalendarDetails().items).toEqual([dentist]);
});

it('an open list of to-dos takes in what is new for its person and day, and lets go of that day only', () => {
  const task = (key: string, who = 'nora') => ({
    id: 'dishes',
    type: 'in-memory-task',
    key,
    users: [{ id: who }],
  });
  const tasksOn = (date: string, ...scheduledTasks: object[]) =>
    ({ events: {}, tasks: { [date]: { allDayTasks: [], scheduledTasks } } }) as unknown as CalendarDayBuckets;
  const [noon, night] = [task('noon'), task('night')];
  setCalendarDetails({
    display: 'tasks',
    items: [noon],
    user: { id: 'nora' } as never,
    startDate: new Date('2027-05-12T00:00'),
  });
  freshenCalendarDetails(tasksOn('2027-05-12', noon), tasksOn('2027-05-12', noon, night, task('sam', 'sam')));
  dropFromCalendarDetails('noon of yesterday');
  expect(keysShown()).toEqual(['noon', 'night']);
});
