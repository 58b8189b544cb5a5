// Where a series begins and ends once its days have moved.
import { WEEKDAYS } from '../../src/core/dates/moveRule.ts';
import { addDays, DAY, dayOf, toFloating } from './dates.ts';
import { END_OF_TIME, recurrenceOf } from './recurrence.ts';
import type { Series } from './ruleDays.ts';

/** Ten years of every day: no further is a series followed to its end. */
const MOST = 3660;

/** Which day one of a series' days has become. */
type Follow = (day: string) => string;

export const firstDayOf = ({ originalStartDate, originalOccurringOn, timeZone }: Series): string =>
  originalStartDate ?? dayOf(toFloating(Date.parse(originalOccurringOn ?? ''), timeZone));

export const partOf = (rule: string | null, name: string): string | undefined =>
  new RegExp(`(?:^|;)${name}=([^;]+)`, 'i').exec(rule ?? '')?.[1];

const without = (rule: string | null, names: RegExp): string[] =>
  rule?.split(';').filter((part) => !names.test(part)) ?? [];

export const withoutEnd = (rule: string | null): string => without(rule, /^(COUNT|UNTIL)=/i).join(';');

const endingOn = (rule: string | null, day: string): string | null =>
  rule?.replace(/(COUNT|UNTIL)=[^;]+/i, `UNTIL=${day.replaceAll('-', '')}T000000Z`) ?? null;

const endOf = (rule: string | null): string | undefined =>
  partOf(rule, 'UNTIL')?.replace(/^(\d{4})(\d\d)(\d\d).*/, '$1-$2-$3');

/** Within how many days each weekday of a weekly rule comes once. */
export const roundOf = (rule: string | null): number =>
  7 * Math.min(Number(partOf(rule, 'INTERVAL') ?? 1), 52);

/** The days of a series on its own clock, with those that were called off. */
export const daysOf = (series: Series, to: string): string[] =>
  recurrenceOf({ ...series, exdates: [] }, series.timeZone)
    .between(Date.parse(firstDayOf(series)), Date.parse(to) + DAY - 1)
    .map(({ floating }) => dayOf(floating));

/** What the last day has become; nothing without one, or when somebody has just chosen another end. */
function lastDay(before: Series, after: Series, follow: Follow): string | undefined {
  const [was, is] = [endOf(before.rrule), endOf(after.rrule)];
  const count = partOf(before.rrule, 'COUNT');
  if (count !== partOf(after.rrule, 'COUNT') || !(count ? Number(count) < MOST : was && is)) return undefined;
  const days = recurrenceOf({ ...before, exdates: [] }, before.timeZone);
  const last = days.latest(was ? Date.parse(was) + DAY - 1 : END_OF_TIME.getTime());
  if (!last) return undefined;
  // Of several weekdays another one may be the last now.
  const lastOnes = days.between(last.floating - (roundOf(before.rrule) - 1) * DAY, last.floating);
  const [day = ''] = lastOnes
    .map(({ floating }) => follow(dayOf(floating)))
    .sort()
    .reverse();
  // Apps let a rule last at least until the day that was moved.
  const isChosen = was && is && (is < was || (is > was && is > day));
  return isChosen ? undefined : day;
}

/** The rule of a series whose last day goes along. */
export function withLastDay(before: Series, after: Series, follow: Follow): string | null {
  const [day, end] = [lastDay(before, after, follow), endOf(after.rrule)];
  if (!day || !end) return after.rrule;
  const now = recurrenceOf({ ...after, exdates: [] }, after.timeZone).latest(Date.parse(end) + DAY - 1);
  return now && dayOf(now.floating) === day ? after.rrule : endingOn(after.rrule, day);
}

/**
 * The rule of a series of whose weekdays one was moved, by so many days. A rule knows only weekdays and weeks: these may
 * begin on another day now, and around the first and the last of them there may be days that nobody has made.
 */
export function exchangeDay(
  before: Series,
  after: Series,
  follow: Follow,
  moved: number,
): { rrule: string | null; leftOut: string[] } {
  const { rrule } = after;
  const [round, distance] = [roundOf(rrule), Math.abs(moved) + 1];
  const lastOne = lastDay(before, after, follow);
  // Whoever names the year 9999 means no end.
  const last = lastOne && lastOne < addDays(firstDayOf(before), MOST) ? lastOne : undefined;
  const end = addDays(last ?? firstDayOf(before), 4 * round + 2 * distance);
  const daysBy = (series: Series, rule: string | null, to: string) =>
    daysOf({ ...series, rrule: last ? rule : withoutEnd(rule) }, to);
  const days = daysBy(before, before.rrule, addDays(end, distance)).map(follow);
  const meant = new Set(days.filter((day) => day <= end));

  const rules = last ? [rrule, endingOn(rrule, last)] : [rrule];
  const begun = WEEKDAYS.flatMap((day) =>
    rules.map((rule) => [...without(rule, /^WKST=/i), `WKST=${day}`].join(';')),
  );
  for (const rule of [...rules, ...begun]) {
    const found = new Set(daysBy(after, rule, end));
    if (meant.isSubsetOf(found)) return { rrule: rule, leftOut: [...found.difference(meant)] };
  }
  throw new Error(
    `What repeats every ${round / 7} weeks has all its days within one week. Please choose a nearer day.`,
  );
}
