import { createRequire } from 'node:module';
import type * as Library from 'rrule';
import { DAY, dayOf, fromFloating, offsetAt, readDay, readMoment, SECOND, toFloating } from './dates.ts';
import { ruleOn, type Series } from './ruleDays.ts';

// Node doesn't see the names that this package exports when it is imported.
const { RRule } = createRequire(import.meta.url)('rrule') as typeof Library;

export const END_OF_TIME = new Date(Date.UTC(9999, 0));

/** Old calendars write the end without a zone. */
const ENDS_ON_THE_WALL = /UNTIL=\d{8}T(?!000000)\d{6}(;|$)/i;

const monthOf = (date: Date): number => 12 * date.getUTCFullYear() + date.getUTCMonth();

export interface Occurrence {
  /**
   * Names the occurrence. It is the wall-clock time with the offset that held at the series' first occurrence,
   * so across a change of the clocks it isn't the moment itself.
   */
  start: string;
  /** The day, for what takes the whole day. */
  day: string | null;
  at: number;
  floating: number;
}

/** Expands a series in the time zone of whoever looks at it, so that it keeps its wall-clock time. */
export class Recurrence {
  readonly #options: Partial<Library.Options>;
  readonly #rule: Library.RRule;
  readonly #offset: number;
  readonly #excluded: Set<number>;
  readonly #timeZone: string;
  readonly #allDay: boolean;
  readonly #first: number;

