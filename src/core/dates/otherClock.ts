import { getNextOccurrencesWithStartDate } from '@/core/state/occurrenceCache';
import { addMinutes, localDay, MINUTE, utcToTimeZoneOffset, zoneOffset } from './floatingTime';
import { minutesAhead } from './minutesAhead';
import { moveRule } from './moveRule';
import { getRRuleForEvent } from './seriesRule';
import { fromTimezoneToUtc, fromUtcToTimezone } from './timeZones';

const OTHER_CLOCK = /;TZID=([^:;]+):(\d{4})(\d\d)(\d\d)T(\d\d)(\d\d)(\d\d):([^;]+)/;
/** Around a change of the clocks, a time here may be an earlier or later one there than it seems. */
const MARGIN = 180;

/** The days of a series, as floating times. */
interface Days {
  between: (from: Date, to: Date) => readonly Date[];
  /** The first from a time on. */
  next: (from: Date) => Date | null;
}

/**
 * What was made abroad keeps to the clock there, which its rule names together with the start and the rule on that clock:
 * "TZID=America/New_York:20270312T183000:FREQ=MONTHLY&BYDAY=+2FR". What follows the second Friday isn't always the second
 * Saturday, so that its days are worked out there.
 */
export function daysHere(
  kind: 'event' | 'task',
  occurringOn: string | null | undefined,
  rruleText: string,
  exdates: readonly string[] | null | undefined,
  startDate: string | null | undefined,
): Days {
  const [, zone, ...found] = OTHER_CLOCK.exec(rruleText) ?? [];
  if (!zone || !occurringOn || Number.isNaN(minutesAhead(zone, new Date()))) {
    const rule = getRRuleForEvent(occurringOn ?? '', rruleText, exdates, startDate);
    return {
      between: (from, to) => getNextOccurrencesWithStartDate(kind, rule, from, to),
      next: (from) => rule.after(from, true),
    };
  }
  const ownRule = found.pop()?.replaceAll('&', ';') ?? '';
  const [year = 0, month = 0, ...time] = found.map(Number);
  const first = fromTimezoneToUtc(new Date(Date.UTC(year, month - 1, ...time)), zone);
  // Apps are given all moments as if this season had always been.
  const shift = (first.getTime() - Date.parse(occurringOn)) / MINUTE;
  const excluded = exdates?.map((exdate) => addMinutes(new Date(exdate), shift).toISOString());
  const offsetThere = (moment: Date | string | number) => -minutesAhead(zone, new Date(moment));
  const rule = getRRuleForEvent(first.toISOString(), ownRule, excluded, null, offsetThere);

  const toThere = (day: Date) => fromUtcToTimezone(utcToTimeZoneOffset(day, 0), zone);
  const toHere = (day: Date) => {
    const moment = fromTimezoneToUtc(day, zone);
    return addMinutes(moment, -zoneOffset(moment));
  };
  return {
    between: (from, to) => {
      const [start, end] = [addMinutes(toThere(from), -MARGIN), addMinutes(toThere(to), MARGIN)];
      const days = getNextOccurrencesWithStartDate(kind, rule, start, end).map(toHere);
      return days.filter((day) => day >= from && day <= to);
    },
    next: (from) => {
      let day = rule.after(addMinutes(toThere(from), -MARGIN), true);
      while (day && toHere(day) < from) day = rule.after(day);
      return day && toHere(day);
    },
  };
}

/** How a rule reads here on one of its days: what repeats on second Fridays abroad may fall on a third Saturday. */
export function ruleOnDay(rruleText: string, moment: Date): string {
  const [, zone, ...found] = OTHER_CLOCK.exec(rruleText) ?? [];
  if (!zone || Number.isNaN(minutesAhead(zone, moment))) return rruleText;
  const day = fromUtcToTimezone(moment, zone).toISOString().slice(0, 10);
  return moveRule(found.at(-1)?.replaceAll('&', ';') ?? '', day, localDay(moment));
}
