import { format } from 'date-fns';
import { afterEach, expect, it, vi } from 'vitest';
import { reactiveCalendarViewableDateRange } from '@/core/state/reactiveVariables';
import { getAddEventFormParams } from './addEventFormParams';

afterEach(() => void vi.useRealTimers());

it.each([
  ['12T10:14', '2027-05-09 10:30'],
  ['12T23:50', '2027-05-09 00:00'],
  ['09T23:50', '2027-05-10 00:00'],
])('starts a new event at the next half hour of the first day in view, on the %s', (now, expected) => {
  vi.useFakeTimers({ now: new Date(`2027-05-${now}`) });
  reactiveCalendarViewableDateRange({ startDate: '2027-05-09', endDate: '2027-05-15' });
  const { date } = getAddEventFormParams('Calendar');
  expect(format(new Date(date), 'yyyy-MM-dd HH:mm')).toBe(expected);
});
