import { format, isSameDay } from 'date-fns';
import { dateDisplayFormat } from './dateDisplayFormat';

const twoDigits = (number: number) => (number < 10 ? `0${number}` : `${number}`);

/** Everything of a day is filed under this key, "yyyy-MM-dd". Asked for so often that a pattern would be too slow. */
export const getCalendarEventKeyFromDate = (date: Date): string =>
  `${date.getFullYear()}-${twoDigits(date.getMonth() + 1)}-${twoDigits(date.getDate())}`;

export function getCalendarHourKeyFromDateAndIndex(date: Date, hour?: number): string {
  const time =
    hour === undefined ? format(date, dateDisplayFormat.time24Hr) : `${String(hour).padStart(2, '0')}:00:00`;
  return `${getCalendarEventKeyFromDate(date)} ${time}`;
}

export const isDayIncluded = (days: Date | readonly Date[], date: Date): boolean =>
  [days].flat().some((day) => isSameDay(day as Date, date));
