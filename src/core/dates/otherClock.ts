import type { RRuleSet } from 'rrule';
import { getNextOccurrencesWithStartDate } from '@/core/state/occurrenceCache';
import { addMinutes, MINUTE, zoneOffset } from './floatingTime';
import { minutesAhead } from './minutesAhead';
import { fromTimezoneToUtc } from './timeZones';

const OTHER_CLOCK = /;TZID=([^:;]+):(\d{4})(\d\d)(\d\d)T(\d\d)(\d\d)(\d\d)/;
/** Two clocks are never nearer or farther than usual by more minutes. */
const MOST = 180;

/**
 * The days of a series between two floating times. What was made abroad keeps to the clock there, which its rule names
 * together with its start on that clock: "TZID=America/New_York:20270226T183000". While only one of the two has changed
 * its clocks, it takes place earlier or later than the rule alone says.
 */
export function daysHere(
  kind: 'event' | 'task',
  rule: RRuleSet,
  occurringOn: string | null | undefined,
  rruleText: string,
): (from: Date, to: Date) => readonly Date[] {
  const between = (from: Date, to: Date) => getNextOccurrencesWithStartDate(kind, rule, from, to);
  const [, zone, ...start] = OTHER_CLOCK.exec(rruleText) ?? [];
  if (!zone || !occurringOn || Number.isNaN(minutesAhead(zone, new Date()))) return between;
  const [year = 0, month = 0, ...time] = start.map(Number);
  const there = Date.UTC(year, month - 1, ...time);
  const apart = (Date.parse(occurringOn) - there) / MINUTE - zoneOffset(occurringOn);
  const move = (day: Date) => {
    const moment = fromTimezoneToUtc(addMinutes(day, -apart), zone);
    return addMinutes(moment, -zoneOffset(moment));
  };
  return (from, to) =>
    between(addMinutes(from, -MOST), addMinutes(to, MOST))
      .map(move)
      .filter((day) => day >= from && day <= to);
}
