// How something repeats: as calendar files tell it, and as the app does.
import { DAY, dayOf, MINUTE, offsetAt, SECOND, toFloating } from '../../dates/dates.ts';
import { Recurrence } from '../../dates/recurrence.ts';
import type { Clocks, Time } from './clocks.ts';
import { type Component, ruleOf } from './iCalendar.ts';

const midnight = (floating: number): number => Math.floor(floating / DAY) * DAY;

/** A series has one occurrence a day at most: here its days stand for them, each as its midnight. */
export interface Repetition {
  start: Time;
  timeZone: string;
  rrule: string;
}

type Clock = Pick<Repetition, 'start' | 'timeZone'>;

const onTheWall = ({ at }: Time, { timeZone }: Clock): number => toFloating(at, timeZone);

/** Midnight of somebody far away, which some calendars write in UTC, or the second before the next. */
function nearestMidnight(moment: number): number {
  const begin = moment % MINUTE === 59 * SECOND ? moment + SECOND - DAY : moment;
  return midnight(begin + DAY / 2);
}

export function dayIn(series: Clock, time: Time): number {
  if (series.start.isDay) return time.isUtc ? nearestMidnight(time.at) : midnight(time.floating);
  return midnight(time.isDay ? time.floating : onTheWall(time, series));
}

/** The last day on which something begins. */
function lastDay(series: Clock, until: Time): number {
  const day = dayIn(series, until);
  const isTooEarly =
    !series.start.isDay &&
    !until.isDay &&
    onTheWall(until, series) % DAY < onTheWall(series.start, series) % DAY;
  return isTooEarly ? day - DAY : day;
}

const endingOn = (day: number) => `UNTIL=${dayOf(day).replaceAll('-', '')}`;

/** An event's own rule, with its end as a day. Nothing when there is none that is known here. */
export function readRepetition(entry: Component, series: Clock, clocks: Clocks): Repetition | undefined {
  const rule = ruleOf(entry);
  if (!rule) return undefined;
  const parts = rule.split(';').flatMap((part) => {
    if (!part.startsWith('UNTIL=')) return part;
    const value = series.start.isUtc ? part.replace(/(T\d+)$/, '$1Z') : part;
    const until = clocks.read({ value: value.slice(6), params: entry.first('DTSTART')?.params ?? {} });
    // The year 9999 is no end, and neither is 1601.
    return until ? endingOn(lastDay(series, until)) : [];
  });
  return { ...series, rrule: parts.join(';') };
}

/** The rule for a part of the days of a series, which begins on one day and ends before another. */
export function ruleBetween(series: Repetition, from: number, to = Infinity): string {
  const { start, timeZone, rrule } = series;
  const [, count] = /COUNT=(\d+)/.exec(rrule) ?? [];
  const first = dayIn(series, start);
  if (from === first && to === Infinity) return rrule;
  if (count) {
    const dates = { originalOccurringOn: new Date(start.at).toISOString(), originalStartDate: null };
    const recurrence = new Recurrence({ ...dates, rrule, timeZone, exdates: [] }, timeZone);
    const before = (day: number) =>
      day === Infinity ? Number(count) : recurrence.between(first, day - 1).length;
    return rrule.replace(/COUNT=\d+/, `COUNT=${before(to) - before(from)}`);
  }
  if (to === Infinity) return rrule;
  const isEnd = (part: string) => part.startsWith('UNTIL=');
  const parts = rrule.split(';');
  const [end] = [...parts.filter(isEnd), endingOn(to - DAY)].sort();
  return [...parts.filter((part) => !isEnd(part)), end].join(';');
}

/** The days that a series leaves out, named as the app names them. */
export function exdatesOf(series: Clock, days: readonly number[]): string[] {
  const { start, timeZone } = series;
  const timeOfDay = onTheWall(start, series) % DAY;
  const startOn = (day: number) => new Date(day + timeOfDay - offsetAt(start.at, timeZone)).toISOString();
  return [...new Set(days)].map((day) => (start.isDay ? `${dayOf(day)}T00:00:00+00:00` : startOn(day)));
}
