// What somebody changes in a series is meant on the clock, and on the day, on which they saw it.
import { moveRule, turnRule } from '../../src/core/dates/moveRule.ts';
import { addDays, DAY, dayOf, fromFloating, offsetAt, toFloating } from './dates.ts';
import { isOnOtherClock } from './ruleDays.ts';
import { firstDayOf } from './seriesEnds.ts';
import { type DatedSeries, moveSeries } from './seriesMove.ts';

interface Made extends DatedSeries {
  createdById: string;
}

interface Seen {
  viewer: { id: string; timeZone: string };
  /** The first occurrence as it was shown; nothing when what is given is already on the clock of the series. */
  first?: string | null;
  /** The day that was opened, on the clock of the series. */
  day: string;
  /** When the two clocks are as far apart as they were shown to be all year; else each day has its own distance. */
  season?: number;
}

const DATES = [
  'rrule',
  'originalOccurringOn',
  'originalEndingOn',
  'originalStartDate',
  'originalEndDate',
] as const;

const daysBetween = (one: string, other: string): number => (Date.parse(other) - Date.parse(one)) / DAY;

const wallOf = ({ originalOccurringOn, timeZone }: DatedSeries): number =>
  toFloating(Date.parse(originalOccurringOn ?? ''), timeZone);

/** When a series takes place on a day, on its own clock. */
const wallOn = (series: DatedSeries, day: string): number =>
  series.originalStartDate
    ? Date.parse(day)
    : Date.parse(day) + wallOf(series) - Date.parse(firstDayOf(series));

/** Its maker takes a series along when moving away, by setting it anew. */
const isSetAnew = <S extends Made>(
  before: S,
  { rrule, originalOccurringOn }: Partial<S>,
  viewer: { id: string },
) => Boolean(rrule || originalOccurringOn) && viewer.id === before.createdById;

/** What says on which days of a month something repeats is one part. */
const partsOf = (rule: string): string[] => rule.split(/(?<!BYDAY=\w\w);|;(?!BYMONTHDAY)/);

interface Read {
  /** The rule of the series as it reads for whoever changes it. */
  seen: string;
  /** The same on its own clock. */
  own: string;
}

/** A rule that somebody has given for a day, on another clock. What it says as before stays as it was there. */
function ruleThere(given: string, { seen, own }: Read, from: string, to: string): string {
  const [before, kept, parts] = [seen, own, given].map(partsOf) as [string[], string[], string[]];
  return partsOf(moveRule(given, from, to))
    .map((part, index) => kept[before.indexOf(parts[index] ?? '')] ?? part)
    .join(';');
}

/** A series with what somebody has changed in it, and which day each of its days has become. */
export function changeSeries<S extends Made>(
  before: S,
  fields: Partial<S>,
  { viewer, first, day, season }: Seen,
): { series: S; follow: (day: string) => string } {
  const isDated = DATES.some((field) => fields[field] !== undefined);
  if (!isDated) return { series: { ...before, ...fields }, follow: (own) => own };
  const { timeZone: reader } = viewer;
  const isAnew = isSetAnew(before, fields, viewer);
  const timeZone = isAnew ? reader : before.timeZone;
  const changed = { ...before, ...fields, timeZone };
  if (![before, changed].some((one) => isOnOtherClock(one, reader))) return moveSeries(before, changed, day);

  const opened = wallOn(before, day);
  const ahead = (moment: number) =>
    offsetAt(season ?? moment, reader) - offsetAt(season ?? moment, before.timeZone);
  const apart = ahead(fromFloating(opened, before.timeZone));
  const aheadThen = before.originalStartDate ? 0 : apart;
  let aheadNow = changed.originalStartDate || isAnew ? 0 : apart;
  const { originalOccurringOn: start, originalEndingOn: end } = fields;
  if (first && start && !before.originalStartDate && !changed.originalStartDate) {
    const moved = toFloating(Date.parse(start), reader) - toFloating(Date.parse(first), reader);
    // Between the two days one of the clocks may be changed. Only a time that was typed is meant as it reads there.
    if (moved % DAY && !isAnew) aheadNow = ahead(fromFloating(opened + aheadThen + moved, reader));
    const from = wallOf(before) + aheadThen - aheadNow - toFloating(Date.parse(first), reader);
    const there = (moment: string) =>
      new Date(fromFloating(from + toFloating(Date.parse(moment), reader), timeZone)).toISOString();
    changed.originalOccurringOn = there(start);
    if (end) changed.originalEndingOn = there(end);
  }

  // The same day after the change, on the clock of the series, and then both of them as they are seen.
  const next = addDays(day, daysBetween(firstDayOf(before), firstDayOf(changed)));
  const [then, now] = [dayOf(opened + aheadThen), dayOf(wallOn(changed, next) + aheadNow)];
  const rule = before.rrule ?? '';
  // Who only typed another time means the same days, also where it is past midnight.
  const own = then === now ? turnRule(rule, day, next) : moveRule(rule, day, next);
  const seen = moveRule(rule, day, now);
  changed.rrule = fields.rrule ? ruleThere(fields.rrule, { seen, own }, now, next) : before.rrule && own;
  return moveSeries(before, changed, day, daysBetween(day, next) - daysBetween(then, now));
}
