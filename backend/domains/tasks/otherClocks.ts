// Apps follow a repeating to-do on the clock of their reader, which may be another one than that of its maker.
import type { Context } from '../../context.ts';
import { offsetAt, readMoment, startOfDay, toFloating } from '../../dates/dates.ts';
import { type Occurrence, type Recurrence, recurrenceOf } from '../../dates/recurrence.ts';
import { namingItsClock, seriesOn } from '../../dates/ruleDays.ts';
import type { Item, Schedule } from '../../records.ts';

/** A series as the viewer's apps are to follow it. */
export const seenFrom = ({ viewer, now }: Context, schedule: Schedule): Schedule =>
  seriesOn(schedule, viewer.timeZone, now());

/** The rule as it reads there. */
export function shownRule(context: Context, schedule: Schedule): string | null {
  const seen = seenFrom(context, schedule);
  return seen === schedule ? seen.rrule : namingItsClock(seen.rrule, schedule);
}

/** How the viewer's apps name what a series has at a moment: by the offset of its first occurrence, as they see that. */
function startAt({ viewer: { timeZone } }: Context, seen: Schedule, moment: number): string {
  const first = Date.parse(seen.originalOccurringOn ?? '');
  return new Date(toFloating(moment, timeZone) - offsetAt(first, timeZone)).toISOString();
}

interface Seen {
  recurrence: Recurrence;
  /** When a day of the viewer begins on the clock of the recurrence. */
  startOf: (day: string) => number;
  toShown: (occurrence: Occurrence) => Occurrence;
}

/** The days of a series, for the viewer to choose from. */
export function daysSeenFrom(context: Context, schedule: Schedule): Seen {
  const { timeZone } = context.viewer;
  const seen = seenFrom(context, schedule);
  if (seen === schedule)
    return { recurrence: recurrenceOf(schedule, timeZone), startOf: Date.parse, toShown: (one) => one };
  return {
    recurrence: recurrenceOf(schedule, schedule.timeZone),
    startOf: (day) => toFloating(startOfDay(day, timeZone), schedule.timeZone),
    toShown: (one) => ({ ...one, start: startAt(context, seen, one.at) }),
  };
}

/** How a series itself names the occurrence that an app means, by its name there or by its true moment. */
export function ownStart(context: Context, schedule: Schedule, named: string): string {
  const { timeZone } = context.viewer;
  const seen = seenFrom(context, schedule);
  const moment = readMoment(named);
  if (seen === schedule || !moment) return recurrenceOf(schedule, timeZone).exclusion(named);
  const own = recurrenceOf(schedule, schedule.timeZone);
  const meant = [recurrenceOf(seen, timeZone).momentOf(moment), Date.parse(moment)];
  return own.exclusion(new Date(meant.find(own.fallsAt) ?? meant[0]!).toISOString());
}

/** The true moment of an occurrence that stands on its own. */
export const momentOf = (schedule: Schedule, start: string): number =>
  recurrenceOf(schedule, schedule.timeZone).momentOf(start);

/** How the viewer's apps name an occurrence that stands on its own. */
export function shownStart(context: Context, { scheduleId, startDate, occurringOn }: Item): string | null {
  const schedule = context.store.table('schedules').get(scheduleId);
  if (!schedule || startDate || !occurringOn) return occurringOn;
  const seen = seenFrom(context, schedule);
  return seen === schedule ? occurringOn : startAt(context, seen, momentOf(schedule, occurringOn));
}
