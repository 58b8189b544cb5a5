import { afterEach, expect, it, vi } from 'vitest';
import { expandScheduledEventsIntoAgendaListItems } from '@/core/dates/agendaRows';
import { agendaEntries, indexOfToday } from './agendaEntries';

afterEach(() => void vi.useRealTimers());

const timed = (day: string, from: string) => ({
  id: `${day} ${from}`,
  occurringOn: new Date(`2027-05-${day}T${from}`).toISOString(),
  endingOn: new Date(`2027-05-${day}T${from}`).toISOString(),
});
const trip = { id: 'trip', startDate: '2027-05-12', endDate: '2027-05-13' };

it.each([
  ['on what is left of today', [timed('11', '09:00'), timed('12', '09:00'), timed('12', '15:00')], 4],
  [
    'on the whole of a day with something for all of it',
    [timed('11', '09:00'), trip, timed('12', '09:00')],
    2,
  ],
  ['at its beginning when nothing is over', [timed('12', '15:00')], 0],
  ['at its end when all is over', [timed('11', '09:00')], 2],
])('an agenda opens %s', (_, events, index) => {
  vi.useFakeTimers({ now: new Date('2027-05-12T12:00') });
  const rows = expandScheduledEventsIntoAgendaListItems(events);
  expect(indexOfToday(agendaEntries(rows as never, []))).toBe(index);
});
