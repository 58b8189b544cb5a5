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

it('wakes the processor once for all who ask', () => {
  vi.useFakeTimers({ now: new Date('2027-05-12T22:00') });
  const tell = vi.fn();
  const atEachDay = atEachStart((now) => startOfDay(addDays(now, 1)));
  const stops = Array.from({ length: 42 }, () => atEachDay(() => tell()));
  expect(vi.getTimerCount()).toBe(1);
  vi.advanceTimersByTime(3 * 3_600_000);
  expect(tell).toHaveBeenCalledTimes(42);
  for (const stop of stops) stop();
  expect(vi.getTimerCount()).toBe(0);
});
