// The format in which calendar services hand out calendars: RFC 5545, as they write it.
import { fromFloating, isTimeZone } from '../../dates/dates.ts';
import { Recurrence, readRule } from '../../dates/recurrence.ts';

export interface Property {
  params: Readonly<Record<string, string | undefined>>;
  value: string;
}

/** A calendar, an event, a time zone: whatever stands between BEGIN and END. */
export class Component {
  readonly kind: string;
  readonly parts: Component[] = [];
  readonly #properties = new Map<string, Property[]>();

  constructor(kind: string) {
    this.kind = kind;
  }

  add(name: string, property: Property): void {
    const known = this.#properties.get(name);
    if (known) known.push(property);
    else this.#properties.set(name, [property]);
  }

  all = (name: string): readonly Property[] => this.#properties.get(name) ?? [];
  first = (name: string): Property | undefined => this.#properties.get(name)?.[0];

  text(name: string): string {
    const value = this.first(name)?.value ?? '';
    return value.replace(/\\([\\;,nN])/g, (_, sign) => (/n/i.test(sign) ? '\n' : sign)).trim();
  }
}

const LINE = /^([\w-]+)((?:;[\w-]+=(?:"[^"]*"|[^";:,]*)(?:,(?:"[^"]*"|[^";:,]*))*)*):(.*)$/;
const PARAM = /;([\w-]+)=("[^"]*"|[^";:]*)/g;

function readParams(text: string): Property['params'] {
  const params: Record<string, string> = {};
  for (const [, name = '', value = ''] of text.matchAll(PARAM))
    params[name.toUpperCase()] = value.replaceAll('"', '');
  return params;
}

/** Gives nothing for what is no calendar, such as the page of a calendar service. */
export function readICalendar(text: string): Component | undefined {
  const root = new Component('');
  const open = [root];
  const lines = text.replace(/\r?\n[ \t]/g, '').split(/\r?\n/);
  for (const line of lines) {
    const [, name = '', params = '', value = ''] = LINE.exec(line) ?? [];
    const within = open.at(-1) ?? root;
    if (/^begin$/i.test(name)) {
      const part = new Component(value.trim().toUpperCase());
      within.parts.push(part);
      open.push(part);
    } else if (/^end$/i.test(name)) {
      if (open.length > 1) open.pop();
    } else if (name) within.add(name.toUpperCase(), { params: params ? readParams(params) : {}, value });
  }
  return root.parts.find(({ kind }) => kind === 'VCALENDAR');
}

export interface Time {
  /** As it stands on the wall, written as if it were UTC. */
  floating: number;
  at: number;
  isDay: boolean;
}

const TIME = /^(\d{4})(\d\d)(\d\d)(?:T(\d\d)(\d\d)(\d\d)?(Z?))?$/;
const SECOND = 1000;
const MINUTE = 60 * SECOND;
const DAY = 24 * 60 * MINUTE;

/** Reads the times of a calendar, each on the clock of its own zone; without one, on its reader's. */
export class Clocks {
  readonly #own: string;
  readonly #zones = new Map<string, (floating: number) => number>();
  readonly #described: ReadonlyMap<string, Component>;

  constructor(calendar: Component, timeZone: string) {
    const named = calendar.text('X-WR-TIMEZONE');
    this.#own = isTimeZone(named) ? named : timeZone;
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
    return { floating, at, isDay: hour === undefined };
  }

  #clockOf(name = ''): (floating: number) => number {
    let clock = this.#zones.get(name);
    if (!clock) {
      const described = this.#described.get(name);
      const known = name && isTimeZone(name) ? name : this.#own;
      clock = known !== name && described ? clockOf(described) : (floating) => fromFloating(floating, known);
      this.#zones.set(name, clock);
    }
    return clock;
  }
}

function readOffset(text: string): number {
  const [, sign, hours, minutes] = /^([+-])(\d\d)(\d\d)/.exec(text) ?? [];
  return (sign === '-' ? -1 : 1) * (Number(hours ?? 0) * 60 + Number(minutes ?? 0)) * MINUTE;
}

/** Zones of no general name, such as those of Microsoft, say themselves when their clocks change. */
function clockOf(zone: Component): (floating: number) => number {
  const changes = zone.parts.flatMap((part) => {
    const [, year = '', rest = ''] = /^(\d{4})(\d{4}T\d{6})/.exec(part.text('DTSTART')) ?? [];
    // The rules are yearly and may begin in 1601.
    const [, month, day, hour, minute] = /^(\d\d)(\d\d)T(\d\d)(\d\d)/.exec(rest) ?? [];
    const start = `${Math.max(Number(year), 1970)}-${month}-${day}T${hour}:${minute}:00Z`;
    if (Number.isNaN(Date.parse(start))) return [];
    const series = { originalOccurringOn: start, originalStartDate: null, exdates: [] };
    const offset = readOffset(part.text('TZOFFSETTO'));
    return { offset, onsets: new Recurrence({ ...series, rrule: ruleOf(part) ?? null }, 'UTC') };
  });
  const years = new Map<number, { from: number; offset: number }[]>();
  const inYear = (year: number) => {
    const [begin, end] = [Date.UTC(year), Date.UTC(year + 1) - 1];
    return changes
      .flatMap(({ offset, onsets }) =>
        [onsets.latest(begin) ?? [], onsets.between(begin, end)]
          .flat()
          .map(({ floating }) => ({ from: floating, offset })),
      )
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

/** How something repeats; nothing when it doesn't, or in a way that isn't known here. */
export function ruleOf(component: Component): string | undefined {
  const rule = component.first('RRULE')?.value;
  try {
    return rule && readRule(rule.trim());
  } catch {
    return undefined;
  }
}

const DURATION = /^\+?P(?:(\d+)W)?(?:(\d+)D)?(?:T(?:(\d+)H)?(?:(\d+)M)?(?:(\d+)S)?)?$/;

export function readDuration(text: string): number {
  const [, weeks, days, hours, minutes, seconds] = (DURATION.exec(text) ?? []).map((part) =>
    Number(part ?? 0),
  );
  const wholeDays = 7 * (weeks ?? 0) + (days ?? 0);
  return wholeDays * DAY + (60 * (hours ?? 0) + (minutes ?? 0)) * MINUTE + (seconds ?? 0) * SECOND;
}
