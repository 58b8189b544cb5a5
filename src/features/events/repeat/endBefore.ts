import { addDays } from 'date-fns';
import { localDay } from '@/core/dates/floatingTime';

/** The rule of a series that ends the day before another, unless it has ended by then. */
export function endBefore(rule: string, day: Date): string {
  const last = localDay(addDays(day, -1)).replaceAll('-', '');
  const [, before] = /UNTIL=(\d{8})/.exec(rule) ?? [];
  if (before && before <= last) return rule;
  return `${rule.replace(/;?UNTIL=[^;]+/, '')};UNTIL=${last}T000000Z`;
}
