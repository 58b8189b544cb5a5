import { max } from 'date-fns';
import { RRule, type Weekday } from 'rrule';
import { dayNamedBy, floatingDay, localDay, startOfLocalDay } from '@/core/dates/floatingTime';
import { isPlaceOf, WEEKDAYS, weekdayOfMonth } from '@/core/dates/moveRule';
import { getTextFrequencyFromRRuleValue } from '@/core/dates/repeatTexts';
import { until } from './followStart';

export type RepeatUnit = 'days' | 'weeks' | 'months' | 'years';

export interface RepeatPickerValues {
  /** Without one nothing repeats. */
  frequency: RepeatUnit | undefined;
  interval: string;
  /** Monday is 0. */
  byweekday: number[];
  /** Nobody chooses it, but of every other week it says which days belong together. */
  firstOfWeek?: string | undefined;
  /** On the start's day of the month, or on its weekday: the second Tuesday. */
  bymonthday: 'day' | 'weekday' | undefined;
  /** How the rule names that weekday: the last Friday may also be the fourth, or one between some dates. */
  placeInMonth?: string | undefined;
  ends: boolean;
  endingOnType: 'on' | 'after';
  /** A day, or how many times. */
  endingOnValue: Date | string | undefined;
}

const END_OF_TIME = new Date(Date.UTC(2200, 0));

const FREQUENCIES: Record<RepeatUnit, string> = {
  days: 'DAILY',
  weeks: 'WEEKLY',
  months: 'MONTHLY',
  years: 'YEARLY',
};

function monthOptionOf(rule: string, start: Date): Pick<RepeatPickerValues, 'bymonthday' | 'placeInMonth'> {
  const [, place = ''] = /BYDAY=([^;]+(?:;BYMONTHDAY=[^;]+)?)/.exec(rule) ?? [];
  if (place.includes(';') || isPlaceOf(localDay(start), place))
    return { bymonthday: 'weekday', placeInMonth: place };
  const [, day] = /BYMONTHDAY=(\d+)/.exec(rule) ?? [];
  return { bymonthday: Number(day) === start.getDate() ? 'day' : undefined };
}

/** The days of a series that has begun before the one that somebody has opened. */
export interface RunningSeries {
  firstDay: Date;
  openedDay: Date;
}

/** How often it takes place from the opened day on, at most so many times. */
function daysAhead(rule: string, { firstDay, openedDay }: RunningSeries, most = Infinity): Date[] {
  const [dtstart, from] = [firstDay, openedDay].map((day) => floatingDay(localDay(day))) as [Date, Date];
  const days = new RRule({ ...RRule.parseString(rule), dtstart });
  return days.between(from, END_OF_TIME, true, (_, index) => index < most);
}

export function readRepeat(
  rule: string | undefined,
  start: Date,
  running?: RunningSeries,
): RepeatPickerValues {
  const { freq, interval, count, until, byweekday } = rule ? RRule.fromString(rule).origOptions : {};
  const weekdays = [byweekday ?? []].flat() as Weekday[];
  return {
    frequency: freq === undefined ? undefined : (getTextFrequencyFromRRuleValue(freq) as RepeatUnit),
    interval: String(interval ?? 1),
    byweekday: weekdays.filter(({ n }) => !n).map(({ weekday }) => weekday),
    firstOfWeek: /WKST=(\w+)/.exec(rule ?? '')?.[1],
    ...monthOptionOf(rule ?? '', start),
    ends: Boolean(count || until),
    endingOnType: count ? 'after' : 'on',
    endingOnValue: count
      ? String((running && rule && daysAhead(rule, running).length) || count)
      : until
        ? startOfLocalDay(dayNamedBy(until.toISOString()))
        : undefined,
  };
}

/** Today, but nothing is over before it starts. */
export const firstLastDay = (start: Date): Date => max([new Date(), start]);

/** A rule counts from the first day of its series: of one that has begun the last day is written instead. */
function endOf(
  { ends, endingOnType, endingOnValue }: RepeatPickerValues,
  start: Date,
  rule: string,
  running?: RunningSeries,
): string[] {
  if (!ends) return [];
  if (endingOnType === 'after') {
    const count = Number(endingOnValue) || 1;
    const last = running && daysAhead(rule, running, count).at(-1);
    return [last ? until(startOfLocalDay(dayNamedBy(last.toISOString()))) : `COUNT=${count}`];
  }
  return [until(endingOnValue instanceof Date ? endingOnValue : firstLastDay(start))];
}

function daysOf(
  { frequency, byweekday, firstOfWeek, bymonthday, placeInMonth }: RepeatPickerValues,
  start: Date,
): string[] {
  if (frequency === 'weeks' && byweekday.length > 0) {
    const days = `BYDAY=${byweekday.map((day) => WEEKDAYS[day]).join(',')}`;
    return firstOfWeek ? [days, `WKST=${firstOfWeek}`] : [days];
  }
  if (frequency !== 'months') return [];
  if (bymonthday !== 'weekday') return [`BYMONTHDAY=${start.getDate()}`];
  return [`BYDAY=${placeInMonth ?? weekdayOfMonth(localDay(start))}`];
}

/** The rule for what was chosen; nothing for what doesn't repeat. */
export function writeRepeat(
  values: RepeatPickerValues,
  start: Date,
  running?: RunningSeries,
): string | undefined {
  const { frequency, interval } = values;
  if (!frequency) return undefined;
  const parts = [`FREQ=${FREQUENCIES[frequency]}`, `INTERVAL=${Number(interval) || 1}`];
  const rule = [...parts, ...daysOf(values, start)].join(';');
  return `RRULE:${[rule, ...endOf(values, start, rule, running)].join(';')}`;
}
