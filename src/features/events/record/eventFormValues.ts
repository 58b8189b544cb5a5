import { addMinutes } from 'date-fns';
import { getClosestHalfHour } from '@/core/dates/clockTimes';
import { isScheduledEvent } from '@/core/dates/eventRecords';
import { localDay, startOfLocalDay } from '@/core/dates/floatingTime';
import { ruleOnDay } from '@/core/dates/otherClock';
import { translateMinutesBeforeToReadableValues } from '@/core/reminders/reminderMinutes';
import { NotifyType } from '@/graphql/operations.generated';
import { type EventRecord, NEW_EVENT_ID } from './eventRecord';

export interface EventTimes {
  /** Nothing without a date. */
  start?: Date | undefined;
  end?: Date | undefined;
  allDay: boolean;
  /** The times of day are somebody's choice: they come back when the event no longer takes whole days. */
  hasTimes: boolean;
  /** How it repeats, with or without "RRULE:". */
  rrule?: string | undefined;
  /** The end's day is somebody's choice, and didn't just follow a time. */
  isEndDayPicked?: boolean;
  /** The times before the start was turned, for as long as nothing else is: the end follows from them. */
  turned?: { start: Date; end: Date };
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
  /** One field: none of it makes sense without the rest. */
  when: EventTimes;
  userIds: string[];
  /** The addresses of people outside the family. */
  externalAttendees: string[];
  createdFromDiscussionId: string | undefined;
  listId: string | null;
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
  listId?: string | undefined;
}

export function eventFormDefaultValues({
  selectedDay,
  isTodayonly = false,
  allDayEvent = false,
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
    listId,
  };
}

function timesOf({ occurringOn, endingOn, startDate, endDate, userFamilyDuty }: EventRecord): EventTimes {
  const rrule = userFamilyDuty?.rrule ?? undefined;
  if (startDate && endDate) {
    const end = new Date(startOfLocalDay(endDate).getTime() - 1000);
    return { start: startOfLocalDay(startDate), end, allDay: true, hasTimes: false, rrule };
  }
  if (!isScheduledEvent(occurringOn)) return { allDay: false, hasTimes: false, rrule };
  const [start, end] = [new Date(occurringOn), new Date(endingOn ?? occurringOn)];
  return { start, end, allDay: false, hasTimes: true, rrule: rrule && ruleOnDay(rrule, start) };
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
  return {
    name: event.name ?? '',
    emoji: event.emoji ?? null,
    location: event.location ?? null,
    description: event.description ?? '',
    when: timesOf(event),
    userIds: userIds ?? (event.collaborators ?? []).map(({ id }) => id),
    externalAttendees: (event.externalAttendees ?? []).flatMap(({ email }) => email ?? []),
    ...toReminderValues(event),
    createdFromDiscussionId: event.createdFrom?.id ?? folderId,
    listId: event.listId ?? null,
    background: event.background ?? null,
  };
}
