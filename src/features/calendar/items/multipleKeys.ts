import { addDays, differenceInCalendarDays, isValid } from 'date-fns';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import type { DateRange } from '@/core/dates/calendarViews';
import { getDaysLater } from '@/core/dates/intervals';

interface DaysOfItem {
  /** How many days the item covers, whether they are listed or not. */
  count: number;
  /** The number of the first day listed, from 0. */
  first: number;
  keys: string[];
}

/** The days on which an item shows; of a very long one only those within a range. */
export function getMultipleKeys(start: Date, end: Date, within?: DateRange): DaysOfItem {
  if (!isValid(start) || !isValid(end)) return { count: 0, first: 0, keys: [] };
  const last = getDaysLater(start, end);
  if (last === 0) return { count: 1, first: 0, keys: [getCalendarEventKeyFromDate(start)] };
  const from = within ? Math.max(differenceInCalendarDays(within.startDate, start), 0) : 0;
  const to = within ? Math.min(differenceInCalendarDays(within.endDate, start), last) : last;
  const keys = [];
  for (let day = from; day <= to; day++) keys.push(getCalendarEventKeyFromDate(addDays(start, day)));
  return { count: last + 1, first: from, keys };
}
