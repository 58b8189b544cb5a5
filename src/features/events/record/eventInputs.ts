import { addDays, differenceInCalendarDays, set } from 'date-fns';
import { mergeDateAndTime } from '@/core/dates/clockTimes';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { occurrenceDatesForTimeRange } from '@/core/dates/occurrenceFields';
import { translateReadableValuesToMinutesBefore } from '@/core/reminders/reminderMinutes';
import { wallMinutes } from '@/features/calendar/items/wallMinutes';
import {
  type DailyPlanItemInput,
  type NotifyType,
  Recurring,
  type UserFamilyDutyInput,
} from '@/graphql/operations.generated';
import type { EventFormValues, EventTimes, ReminderValues } from './eventFormValues';
import type { SeriesRecord } from './eventRecord';

/** An event as it was filled in. */
export interface EventToSave {
  name: string;
  emoji: string | null;
  location: string | null;
  description: string;
  background: string | null;
  /** Empty without a date. */
  occurringOn: string;
  endingOn?: string | undefined;
  /** Null takes whole days away, nothing keeps them. */
  startDate?: string | null | undefined;
  endDate?: string | null | undefined;
  userIds: string[];
  externalAttendees: string[];
  minutesBefore: number[];
  notifyType: NotifyType;
  createdFromDiscussionId: string | undefined;
  listId: string | null;
  /** Without a rule it happens once. */
  rrule: string | undefined;
}

/** The rule as the server keeps it. */
export const withoutPrefix = (rrule: string | undefined) => rrule?.replace('RRULE:', '');

export const toMinutesBefore = ({ notify, notifyAmount, notifyType }: ReminderValues): number[] =>
  notify ? [Math.round(translateReadableValuesToMinutesBefore(notifyAmount, notifyType))] : [];

/** A time of the first occurrence, moved by the clock on the wall as that of another one was. */
function movedAlong(first: Date, before: Date | undefined, after: Date | undefined): Date {
  if (!before || !after) return first;
  const minutes = first.getMinutes() + wallMinutes(after) - wallMinutes(before);
  return set(addDays(first, differenceInCalendarDays(after, before)), { minutes });
}

/** The first occurrence of a series, moved as one of its occurrences was. */
function firstOccurrence(series: SeriesRecord, before: EventTimes, after: EventTimes): EventTimes {
  const { originalOccurringOn, originalEndingOn, originalStartDate, originalEndDate } = series;
  if (originalStartDate && originalEndDate) {
    const first = startOfLocalDay(originalStartDate);
    const last = new Date(startOfLocalDay(originalEndDate).getTime() - 1000);
    if (after.allDay || !after.start || !after.end) return { ...after, start: first, end: last };
    const lastDay = addDays(last, differenceInCalendarDays(after.end, before.end ?? after.end));
    return {
      ...after,
      start: mergeDateAndTime(first, after.start),
      end: mergeDateAndTime(lastDay, after.end),
    };
  }
  const start = new Date(originalOccurringOn ?? Number.NaN);
  const end = new Date(originalEndingOn ?? start);
  return {
    ...after,
    start: movedAlong(start, before.start, after.start),
    end: movedAlong(end, before.end, after.end),
  };
}

interface SeriesChange {
  series: SeriesRecord;
  /** The form's times as they were loaded. */
  loaded: EventTimes;
}

/** With `keepDays` a series goes on from its first day, and only the change of the clock times reaches it. */
export function translateFormValuesToEvent(values: EventFormValues, keepDays?: SeriesChange): EventToSave {
  const times = keepDays ? firstOccurrence(keepDays.series, keepDays.loaded, values.when) : values.when;
  return {
    name: values.name,
    emoji: values.emoji,
    location: values.location,
    description: values.description,
    background: values.background,
    ...occurrenceDatesForTimeRange(times, { occurringOn: times.start, endingOn: times.end }),
    userIds: values.userIds,
    externalAttendees: values.externalAttendees,
    minutesBefore: toMinutesBefore(values),
    notifyType: values.notifyType,
    createdFromDiscussionId: values.createdFromDiscussionId,
    listId: values.listId,
    rrule: withoutPrefix(times.rrule),
  };
}

const commonInput = (event: EventToSave) => ({
  name: event.name,
  emoji: event.emoji,
  location: event.location,
  description: event.description,
  background: event.background,
  userIds: event.userIds,
  externalAttendees: event.externalAttendees,
  minutesBefore: event.minutesBefore,
  notifyType: event.notifyType,
  createdFromDiscussionId: event.createdFromDiscussionId,
  listId: event.listId,
});

export const translateEventFormOuputToDailyPlanItemInput = (event: EventToSave): DailyPlanItemInput => ({
  ...commonInput(event),
  occurringOn: event.occurringOn || null,
  endingOn: event.endingOn,
  startDate: event.startDate,
  endDate: event.endDate,
});

export function translateEventFormValuesToUserFamilyDutyInput(event: EventToSave): UserFamilyDutyInput {
  return {
    ...commonInput(event),
    originalOccurringOn: event.occurringOn,
    originalEndingOn: event.endingOn,
    originalStartDate: event.startDate,
    originalEndDate: event.endDate,
    recurring: Recurring.rrule,
    rrule: event.rrule,
  };
}
