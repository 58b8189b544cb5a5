import { addMinutes, DAY, floatingDay } from './floatingTime';
import { daysHere } from './otherClock';

/**
 * The occurrences that touch the days from `startDay` on, as floating times. One that began before but lasts into
 * them, by its `duration` in minutes, is among them.
 */
export function nextOccurrences(
  occurringOn: string | null | undefined,
  rruleText: string,
  exdates: readonly string[] | null | undefined,
  startDate: string | null | undefined,
  startDay: string,
  days = 1,
  duration = 0,
): readonly Date[] {
  if (!occurringOn && !startDate) return [];
  const first = floatingDay(startDay);
  const last = new Date(first.getTime() + days * DAY - 60_000);
  // One that ends exactly at midnight isn't part of the new day.
  const { between } = daysHere('event', occurringOn, rruleText, exdates, startDate);
  return between(addMinutes(first, Math.min(0, 1 - duration)), last);
}
