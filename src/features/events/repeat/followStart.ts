import { getDaysInMonth } from 'date-fns';
import { localDay } from '@/core/dates/floatingTime';
import { getWeekOfMonth } from '@/core/dates/repeatTexts';

/** As recurrence rules write them, Monday first. */
export const WEEKDAYS = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'];

const weekdayOf = (date: Date): string => WEEKDAYS[(date.getDay() + 6) % 7] ?? '';
export const isLastOfItsWeekday = (date: Date): boolean => date.getDate() + 7 > getDaysInMonth(date);

/** The second Tuesday of a month, or its last Friday. */
export const weekdayOfMonth = (date: Date): string =>
  `${isLastOfItsWeekday(date) ? '-1' : `+${getWeekOfMonth(date)}`}${weekdayOf(date)}`;

function followInDays(days: string, from: Date, to: Date): string {
  const moved = days.split(',').map((day) => {
    if (day === weekdayOf(from)) return weekdayOf(to);
    const sameInMonth = [weekdayOfMonth(from), `+${getWeekOfMonth(from)}${weekdayOf(from)}`];
    return sameInMonth.includes(/^\d/.test(day) ? `+${day}` : day) ? weekdayOfMonth(to) : day;
  });
  return [...new Set(moved)].sort((a, b) => WEEKDAYS.indexOf(a) - WEEKDAYS.indexOf(b)).join(',');
}

/** The last day of a rule: written as its midnight in UTC, it counts whole in every zone. */
export const until = (day: Date): string => `UNTIL=${localDay(day).replaceAll('-', '')}T000000Z`;

/**
 * The rule of what starts on another day: the new day takes the old one's place, and none is later than the last, else
 * the start wouldn't show.
 */
export const followStart = (rule: string, from: Date, to: Date): string =>
  rule
    .replace(/BYDAY=([^;]+)/, (_, days: string) => `BYDAY=${followInDays(days, from, to)}`)
    .replace(/BYMONTHDAY=(\d+)/, (part, day: string) =>
      Number(day) === from.getDate() ? `BYMONTHDAY=${to.getDate()}` : part,
    )
    .replace(/UNTIL=\d{8}[^;]*/, (last) => [last, until(to)].sort()[1] ?? last);
