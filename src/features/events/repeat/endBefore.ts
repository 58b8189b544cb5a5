import { addDays } from 'date-fns';
import { until } from './followStart';

/** The rule of a series that ends the day before another, unless it has ended by then. */
export function endBefore(rule: string, day: Date): string {
  const last = until(addDays(day, -1));
  const [before] = /UNTIL=\d{8}/.exec(rule) ?? [];
  if (before && before <= last.slice(0, before.length)) return rule;
  return `${rule.replace(/;?UNTIL=[^;]+/, '')};${last}`;
}
