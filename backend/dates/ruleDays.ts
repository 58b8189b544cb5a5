// The days of a rule are those of the clock on which it was made. For whoever lives far away they may be others:
// what repeats on Friday evening in New York does so on Saturday in Berlin.
import { moveRule } from '../../src/core/dates/moveRule.ts';
import { DAY, dayOf, offsetAt, toFloating } from './dates.ts';

/** A repeating to-do or event: its first occurrence, its rule and the starts that are left out. */
export interface Series {
  originalOccurringOn: string | null;
  originalStartDate: string | null;
  rrule: string | null;
  /** The clock on which the rule was made. */
  timeZone: string;
  exdates: string[];
}

type Dated = Pick<Series, 'originalOccurringOn' | 'originalStartDate' | 'timeZone'>;

const dayIn = (timeZone: string, moment: number): string => dayOf(toFloating(moment, timeZone));

/** The rule of a series as it reads on another clock. */
export function ruleOn(series: Omit<Series, 'exdates'>, reader: string): string | null {
  const { originalOccurringOn, originalStartDate, rrule, timeZone } = series;
  if (!rrule || originalStartDate || !originalOccurringOn || reader === timeZone) return rrule;
  const first = Date.parse(originalOccurringOn);
  return moveRule(rrule, dayIn(timeZone, first), dayIn(reader, first));
}

/**
 * A rule as it reads on another clock. It also names the clock that it keeps to, with its start and the rule on that: how
 * far the two are apart changes with the season, and the day after a second Friday isn't always a second Saturday.
 */
export function namingItsClock(rule: string, { originalOccurringOn, timeZone, rrule }: Series): string {
  const start = new Date(toFloating(Date.parse(originalOccurringOn ?? ''), timeZone)).toISOString();
  const own = [timeZone, start.slice(0, 19).replace(/[-:]/g, ''), rrule?.replaceAll(';', '&')];
  return `${rule};TZID=${own.join(':')}`;
}

/**
 * A series as it reads on another clock. How far two clocks are apart changes with the season, but apps keep the time
 * of the first occurrence: it is given as if this season had always been.
 */
export function seriesOn<S extends Series>(series: S, timeZone: string, now: Date): S {
  const { originalOccurringOn, originalStartDate, rrule, exdates } = series;
  if (originalStartDate || !originalOccurringOn || haveSameClocks(series.timeZone, timeZone)) return series;
  const first = Date.parse(originalOccurringOn);
  const apart = (moment: number) => offsetAt(moment, timeZone) - offsetAt(moment, series.timeZone);
  const shift = apart(now.getTime()) - apart(first);
  const shifted = (moment: string) => new Date(Date.parse(moment) + shift).toISOString();
  return {
    ...series,
    timeZone,
    originalOccurringOn: shifted(originalOccurringOn),
    exdates: exdates.map(shifted),
    rrule: rrule && moveRule(rrule, dayIn(series.timeZone, first), dayIn(timeZone, first + shift)),
  };
}

/** The rule of a weekly reminder, which has its start in UTC but its weekday on the clock of whoever has set it. */
export function weeklyRuleOn(rule: string, timeZone: string | undefined, reader: string): string {
  const [, start] = /^DTSTART:(\d{8}T\d{6}Z)/.exec(rule) ?? [];
  if (!start || !timeZone) return rule;
  const first = Date.parse(start.replace(/(....)(..)(..T..)(..)/, '$1-$2-$3:$4:'));
  return rule.replace(/BYDAY=[^;\s]+/, (part) =>
    moveRule(part, dayIn(timeZone, first), dayIn(reader, first)),
  );
}

/** Whole days are the same everywhere. */
export const isOnOtherClock = ({ originalStartDate, timeZone }: Dated, reader: string): boolean =>
  originalStartDate === null && !haveSameClocks(timeZone, reader);

const compared = new Map<string, boolean>();

/** Whether two zones have the same time all year round. */
export function haveSameClocks(one: string, other: string): boolean {
  if (one === other) return true;
  const key = `${one} ${other}`;
  let same = compared.get(key);
  if (same === undefined) {
    const weeks = Array.from({ length: 53 }, (_, week) => Date.now() + week * 7 * DAY);
    same = weeks.every((moment) => offsetAt(moment, one) === offsetAt(moment, other));
    compared.set(key, same);
  }
  return same;
}
