import { localDay } from '@/core/dates/floatingTime';
import { movePlace, WEEKDAYS, weekdayOf, weekdayOfMonth } from '@/core/dates/moveRule';

function followInDays(days: string, from: string, to: string): string {
  const moved = days
    .split(',')
    .map((day) => (day === weekdayOf(from) ? weekdayOf(to) : movePlace(day, from, to)));
  return [...new Set(moved)].sort((a, b) => WEEKDAYS.indexOf(a) - WEEKDAYS.indexOf(b)).join(',');
}

/** The last day of a rule: written as its midnight in UTC, it counts whole in every zone. */
export const until = (day: Date): string => `UNTIL=${localDay(day).replaceAll('-', '')}T000000Z`;

/** "SA" between some dates of a month is by its place once somebody chooses another day. */
const byPlace = (rule: string, day: string): string =>
  rule.replace(/BYDAY=\w\w;BYMONTHDAY=[^;]+/, `BYDAY=${weekdayOfMonth(day)}`);

/**
 * The rule of what starts on another day: the new day takes the old one's place, and none is later than the last, else
 * the start wouldn't show.
 */
export function followStart(rule: string, from: Date, to: Date): string {
  const [before, after] = [localDay(from), localDay(to)];
  if (before === after) return rule;
  return byPlace(rule, before)
    .replace(/BYDAY=([^;]+)/, (_, days: string) => `BYDAY=${followInDays(days, before, after)}`)
    .replace(/BYMONTHDAY=(\d+)/, (part, day: string) =>
      Number(day) === from.getDate() ? `BYMONTHDAY=${to.getDate()}` : part,
    )
    .replace(/UNTIL=\d{8}[^;]*/, (last) => [last, until(to)].sort()[1] ?? last);
}
