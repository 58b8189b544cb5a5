import { differenceInCalendarDays, startOfDay } from 'date-fns';
import { MINUTE } from './floatingTime';

type Bound = Date | number | string | null | undefined;

export interface Interval {
  start: Bound;
  end: Bound;
}

const time = (bound: Bound) => (bound == null ? Number.NaN : new Date(bound).getTime());

// A missing bound is not a number, and every comparison with that is false.
export const areIntervalsOverlapping = (first: Interval, second: Interval): boolean =>
  time(first.start) < time(second.end) && time(first.end) > time(second.start);

/** What has no length is drawn with one, which ends with its day. */
export function endOfPoint(start: Date, minutes: number): Date {
  const midnight = new Date(start.getFullYear(), start.getMonth(), start.getDate() + 1);
  return new Date(Math.min(start.getTime() + minutes * MINUTE, midnight.getTime()));
}

export const isWithinInterval = (date: Bound, { start, end }: Interval): boolean =>
  time(start) <= time(date) && time(date) <= time(end);

/** How many days after its first one an interval ends. A party until midnight isn't part of the new day. */
export function getDaysLater(start: Date, end: Date): number {
  const endsWithDay = end.getTime() === startOfDay(end).getTime();
  return Math.max(differenceInCalendarDays(end, start) - Number(endsWithDay), 0);
}

/** "9am", "9:30am". Every tile of the calendar asks for two of them: a pattern would take too long. */
function clock(moment: Date | string): string {
  const date = new Date(moment);
  const [hours, minutes] = [date.getHours(), date.getMinutes()];
  const past = minutes ? `:${String(minutes).padStart(2, '0')}` : '';
  return `${hours % 12 || 12}${past}${hours < 12 ? 'am' : 'pm'}`;
}

/** "9-10am", "11am-1:30pm" */
export function formatStartAndEndTime(start: Date | string, end: Date | string, startOnly = false): string {
  const from = clock(start);
  if (startOnly) return from;
  const to = clock(end);
  return `${from.slice(-2) === to.slice(-2) ? from.slice(0, -2) : from}-${to}`;
}