  constructor(series: Series, timeZone: string) {
    const first = Date.parse(series.originalOccurringOn || series.originalStartDate || '');
    this.#timeZone = timeZone;
    this.#allDay = series.originalStartDate !== null;
    this.#offset = offsetAt(first, timeZone);
    const start = series.originalStartDate ? Date.parse(series.originalStartDate) : first + this.#offset;
    // The library counts in whole seconds.
    this.#first = Math.floor(start / SECOND) * SECOND;
    const dtstart = new Date(this.#first);
    const rule = ruleOn(series, timeZone) ?? 'FREQ=DAILY;COUNT=1';
    const options = RRule.parseString(rule);
    if (options.until && !ENDS_ON_THE_WALL.test(rule)) options.until = endOf(options.until, timeZone);
    this.#options = { ...options, dtstart };
    this.#rule = new RRule(this.#options);
    this.#excluded = new Set(series.exdates.map((text) => this.#floatingOf(text)));
  }

  /** The occurrences that aren't left out, from one floating time to another, both included. */
  between(from: number, to: number, most = Infinity): Occurrence[] {
    const isWanted = (_: Date, index: number) => index < most;
    const dates = this.#near(from).between(new Date(from), new Date(to), true, isWanted);
    return dates.flatMap((date) => this.#open(date));
  }

  /** The library walks through every day since the beginning: a rule that begins shortly before has the same ones. */
  #near(from: number): Library.RRule {
    const { freq, interval = 1, count } = this.#options;
    const first = new Date(this.#first);
    const near = new Date(from);
    if (freq === undefined || count || !(from > this.#first)) return this.#rule;
    if (freq <= RRule.MONTHLY) {
      const period = freq === RRule.YEARLY ? 12 * interval : interval;
      const months = monthOf(near) - monthOf(first);
      const skipped = (Math.floor(months / period) - 1) * period;
      // Not every month has the 29th.
      if (skipped <= 0 || first.getUTCDate() > 28) return this.#rule;
      first.setUTCMonth(first.getUTCMonth() + skipped);
    } else {
      const period = (freq === RRule.WEEKLY ? 7 * DAY : DAY) * interval;
      const skipped = Math.floor((from - this.#first) / period) - 1;
      if (skipped <= 0) return this.#rule;
      first.setTime(this.#first + skipped * period);
    }
    return new RRule({ ...this.#options, dtstart: first });
  }

  next(from: number): Occurrence | undefined {
    let next: Occurrence | undefined;
    this.#near(from).between(new Date(from), END_OF_TIME, true, (date) => {
      [next] = this.#open(date);
      return !next;
    });
    return next;
  }

  /** The last occurrence up to a floating time, unless just that one is left out. */
  latest(until: number): Occurrence | undefined {
    const last = new Date(until);
    const date = this.#near(until).before(last, true) ?? this.#rule.before(last, true);
    return date ? this.#open(date)[0] : undefined;
  }

  /** How an occurrence that an app names, by its start or its true moment, stands among the exclusions. */
  exclusion(text: string): string {
    const moment = readMoment(text);
    if (!moment) throw new Error('Say which occurrence is meant.');
    if (this.#allDay) return this.exclusionOn(readDay(text, this.#timeZone) ?? '');
    if (this.#falls(this.#floatingOf(moment))) return text;
    const floating = toFloating(Date.parse(moment), this.#timeZone);
    // Somebody may have moved the series meanwhile: what is meant then is its occurrence of that day.
    const sameDay = Math.floor(floating / DAY) * DAY + (this.#first % DAY);
    const meant = [floating, sameDay].find((start) => this.#falls(start));
    return meant === undefined ? text : new Date(meant - this.#offset).toISOString();
  }

  /** The day of the occurrence that is named so. */
  dayNamed = (text: string): string => dayOf(this.#floatingOf(this.exclusion(text)));

  isLeftOut = (text: string): boolean => this.#excluded.has(this.#floatingOf(this.exclusion(text)));

  fallsAt = (moment: number): boolean => this.#falls(toFloating(moment, this.#timeZone));

  #falls(floating: number): boolean {
    const date = new Date(floating);
    return !Number.isNaN(floating) && this.#near(floating).between(date, date, true).length > 0;
  }

  /** The true moment of an occurrence that is given by its start. */
  momentOf(start: string): number {
    return fromFloating(Date.parse(start) + this.#offset, this.#timeZone);
  }

  /** The start that names what happens at a moment. */
  startAt = (moment: number): string =>
    new Date(toFloating(moment, this.#timeZone) - this.#offset).toISOString();

  get daysLeftOut(): string[] {
    return [...this.#excluded].map(dayOf);
  }

  /** How what takes place on a day stands among the exclusions. */
  exclusionOn(day: string): string {
    if (this.#allDay) return `${day}T00:00:00+00:00`;
    return new Date(Date.parse(day) + (this.#first % DAY) - this.#offset).toISOString();
  }

  #floatingOf(exclusion: string): number {
    if (this.#allDay) return Date.parse(readDay(exclusion, this.#timeZone) ?? '');
    const floating = Date.parse(exclusion) + this.#offset;
    return Math.floor(floating / SECOND) * SECOND;
  }

  #open(date: Date): Occurrence[] {
    const floating = date.getTime();
    if (this.#excluded.has(floating)) return [];
    return [
      {
        floating,
        start: new Date(floating - this.#offset).toISOString(),
        day: this.#allDay ? dayOf(floating) : null,
        at: fromFloating(floating, this.#timeZone),
      },
    ];
  }
}

/** Only midnight, there or in UTC, names a whole day; any other end is a moment. */
function endOf(until: Date, timeZone: string): Date {
  const time = until.getTime();
  const floating = time % DAY === 0 ? time : toFloating(time, timeZone);
  return new Date(floating % DAY === 0 ? floating + DAY - SECOND : floating);
}

const recurrences = new WeakMap<Series, Map<string, Recurrence>>();

/** Records are never changed in place, so what was worked out for one stays true. */
export function recurrenceOf(series: Series, timeZone: string): Recurrence {
  const zones = recurrences.get(series) ?? new Map<string, Recurrence>();
  const recurrence = zones.get(timeZone) ?? new Recurrence(series, timeZone);
  recurrences.set(series, zones.set(timeZone, recurrence));
  return recurrence;
}

/**
 * Whether the library finds a rule's next day soon. It goes day by day until the year 9999 when there is none,
 * such as with every seventh day that is a Tuesday, counted from a Monday.
 */
function isQuick({ freq, interval = 1, byweekday, ...rest }: Partial<Library.Options>): boolean {
  if (freq === undefined || freq > RRule.DAILY || !Number.isInteger(interval) || interval < 1) return false;
  const timesOfDay = [rest.byhour, rest.byminute, rest.bysecond];
  const chosenDays = [rest.bymonth, rest.bymonthday, rest.byyearday, rest.byweekno, rest.bysetpos];
  if (timesOfDay.some(Array.isArray)) return false;
  if (freq === RRule.DAILY && interval > 1 && byweekday) return false;
  return freq < RRule.WEEKLY || chosenDays.every((days) => days === undefined);
}

const KNOWN_PART =
  /^(FREQ|INTERVAL|COUNT|UNTIL|WKST|BY(SECOND|MINUTE|HOUR|DAY|MONTHDAY|YEARDAY|WEEKNO|MONTH|SETPOS))=./;

/** Checks a rule before it is stored: a bad one would spoil or hold up every later answer. */
export function readRule(text: string | null | undefined): string {
  const parts = (text ?? '')
    .toUpperCase()
    .replace(/^RRULE:|\s/g, '')
    .split(';');
  const rule = parts.filter((part) => KNOWN_PART.test(part)).join(';');
  try {
    const options = RRule.parseString(rule);
    if (!isQuick(options)) throw new Error('no such repetition');
    new RRule(options);
  } catch {
    throw new Error(`"${rule}" is no rule for repeating`);
  }
  return rule;
}
