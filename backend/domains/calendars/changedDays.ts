// Days of a series that a calendar file leaves out, or tells of once more because they were changed.
import { dayOf, offsetAt, toFloating } from '../../dates/dates.ts';
import { Recurrence } from '../../dates/recurrence.ts';
import { moveRule } from '../../dates/ruleDays.ts';
import type { EventSeries } from '../../records.ts';
import type { Clocks, Time } from './clocks.ts';
import type { Component } from './iCalendar.ts';

const SECOND = 1000;
const DAY = 24 * 60 * 60 * SECOND;

/** The day of a time on the clock of a series. */
export const startOfDayOf = ({ at, floating, isDay }: Time, timeZone: string): number =>
  Math.floor((isDay ? floating : toFloating(at, timeZone)) / DAY) * DAY;

/** An occurrence that a file tells of once more, changed or called off: that one alone, or all from there on. */
export interface Change {
  which: Time;
  entry: Component;
}

export const lasts = ({ entry }: Pick<Change, 'entry'>) =>
  /^THISANDFUTURE$/i.test(entry.first('RECURRENCE-ID')?.params.RANGE ?? '');

export const isCancelled = (entry: Component) => /^cancelled$/i.test(entry.text('STATUS'));

export function changesByEvent(entries: readonly Component[], clocks: Clocks): Map<string, Change[]> {
  const changes = new Map<string, Change[]>();
  for (const entry of entries) {
    const given = entry.first('RECURRENCE-ID');
    const which = given && clocks.read(given);
    if (!which) continue;
    const uid = entry.text('UID');
    const known = changes.get(uid);
    if (known) known.push({ which, entry });
    else changes.set(uid, [{ which, entry }]);
  }
  for (const list of changes.values()) list.sort((one, other) => one.which.at - other.which.at);
  return changes;
}

/** The occurrences that a series leaves out, named as the app names them. */
export function exdatesOf(leftOut: readonly Time[], start: Time, timeZone: string): string[] {
  const offset = offsetAt(start.at, timeZone);
  const timeOfDay = toFloating(start.at, timeZone) % DAY;
  const exdates = leftOut.map(({ floating, at, isDay }) => {
    if (start.isDay) return `${dayOf(floating)}T00:00:00+00:00`;
    // Some calendars leave out the whole day.
    return new Date((isDay ? floating + timeOfDay : toFloating(at, timeZone)) - offset).toISOString();
  });
  return [...new Set(exdates)];
}

/** The rule of a series up to a change that lasts, */
export function endBefore(rrule: string, { at, floating, isDay }: Time): string {
  const last = isDay ? dayOf(floating - DAY) : new Date(at - SECOND).toISOString().slice(0, 19);
  const until = `${last.replace(/[-:]/g, '')}${isDay ? '' : 'Z'}`;
  return `${rrule.replace(/;?(UNTIL|COUNT)=[^;]*/gi, '')};UNTIL=${until}`;
}

/** and from there on, where its days are others by so many. */
export function goOn(series: EventSeries & { rrule: string }, which: Time, days: number): string {
  const [, count] = /COUNT=(\d+)/i.exec(series.rrule) ?? [];
  const rrule = moveRule(series.rrule, days);
  if (!count) return rrule;
  const until = which.isDay ? which.floating : toFloating(which.at, series.timeZone);
  const before = new Recurrence({ ...series, exdates: [] }, series.timeZone).between(0, until - 1);
  return rrule.replace(/COUNT=\d+/i, `COUNT=${Math.max(1, Number(count) - before.length)}`);
}
