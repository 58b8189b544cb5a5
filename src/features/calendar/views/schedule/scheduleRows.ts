import { isSameDay } from 'date-fns';
import { type CalendarItem, getCalendarItemStartAndEndTime } from '../../items/calendarItem';

export const startOf = (item: CalendarItem): number => getCalendarItemStartAndEndTime(item).start.getTime();

/** By time; what begins together keeps its order. */
export const sortScheduleRows = (items: readonly CalendarItem[]): CalendarItem[] =>
  [...items].sort((one, other) => startOf(one) - startOf(other));

/** Before which row the line of the present stands: after the last one when all have begun, nowhere on other days. */
export function findNowPosition(
  rows: readonly CalendarItem[],
  viewDate: Date,
  now: number,
): number | undefined {
  if (rows.length === 0 || !isSameDay(viewDate, now)) return undefined;
  const next = rows.findIndex((row) => startOf(row) > now);
  return next < 0 ? rows.length : next;
}
