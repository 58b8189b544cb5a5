import { addDays, differenceInCalendarDays, set } from 'date-fns';
import { mergeDateAndTime } from '@/core/dates/clockTimes';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { occurrenceDatesForTimeRange } from '@/core/dates/occurrenceFields';
import { translateReadableValuesToMinutesBefore } from '@/core/reminders/reminderMinutes';
import { wallMinutes } from '@/features/calendar/items/wallMinutes';
import { type DailyPlanItemInput, Recurring, type UserFamilyDutyInput } from '@/graphql/operations.generated';
import type { EventFormValues, EventTimes, ReminderValues } from './eventFormValues';
import type { SeriesRecord } from './eventRecord';

/** An event as it was filled in. */
export interface EventToSave extends Omit<EventFormValues, 'when' | 'notify' | 'notifyAmount'> {
  minutesBefore: number[];
  /** Empty without a date. */
  occurringOn: string;
  endingOn?: string | undefined;
  /** Null takes whole days away, nothing keeps them. */
  startDate?: string | null | undefined;
  endDate?: string | null | undefined;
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
  // One by one: fields that to-dos have too leave values in the form that the server doesn't know of events.
  return {
    name: values.name,
    emoji: values.emoji,
    location: values.location,
    description: values.description,
    background: values.background,
    userIds: values.userIds,
    externalAttendees: values.externalAttendees,
    notifyType: values.notifyType,
    createdFromDiscussionId: values.createdFromDiscussionId,
    listId: values.listId,
    ...occurrenceDatesForTimeRange(times, { occurringOn: times.start, endingOn: times.end }),
    minutesBefore: toMinutesBefore(values),
    rrule: withoutPrefix(times.rrule),
  };
}

export function translateEventFormOuputToDailyPlanItemInput(event: EventToSave): DailyPlanItemInput {
  const { rrule, ...input } = event;
  return { ...input, occurringOn: event.occurringOn || null };
}

export function translateEventFormValuesToUserFamilyDutyInput(event: EventToSave): UserFamilyDutyInput {
  const { occurringOn, endingOn, startDate, endDate, ...input } = event;
  return {
    ...input,
    originalOccurringOn: occurringOn,
    originalEndingOn: endingOn,
    originalStartDate: startDate,
    originalEndDate: endDate,
    recurring: Recurring.rrule,
  };
}
