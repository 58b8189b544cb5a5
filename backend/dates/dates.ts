// Days, moments and wall-clock time. "Floating" time is a local wall-clock time written as if it were UTC.
import { tzOffset } from '@date-fns/tz';

export const SECOND = 1000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** How far a zone's clocks are ahead of UTC at a moment. */
export const offsetAt = (moment: number, timeZone: string): number =>
  tzOffset(timeZone, new Date(moment)) * MINUTE;

export const toFloating = (moment: number, timeZone: string): number => moment + offsetAt(moment, timeZone);

/** A time that is skipped as the clocks change goes by the offset before; of one that comes twice, the first counts. */
export function fromFloating(floating: number, timeZone: string): number {
  const [before, after] = [floating - DAY, floating + DAY].map((near) => offsetAt(near, timeZone));
  const [early, late] = [floating - (before as number), floating - (after as number)];
  const isLate = offsetAt(early, timeZone) !== before && offsetAt(late, timeZone) === after;
  return isLate ? late : early;
}

export const dayOf = (floating: number): string => new Date(floating).toISOString().slice(0, 10);

export const addDays = (day: string, days: number): string => dayOf(Date.parse(day) + days * DAY);

/** The same time on the clocks of a zone, so many days later. */
export const laterMoment = (moment: string, days: number, timeZone: string): string =>
  new Date(fromFloating(toFloating(Date.parse(moment), timeZone) + days * DAY, timeZone)).toISOString();

export const todayIn = (timeZone: string, now: Date): string => dayOf(toFloating(now.getTime(), timeZone));

const starts = new Map<string, number>();

/** The moment at which a day begins in a time zone. */
export function startOfDay(day: string, timeZone: string): number {
  const key = `${day} ${timeZone}`;
  let start = starts.get(key);
  if (start === undefined) {
    start = fromFloating(Date.parse(day), timeZone);
    starts.set(key, start);
  }
  return start;
}

const FIRST = Date.UTC(1900, 0);
const LAST = Date.UTC(2200, 0);

/** A mistyped year is refused: what repeats since the year 26 would keep the service busy for minutes. */
function parse(text: string): number {
  const moment = Date.parse(text);
  if (moment >= FIRST && moment < LAST) return moment;
  throw new Error(`"${text}" is no date`);
}

/** A day as apps send it: as such, or as the moment at which it begins, there or in UTC. */
export function readDay(text: string | null | undefined, timeZone: string): string | null {
  if (!text) return null;
  const moment = parse(text);
  if (/^\d{4}-\d{2}-\d{2}($|T00:00(:00(\.0+)?)?(Z|\+00:?00)?$)/.test(text)) return text.slice(0, 10);
  // Half a day of tolerance: across a change of the clocks a day may seem to begin at 23:00 or 01:00.
  return dayOf(toFloating(moment, timeZone) + DAY / 2);
}

export const readMoment = (text: string | null | undefined): string | null =>
  text ? new Date(parse(text)).toISOString() : null;

export function isTimeZone(name: string): boolean {
  try {
    return Boolean(new Intl.DateTimeFormat('en', { timeZone: name }));
  } catch {
    return false;
  }
}
