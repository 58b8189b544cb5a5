import { format, isSameDay } from 'date-fns';
import { dateDisplayFormat } from './dateDisplayFormat';

/** Everything of a day is filed under this key. */
export const getCalendarEventKeyFromDate = (date: Date): string => format(date, dateDisplayFormat.numeric);

export function getCalendarHourKeyFromDateAndIndex(date: Date, hour?: number): string {
  const time =
    hour === undefined ? format(date, dateDisplayFormat.time24Hr) : `${String(hour).padStart(2, '0')}:00:00`;
  return `${getCalendarEventKeyFromDate(date)} ${time}`;
}

export const isDayIncluded = (days: Date | readonly Date[], date: Date): boolean =>
  [days].flat().some((day) => isSameDay(day as Date, date));
