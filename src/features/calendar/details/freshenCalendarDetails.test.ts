import { expect, it } from 'vitest';
import { reactiveTappedCalendarDetails } from '@/core/state/reactiveVariables';
import type { CalendarDayBuckets } from '../items/dayBuckets';
import { leaving } from './completion/leaving';
import { freshenCalendarDetails } from './freshenCalendarDetails';
import { setCalendarDetails } from './useCalendarDetails';

const day = (...scheduledEvents: object[]) =>
  ({
    events: { '2027-05-12': { allDayEvents: [null], scheduledEvents } },
    tasks: {},
  }) as unknown as CalendarDayBuckets;

const dentist = { id: 'dentist', type: 'event', key: '9am', name: 'Dentist' };
const dishes = { id: 'dishes', type: 'in-memory-task', key: 'Monday', name: 'Dishes' };
const lesson = { id: 'piano', type: 'event-schedule', key: 'Monday', name: 'Piano' };

leaving.add(dishes.id);

it.each([
  ['is moved', dentist, day({ ...dentist, key: '10am' }), ['10am']],
  ['is deleted', dentist, day(), undefined],
  ['leaves its series', lesson, day({ ...lesson, key: 'Tuesday' }), undefined],
  ['is ticked off here', dishes, day(), ['Monday']],
])('what is open and %s', (_, open, now, keys) => {
  setCalendarDetails({ display: 'item', items: [open] });
  freshenCalendarDetails(day(open), now);
  const items = reactiveTappedCalendarDetails().items as { key: string }[] | undefined;
  expect(items?.map(({ key }) => key)).toEqual(keys);
});

it('another view knows nothing of what is open', () => {
  setCalendarDetails({ display: 'item', items: [dentist] });
  freshenCalendarDetails(day(), day());
  expect(reactiveTappedCalendarDetails().items).toEqual([dentist]);
});
