import { addDays, startOfDay } from 'date-fns';
import { afterEach, expect, it, vi } from 'vitest';
import { atEachStart } from './atEachStart';

afterEach(() => void vi.useRealTimers());

it('tells of each day once, also of one that began while the computer slept', () => {
  vi.useFakeTimers({ now: new Date('2027-05-12T22:00') });
  const days: number[] = [];
  const stop = atEachStart((now) => startOfDay(addDays(now, 1)))(() => days.push(new Date().getDate()));
  vi.advanceTimersByTime(3 * 3_600_000);
  expect(days).toEqual([13]);
  vi.setSystemTime(new Date('2027-05-14T07:00'));
  vi.advanceTimersByTime(60_000);
  expect(days).toEqual([13, 14]);
  stop();
});
