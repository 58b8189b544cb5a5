// The time zones of a calendar file.
import { fromFloating, isTimeZone, MINUTE } from '../../dates/dates.ts';
import { Recurrence } from '../../dates/recurrence.ts';
import type { Spend } from './allowance.ts';
import { type Component, type Property, ruleOf } from './iCalendar.ts';

export interface Time {
  /** As it stands on the wall, written as if it were UTC. */
  floating: number;
  at: number;
  isDay: boolean;
  isUtc: boolean;
}

type Clock = (floating: number) => number;

const TIME = /^(\d{4})(\d\d)(\d\d)(?:T(\d\d)(\d\d)(\d\d)?(Z?))?$/;
const WEEK = 7 * 24 * 60 * MINUTE;

/** Reads the times of a calendar, each on the clock of its own zone; without one, on its reader's. */
export class Clocks {
  readonly #own: string;
  readonly #clocks = new Map<string, Clock>();
  readonly #names = new Map<string, string>();
  readonly #described: ReadonlyMap<string, Component>;
  readonly #spend: Spend;

  constructor(calendar: Component, timeZone: string, spend: Spend) {
    const named = calendar.text('X-WR-TIMEZONE');
    this.#own = isTimeZone(named) ? named : timeZone;
    this.#spend = spend;
    const zones = calendar.parts.filter(({ kind }) => kind === 'VTIMEZONE');
    this.#described = new Map(zones.map((zone) => [zone.text('TZID'), zone]));
  }

  read({ value, params }: Property): Time | undefined {
    const [, year, month, day, hour, minute, second, utc] = TIME.exec(value.trim()) ?? [];
    const floating = Date.parse(
      `${year}-${month}-${day}T${hour ?? '00'}:${minute ?? '00'}:${second ?? '00'}Z`,
    );
    if (Number.isNaN(floating) || Number(year) < 1900 || Number(year) > 2199) return undefined;
    const at = utc ? floating : this.#clockOf(params.TZID)(floating);
    return { floating, at, isDay: hour === undefined, isUtc: Boolean(utc) };
  }

  /** All times of a property with several. */
  readAll({ value, params }: Property): Time[] {
    return value.split(',').flatMap((part) => {
      this.#spend();
      // A period is given by its start and its end.
      return this.read({ value: part.replace(/\/.*/, ''), params }) ?? [];
    });
  }

  /** The general name of the zone in which a time is given. */
  zoneOf({ value, params: { TZID = '' } }: Property): string {
    if (/Z\s*$/i.test(value)) return 'UTC';
    let name = this.#names.get(TZID);
    if (!name) {
      const isDescribed = this.#described.has(TZID) && !isTimeZone(TZID);
      name = isDescribed ? this.#nameOf(this.#clockOf(TZID)) : isTimeZone(TZID) ? TZID : this.#own;
      this.#names.set(TZID, name);
    }
    return name;
  }

  #nameOf(clock: Clock): string {
    const weeks = Array.from({ length: 53 }, (_, week) => Date.now() + week * WEEK);
    const isSame = (zone: string) => {
      this.#spend();
      return weeks.every((floating) => clock(floating) === fromFloating(floating, zone));
    };
    return [this.#own, ...Intl.supportedValuesOf('timeZone')].find(isSame) ?? this.#own;
  }

  #clockOf(name = ''): Clock {
    let clock = this.#clocks.get(name);
    if (!clock) {
      const described = this.#described.get(name);
      const known = isTimeZone(name) ? name : this.#own;
      clock =
        known !== name && described
          ? readClock(described, this.#spend)
          : (floating) => fromFloating(floating, known);
      this.#clocks.set(name, clock);
    }
    return clock;
  }
}

function readOffset(text: string): number {
  const [, sign, hours, minutes] = /^([+-])(\d\d)(\d\d)/.exec(text) ?? [];
  return (sign === '-' ? -1 : 1) * (Number(hours ?? 0) * 60 + Number(minutes ?? 0)) * MINUTE;
}

/** Of one kind in a year. More come only by mistake, or malice. */
const MOST_CHANGES = 20;

/** Zones of no general name, such as those of Microsoft, say themselves when their clocks change. */
function readClock(zone: Component, spend: Spend): Clock {
  const changes = zone.parts.flatMap((part) => {
    const [, year = '', month, day, hour = '00', minute = '00'] =
      /^(\d{4})(\d\d)(\d\d)(?:T(\d\d)(\d\d))?/.exec(part.text('DTSTART')) ?? [];
    // The rules are yearly and may begin in 1601.
    const start = `${Math.max(Number(year), 1970)}-${month}-${day}T${hour}:${minute}:00Z`;
    if (Number.isNaN(Date.parse(start))) return [];
    const series = { originalOccurringOn: start, originalStartDate: null, timeZone: 'UTC', exdates: [] };
    const rule = ruleOf(part) ?? '';
    const onsets = new Recurrence({ ...series, rrule: /FREQ=YEARLY/i.test(rule) ? rule : null }, 'UTC');
    return { offset: readOffset(part.text('TZOFFSETTO')), onsets };
  });
  const years = new Map<number, { from: number; offset: number }[]>();
  const inYear = (year: number) => {
    const [begin, end] = [Date.UTC(year), Date.UTC(year + 1) - 1];
    return changes
      .flatMap(({ offset, onsets }) => {
        spend();
        const found = [onsets.latest(begin) ?? [], onsets.between(begin, end, MOST_CHANGES)].flat();
        return found.map(({ floating }) => ({ from: floating, offset }));
      })
      .sort((one, other) => one.from - other.from);
  };
  return (floating) => {
    const year = new Date(floating).getUTCFullYear();
    const known = years.get(year) ?? inYear(year);
    years.set(year, known);
    const offset = known.findLast(({ from }) => from <= floating)?.offset ?? changes[0]?.offset ?? 0;
    return floating - offset;
  };
}
