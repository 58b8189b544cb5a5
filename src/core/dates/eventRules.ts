import { AttendeeStatusEnum, Source } from '@/graphql/operations.generated';
import type { CalendarTimeRange, TranslatedCalendarEvent } from './eventRecords';
import { endOfPoint } from './intervals';

type Excluded = Record<string, unknown> | null;

export function getCalendarEventDataVariantFromType(
  type?: string | null,
  occurringOn?: string | null,
  startDate?: string | null,
): 'unscheduled-event' | 'event' | 'event-schedule' {
  if (!occurringOn && !startDate) return 'unscheduled-event';
  return type === 'event' ? 'event' : 'event-schedule';
}

/** Hides an event only when all its people are hidden. */
export function eventsByUserIds<T extends Pick<TranslatedCalendarEvent, 'collaborators'>>(
  events: readonly T[],
  excluded?: readonly string[] | null,
): readonly T[] {
  if (!excluded?.length) return events;
  return events.filter(
    ({ collaborators }) => !collaborators?.length || collaborators.some(({ id }) => !excluded.includes(id)),
  );
}

export function eventsByFolderIds<T extends Pick<TranslatedCalendarEvent, 'createdFrom'>>(
  events: readonly T[],
  excluded?: Excluded,
): readonly T[] {
  if (!excluded || Object.keys(excluded).length === 0) return events;
  return events.filter(({ createdFrom }) => excluded[createdFrom?.externalChatId ?? ''] === undefined);
}

/** Shows the family's own events and those of calendars for which nothing is excluded. */
export function eventsByExternalCalendars<T extends Pick<TranslatedCalendarEvent, 'source'>>(
  events: readonly T[],
  excluded?: Partial<Record<Source, readonly string[]>> | null,
): readonly T[] {
  if (!excluded) return events;
  return events.filter(
    ({ source }) => source === Source.internal || (source && excluded[source]?.length === 0),
  );
}

/** What every events query of the calendar asks for; people are filtered on the device. */
export const getUserIdsAndGoogleVariablesForEventsQuery = () => ({
  excludedUserIds: [] as string[],
  query: 'source:internal,google,apple,live_connect,exchange,office365,teamsnap',
  userIds: [] as string[],
});

const EPOCH = new Date(0);

/** The interval in which an event is drawn. */
export function getEventStartAndEndTime({ timeRange }: { timeRange?: Omit<CalendarTimeRange, 'allDay'> }): {
  start: Date;
  end: Date;
} {
  if (!timeRange) return { start: EPOCH, end: EPOCH };
  const start = timeRange.currentOffsetStart ?? timeRange.start;
  const end = timeRange.currentOffsetEnd ?? timeRange.end;
  return { start, end: end && end.getTime() !== start.getTime() ? end : endOfPoint(start, 30) };
}

const ATTENDEE_COLORS = {
  [AttendeeStatusEnum.accepted]: 'success',
  [AttendeeStatusEnum.declined]: 'destructive',
  [AttendeeStatusEnum.tentative]: 'yellow',
  [AttendeeStatusEnum.waiting]: 'grey',
  [AttendeeStatusEnum.needs_action]: 'grey',
} as const;

export const getAttendeeStatusColor = (status?: string | null) =>
  ATTENDEE_COLORS[status?.toLowerCase() as AttendeeStatusEnum] ?? 'artichoke';
