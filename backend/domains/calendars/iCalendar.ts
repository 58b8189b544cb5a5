// The format in which calendar services hand out calendars: RFC 5545, as they write it.
import { DAY, MINUTE, SECOND } from '../../dates/dates.ts';
import { readRule } from '../../dates/recurrence.ts';
import type { Spend } from './allowance.ts';

/** A slip of the pen, such as a duration of a billion days, is no reason to refuse a calendar. */
const LONGEST = 3660 * DAY;
/** Twenty for each event that a calendar may bring. */
const MOST_LINES = 1_000_000;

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
    const others = this.#properties.get(name);
    if (others) others.push(property);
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
    params[name.toUpperCase()] = value.replaceAll('"', '').trim();
  return params;
}

/** They lie in a calendar side by side. */
const ENTRY = /^V(?:EVENT|TODO|JOURNAL|FREEBUSY|TIMEZONE)$/;

/** The text of a file, as the format has it, or as old services write in the character set of Windows. */
export function decodeCalendar(bytes: Buffer): string {
  // A long line may be folded within a letter.
  const whole = Buffer.from(bytes.toString('latin1').replace(/\r?\n[ \t]/g, ''), 'latin1');
  const text = whole.toString();
  const isForeign = text.includes('\uFFFD') && !/[\x80-\uFFFC]/.test(text);
  return isForeign ? new TextDecoder('windows-1252').decode(whole) : text;
}

/** A file may break off on its way, and nothing but its last line tells. */
export const hasEnd = (text: string): boolean => /^end:vcalendar(?![\s\S]*^begin:)/im.test(text.slice(-1000));

/** Several calendars in one file are taken as one. Gives nothing for what is none, such as a calendar service's page. */
export function readICalendar(text: string, spend: Spend): Component | undefined {
  const root = new Component('');
  const open = [root];
  const lastOf = (kind: string) => open.findLastIndex((part) => part.kind === kind);
  const lines = text
    .replace(/^\uFEFF/, '')
    .replace(/\r+\n?/g, '\n')
    .replace(/\n[ \t]/g, '')
    .split('\n', MOST_LINES);
  if (lines.length === MOST_LINES) spend(Infinity);
  for (const line of lines) {
    spend(0);
    const [, name = '', params = '', value = ''] = LINE.exec(line) ?? [];
    if (/^begin$/i.test(name)) {
      const part = new Component(value.trim().toUpperCase());
      // Where an end is missing, what follows is no part of what came before.
      if (ENTRY.test(part.kind)) open.length = Math.max(lastOf('VCALENDAR'), 0) + 1;
      open.at(-1)?.parts.push(part);
      open.push(part);
    } else if (/^end$/i.test(name)) {
      const index = lastOf(value.trim().toUpperCase());
      if (index > 0) open.length = index;
    } else if (name)
      open.at(-1)?.add(name.toUpperCase(), { params: params ? readParams(params) : {}, value });
  }
  const [calendar, ...others] = root.parts.filter(({ kind }) => kind === 'VCALENDAR');
  for (const { parts } of others) for (const part of parts) calendar?.parts.push(part);
  return calendar;
}

/** How something repeats; nothing when it doesn't, or in a way that isn't known here. */
export function ruleOf(component: Component): string | undefined {
  const rule = component.text('RRULE');
  try {
    return rule && readRule(rule);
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
  const length = wholeDays * DAY + (60 * (hours ?? 0) + (minutes ?? 0)) * MINUTE + (seconds ?? 0) * SECOND;
  return length < LONGEST ? length : 0;
}
