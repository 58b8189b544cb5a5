import { set, startOfDay } from 'date-fns';
import { mergeDateAndTime } from '@/core/dates/clockTimes';
import { DAY, dayNamedBy, floatingDay, startOfLocalDay } from '@/core/dates/floatingTime';
import type { EventFragment } from '@/graphql/operations.generated';

/** What a repeating event is made of. */
export type SeriesRecord = NonNullable<EventFragment['userFamilyDuty']>;

export const firstDayOf = ({ originalStartDate, originalOccurringOn }: SeriesRecord): Date =>
  startOfDay(originalStartDate ? startOfLocalDay(originalStartDate) : new Date(originalOccurringOn ?? 0));

/** An event as its form and its details read it. */
export interface EventRecord extends Partial<EventFragment> {
  id: string;
}

/** The id of what exists only as part of its series. */
const INSTANCE_ID = 'none';
export const NEW_EVENT_ID = 'new';

/**
 * An "item" was changed on its own: it stands beside its series, which no longer has that day. An "instance" is one
 * day of a series as the series tells it.
 */
export function eventKindOf({ id, userFamilyDuty }: EventRecord): 'one-off' | 'item' | 'instance' {
  if (!userFamilyDuty) return 'one-off';
  return id === INSTANCE_ID ? 'instance' : 'item';
}

const laterDay = (day: string, days: number): string =>
  new Date(floatingDay(day).getTime() + days * DAY).toISOString().slice(0, 10);

function timesOfInstance(series: SeriesRecord, instanceStart: string) {
  const { originalOccurringOn, originalEndingOn, originalStartDate, originalEndDate } = series;
  if (originalStartDate && originalEndDate) {
    const startDate = dayNamedBy(instanceStart);
    const days = (floatingDay(originalEndDate).getTime() - floatingDay(originalStartDate).getTime()) / DAY;
    return { occurringOn: instanceStart, endingOn: null, startDate, endDate: laterDay(startDate, days) };
  }
  // The series may have been moved to another time of day since this one was opened.
  const start = mergeDateAndTime(new Date(instanceStart), new Date(originalOccurringOn ?? instanceStart));
  const length = Date.parse(originalEndingOn ?? '') - Date.parse(originalOccurringOn ?? '');
  // By the clock on the wall: a night in which it changes is no longer than the others.
  const end = set(start, { minutes: start.getMinutes() + Math.trunc((length || 0) / 60_000) });
  return { occurringOn: start.toISOString(), endingOn: end.toISOString(), startDate: null, endDate: null };
}

type SeriesDay = Omit<EventFragment, 'internalGoogleCalendar'>;

/** One day of a series; its start is the true moment, or names the day of what takes whole days. */
export const instanceOf = (series: SeriesRecord, instanceStart: string): SeriesDay => ({
  id: INSTANCE_ID,
  name: series.name,
  emoji: series.emoji,
  location: series.location,
  description: series.description,
  background: series.background,
  source: series.source,
  minutesBefore: series.minutesBefore,
  notifyType: series.notifyType,
  listId: series.listId,
  createdFrom: series.createdFrom,
  externalUrl: series.externalUrl,
  internalGoogleCalendarId: series.internalGoogleCalendarId,
  collaborators: series.collaboratingUsers,
  users: series.users,
  externalAttendees: series.externalAttendees,
  userFamilyDuty: series,
  ...timesOfInstance(series, instanceStart),
});
