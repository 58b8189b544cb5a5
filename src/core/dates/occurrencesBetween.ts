import { RRule, type RRuleSet } from 'rrule';
import { DAY, MINUTE } from './floatingTime';

type Rule = RRuleSet['_rrule'][number];

const midnight = (time: number) => Math.floor(time / DAY) * DAY;
const LENGTHS = new Map([
  [RRule.DAILY, DAY],
  [RRule.HOURLY, DAY / 24],
  [RRule.MINUTELY, MINUTE],
  [RRule.SECONDLY, 1000],
]);

/** The start of the rule's last period (day, week, month, …) that begins well before `from`. */
function lastPeriod({ freq, interval, wkst, dtstart }: Rule['options'], from: number): number {
  const first = dtstart.getTime();
  const year = dtstart.getUTCFullYear();
  const month = dtstart.getUTCMonth();
  const until = new Date(from);
  const years = until.getUTCFullYear() - year;
  const whole = (periods: number) => (Math.floor(periods / interval) - 1) * interval;

  if (freq === RRule.YEARLY) return Date.UTC(year + whole(years), 0);
  if (freq === RRule.MONTHLY) return Date.UTC(year, month + whole(years * 12 + until.getUTCMonth() - month));
  if (freq === RRule.WEEKLY) {
    // The rule counts weekdays from Monday, the date from Sunday.
    const weekStart = midnight(first) - ((dtstart.getUTCDay() + 6 - wkst) % 7) * DAY;
    return weekStart + whole((from - weekStart) / DAY / 7) * 7 * DAY;
  }
  const length = LENGTHS.get(freq) ?? DAY;
  const start = freq === RRule.DAILY ? midnight(first) : first;
  return start + whole((from - start) / length) * length;
}

const isGiven = (limit: unknown) => (Array.isArray(limit) ? limit.length > 0 : limit != null);

/** The library works a week out at once: every day of every week is the same, only sooner. */
function daysAsWeeks(options: Rule['options']): Rule['options'] {
  const { freq, interval, bymonth, bymonthday, bynmonthday, byyearday, byweekno, byeaster, bysetpos } =
    options;
  const limits = [bymonth, bymonthday, bynmonthday, byyearday, byweekno, byeaster, bysetpos];
  if (freq !== RRule.DAILY || interval !== 1 || limits.some(isGiven)) return options;
  return { ...options, freq: RRule.WEEKLY, byweekday: options.byweekday ?? [0, 1, 2, 3, 4, 5, 6] };
}

/** The rule as if it had begun shortly before `from`: the library walks through every period since the start. */
function startingNear(rule: Rule, from: number): Rule {
  const { options } = rule;
  if (options.count || !options.interval) return rule;
  const start = lastPeriod(options, from);
  if (start <= options.dtstart.getTime()) return rule;
  const near = new RRule({}, true);
  near.options = { ...daysAsWeeks(options), dtstart: new Date(start) };
  return near;
}

/** What the set yields from one moment to another, both included. */
export function occurrencesBetween(set: RRuleSet, from: Date, to: Date): Date[] {
  const [rule, ...others] = set._rrule;
  if (!rule || others.length || set._rdate.length || set._exrule.length || set.tzid())
    return set.between(from, to, true);
  if (rule.options.until && rule.options.until < from) return [];
  const excluded = new Set(set._exdate.map(Number));
  const dates = startingNear(rule, from.getTime()).between(from, to, true);
  return excluded.size ? dates.filter((date) => !excluded.has(date.getTime())) : dates;
}
