import { max } from 'date-fns';
import { TIME_FROM_WHICH_TO_SHOW_NON_COMPLETED_RECURRING_TASKS } from '@/core/config/constants';
import { DAY, floatingDay, localDay } from './floatingTime';
import { daysHere } from './otherClock';

/**
 * The occurrences of the coming `days`, from today if no other is named, as floating times. Without `days`: all since
 * the series began, which may still be open, and the next one.
 */
export function nextOccurrences(
  occurringOn: string | null | undefined,
  rruleText: string,
  exdates: readonly string[] | null | undefined,
  days?: number,
  startDate?: string | null,
  startDay = localDay(new Date()),
): readonly Date[] {
  if (!occurringOn && !startDate) return [];
  const { between, next: nextFrom } = daysHere('task', occurringOn, rruleText, exdates, startDate);
  const today = floatingDay(startDay);
  if (days !== undefined) {
    const end = new Date(today.getTime() + days * DAY);
    return between(today, end);
  }
  const began = floatingDay(startDate || localDay(occurringOn ?? ''));
  const since = max([began, TIME_FROM_WHICH_TO_SHOW_NON_COMPLETED_RECURRING_TASKS]);
  const past = between(since, today);
  const next = nextFrom(today);
  // One that takes all of today is in both.
  return next && next.getTime() !== past.at(-1)?.getTime() ? [...past, next] : past;
}
