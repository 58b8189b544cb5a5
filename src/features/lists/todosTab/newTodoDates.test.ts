import { afterEach, expect, it, vi } from 'vitest';
import { newTodoDates } from './newTodoDates';

afterEach(() => void vi.useRealTimers());

it.each([
  ['custom', 'tomorrow', '2027-03-10'],
  ['due_date', null, '2027-03-10'],
  ['due_date', 'today', '2027-03-10'],
  ['due_date', 'tomorrow', '2027-03-11'],
  ['due_date', 'next_seven_days', '2027-03-17'],
  ['due_date', 'next_fourteen_days', '2027-03-24'],
])('adds to what is shown: %s, %s', (sortType, dateRange, day) => {
  vi.useFakeTimers({ now: new Date(2027, 2, 10, 23, 30) });
  expect(newTodoDates({ sortType, dateRange })).toMatchObject({ startDate: day, endDate: day });
});
