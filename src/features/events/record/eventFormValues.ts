import { addMinutes } from 'date-fns';
import { getClosestHalfHour } from '@/core/dates/clockTimes';
import { isScheduledEvent } from '@/core/dates/eventRecords';
import { localDay, startOfLocalDay } from '@/core/dates/floatingTime';
import { translateMinutesBeforeToReadableValues } from '@/core/reminders/reminderMinutes';
import { NotifyType } from '@/graphql/operations.generated';
import { type EventRecord, NEW_EVENT_ID } from './eventRecord';

/** When something happens and how it repeats, as the forms keep it and the repeat picker gives it back. */
export interface OccurrenceValue {
  /** It doesn't repeat. */
  onceOn: boolean;
  /** Only the days count, those of the device. */
  occurringOn?: string | undefined;
  endingOn?: string | undefined;
  /** With or without "RRULE:". */
  rruleString?: string | undefined;
}

export interface TimeRangeValue {
  /** Only the times of day count. */
  start?: Date | undefined;
  end?: Date | undefined;
  allDay: boolean;
}

export interface ReminderValues {
  notify: boolean;
  notifyAmount: string;
  notifyType: NotifyType;
}

export interface EventFormValues extends ReminderValues {
  name: string;
  emoji: string | null;
  location: string | null;
  description: string;
  timeRange: TimeRangeValue;
  occurrence: OccurrenceValue;
  userIds: string[];
  /** The addresses of people outside the family. */
  externalAttendees: string[];
  createdFromDiscussionId: string | undefined;
  listId: string | undefined;
  /** Without one the event has its folder's colour. */
  background: string | null;
}

export function toReminderValues({
  minutesBefore,
  notifyType,
}: Pick<EventRecord, 'minutesBefore' | 'notifyType'>): ReminderValues {
  const unit = notifyType ?? NotifyType.minutes;
  return {
    notify: Boolean(minutesBefore?.length),
    notifyAmount: translateMinutesBeforeToReadableValues(minutesBefore?.[0], unit),
    notifyType: unit,
  };
}

interface NewEvent {
  selectedDay: Date;
  /** Begin with the next half hour. */
  isTodayonly?: boolean;
  allDayEvent?: boolean | undefined;
  createdFrom?: EventRecord['createdFrom'];
  listId?: string | undefined;
}

export function eventFormDefaultValues({
  selectedDay,
  isTodayonly = false,
  allDayEvent = false,
  createdFrom,
  listId,
}: NewEvent): EventRecord {
  const start = isTodayonly ? getClosestHalfHour(selectedDay) : selectedDay;
  const end = addMinutes(start, 30);
  const nextDay = new Date(start.getFullYear(), start.getMonth(), start.getDate() + 1);
  return {
    id: NEW_EVENT_ID,
    name: '',
    description: '',
    occurringOn: start.toISOString(),
    endingOn: end.toISOString(),
    startDate: allDayEvent ? localDay(start) : null,
    endDate: allDayEvent ? localDay(nextDay) : null,
    minutesBefore: [allDayEvent ? 420 : 10],
    notifyType: allDayEvent ? NotifyType.hours : NotifyType.minutes,
    source: 'internal',
    createdFrom,
    listId,
  };
}

function timeRangeOf({ occurringOn, endingOn, startDate, endDate }: EventRecord): TimeRangeValue {
  if (startDate && endDate) {
    const end = new Date(startOfLocalDay(endDate).getTime() - 1000);
    return { start: startOfLocalDay(startDate), end, allDay: true };
  }
  if (!isScheduledEvent(occurringOn)) return { allDay: false };
  return { start: new Date(occurringOn), end: new Date(endingOn ?? occurringOn), allDay: false };
}

interface FormInputs {
  /** For an event without a folder of its own. */
  folderId?: string | undefined;
  /** Instead of the event's own people. */
  userIds?: string[];
}

export function translateEventToFormValues(
  event: EventRecord,
  { folderId, userIds }: FormInputs = {},
): EventFormValues {
  const timeRange = timeRangeOf(event);
  const rule = event.userFamilyDuty?.rrule;
  return {
    name: event.name ?? '',
    emoji: event.emoji ?? null,
    location: event.location ?? null,
    description: event.description ?? '',
    timeRange,
    occurrence: {
      onceOn: !rule,
      occurringOn: timeRange.start?.toISOString(),
      endingOn: timeRange.end?.toISOString(),
      rruleString: rule ?? undefined,
    },
    userIds: userIds ?? (event.collaborators ?? []).map(({ id }) => id),
    externalAttendees: (event.externalAttendees ?? []).flatMap(({ email }) => email ?? []),
    ...toReminderValues(event),
    createdFromDiscussionId: event.createdFrom?.id ?? folderId,
    listId: event.listId ?? undefined,
    background: event.background ?? null,
  };
}
