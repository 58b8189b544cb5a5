// The days of a rule are those of the clock on which it was made. For whoever lives far away they may be others:
// what repeats on Friday evening in New York does so on Saturday in Berlin.
import { addDays, DAY, offsetAt, toFloating } from './dates.ts';

/** A repeating to-do or event: its first occurrence, its rule and the starts that are left out. */
export interface Series {
  originalOccurringOn: string | null;
  originalStartDate: string | null;
  rrule: string | null;
  /** The clock on which the rule was made. */
  timeZone: string;
  exdates: string[];
}

export const WEEKDAYS = ['MO', 'TU', 'WE', 'TH', 'FR', 'SA', 'SU'];

/** "+1FR" becomes "+1SA". */
const moveWeekday = (text: string, days: number): string =>
  text.replace(/[a-z]{2}$/i, (day) => WEEKDAYS.at((WEEKDAYS.indexOf(day.toUpperCase()) + days) % 7) ?? day);

/** The first of a month follows on the last. */
function moveMonthday(text: string, days: number): string {
  const day = Number(text) + days;
  if (day === 0) return days > 0 ? '1' : '-1';
  return String(day > 31 ? 1 : day);
}

function movePart(part: string, days: number): string {
  const [name = '', value = ''] = part.split('=');
  const each = (move: typeof moveWeekday) =>
    `${name}=${value
      .split(',')
      .map((one) => move(one, days))
      .join(',')}`;
  if (/^(BYDAY|WKST)$/i.test(name)) return each(moveWeekday);
  if (/^BYMONTHDAY$/i.test(name)) return each(moveMonthday);
  const [, lastDay] = /^UNTIL=(\d{8})(?:T000000Z?)?$/i.exec(part) ?? [];
  if (!lastDay) return part;
  const day = addDays(lastDay.replace(/(....)(..)/, '$1-$2-'), days);
  return part.replace(lastDay, day.replaceAll('-', ''));
}

export function moveRule(rule: string, days: number): string {
  if (days === 0) return rule;
  const parts = rule.split(';');
  // Every other week begins on another day as well.
  if (/INTERVAL/i.test(rule) && !/WKST/i.test(rule)) parts.push('WKST=MO');
  return parts.map((part) => movePart(part, days)).join(';');
}

const dayIn = (timeZone: string, moment: number): number => Math.floor(toFloating(moment, timeZone) / DAY);

type Dated = Pick<Series, 'originalOccurringOn' | 'originalStartDate' | 'timeZone'>;

/** By how many days a series is ahead on another clock. */
function daysAhead({ originalOccurringOn, originalStartDate, timeZone }: Dated, reader: string): number {
  if (originalStartDate || !originalOccurringOn || reader === timeZone) return 0;
  const first = Date.parse(originalOccurringOn);
  return dayIn(reader, first) - dayIn(timeZone, first);
}

/** The rule of a series as it reads on another clock. */
export const ruleOn = (series: Omit<Series, 'exdates'>, reader: string): string | null =>
  series.rrule && moveRule(series.rrule, daysAhead(series, reader));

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
    rrule: rrule && moveRule(rrule, dayIn(timeZone, first + shift) - dayIn(series.timeZone, first)),
  };
}

interface Made extends Omit<Series, 'exdates'> {
  createdById: string;
}

/** The rule of a weekly reminder, which has its start in UTC but its weekday on the clock of whoever has set it. */
export function weeklyRuleOn(rule: string, timeZone: string | undefined, reader: string): string {
  const [, start] = /^DTSTART:(\d{8}T\d{6}Z)/.exec(rule) ?? [];
  if (!start || !timeZone) return rule;
  const first = Date.parse(start.replace(/(....)(..)(..T..)(..)/, '$1-$2-$3:$4:'));
  const days = dayIn(reader, first) - dayIn(timeZone, first);
  return rule.replace(/BYDAY=[^;\s]+/, (part) => movePart(part, days));
}

/** Whole days are the same everywhere. */
export const isOnOtherClock = ({ originalStartDate, timeZone }: Dated, reader: string): boolean =>
  originalStartDate === null && !haveSameClocks(timeZone, reader);

type Changes<S extends Made> = Partial<Pick<S, 'rrule' | 'originalOccurringOn'>>;

/** Its maker takes a series along when moving away, by setting it anew. */
export const isSetAnew = <S extends Made>(before: S, changes: Changes<S>, viewer: { id: string }): boolean =>
  Boolean(changes.rrule || changes.originalOccurringOn) && viewer.id === before.createdById;

/**
 * The rule of a series that somebody has changed, and its clock. What is given is meant on that person's clock, and so
 * are the days on which the series was seen there until now.
 */
export function changedRule<S extends Made>(
  before: S,
  changed: S,
  changes: Changes<S>,
  viewer: { id: string; timeZone: string },
): Pick<S, 'rrule' | 'timeZone'> {
  const timeZone = isSetAnew(before, changes, viewer) ? viewer.timeZone : before.timeZone;
  if (!changes.rrule && timeZone === before.timeZone && isOnOtherClock(before, viewer.timeZone)) {
    // Only the time of day is another one, and with it maybe the date there.
    const [then, now] = [before, changed].map((one) =>
      dayIn(timeZone, Date.parse(one.originalOccurringOn ?? '')),
    );
    return { timeZone, rrule: before.rrule && moveRule(before.rrule, now! - then! || 0) };
  }
  const seen = ruleOn(before, viewer.timeZone);
  const rule = changes.rrule ?? seen;
  const days = daysAhead({ ...changed, timeZone }, viewer.timeZone);
  const stays = rule === seen && timeZone === before.timeZone && days === daysAhead(before, viewer.timeZone);
  return { timeZone, rrule: stays || !rule ? before.rrule : moveRule(rule, -days) };
}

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
