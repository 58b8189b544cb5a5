// Apps follow a repeating to-do on the clock of their reader, which may be another one than that of its maker.
import type { Context } from '../../context.ts';
import { recurrenceOf } from '../../dates/recurrence.ts';
import { seriesOn } from '../../dates/ruleDays.ts';
import type { Item, Schedule } from '../../records.ts';

/** A series as the viewer's apps are to follow it. */
export const seenFrom = ({ viewer, now }: Context, schedule: Schedule): Schedule =>
  seriesOn(schedule, viewer.timeZone, now());

/** How a series itself names the occurrence that an app means. */
export function ownStart(context: Context, schedule: Schedule, named: string): string {
  const seen = seenFrom(context, schedule);
  const start = recurrenceOf(seen, context.viewer.timeZone).exclusion(named);
  const [there, here] = [seen, schedule].map((series) => Date.parse(series.originalOccurringOn ?? ''));
  return seen === schedule ? start : new Date(Date.parse(start) - there! + here!).toISOString();
}

/** The true moment of an occurrence that stands on its own. */
export const momentOf = (schedule: Schedule, start: string): number =>
  recurrenceOf(schedule, schedule.timeZone).momentOf(start);

/** How the viewer's apps name an occurrence that stands on its own. */
export function shownStart(context: Context, { scheduleId, startDate, occurringOn }: Item): string | null {
  const schedule = context.store.table('schedules').get(scheduleId);
  if (!schedule || startDate || !occurringOn) return occurringOn;
  const seen = seenFrom(context, schedule);
  if (seen === schedule) return occurringOn;
  return recurrenceOf(seen, context.viewer.timeZone).startAt(momentOf(schedule, occurringOn));
}
