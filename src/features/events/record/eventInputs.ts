import {
  addDays,
  addYears,
  differenceInCalendarDays,
  differenceInCalendarYears,
  isSameDay,
  set,
} from 'date-fns';
import { mergeDateAndTime } from '@/core/dates/clockTimes';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import { occurrenceDatesForTimeRange } from '@/core/dates/occurrenceFields';
import { translateReadableValuesToMinutesBefore } from '@/core/reminders/reminderMinutes';
import { wallMinutes } from '@/features/calendar/items/wallMinutes';
import { type DailyPlanItemInput, Recurring, type UserFamilyDutyInput } from '@/graphql/operations.generated';
import type { EventFormValues, EventTimes, ReminderValues } from './eventFormValues';
import type { SeriesRecord } from './eventRecord';
import { isDated } from './eventTimes';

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

interface SeriesChange {
  series: SeriesRecord;
  /** The form's times as they were loaded. */
  loaded: EventTimes;
}

/** A time of the first occurrence, on the day to which it moves as another occurrence did. */
function followDay(
  first: Date,
  before: Date,
  { date: after, rrule }: { date: Date; rrule: string | undefined },
): Date {
  // A birthday stays on its date in leap years too.
  const years = differenceInCalendarYears(before, first);
  const isYearly = rrule?.includes('FREQ=YEARLY') && isSameDay(addYears(first, years), before);
  if (isYearly) return mergeDateAndTime(addYears(after, -years), first);
  return addDays(first, differenceInCalendarDays(after, before));
}

/**
 * The first occurrence of a series, moved as one of its occurrences was. What of that wasn't changed may be the day's own,
 * and says nothing of the series.
 */
function firstOccurrence(series: SeriesRecord, before: EventTimes, after: EventTimes): EventTimes {
  if (!isDated(before) || !isDated(after)) return after;
  const { originalOccurringOn, originalEndingOn, originalStartDate, originalEndDate } = series;
  const isWhole = Boolean(originalStartDate && originalEndDate);
  const lastSecond = () => new Date(startOfLocalDay(originalEndDate ?? '').getTime() - 1000);
  const first = {
    start: isWhole ? startOfLocalDay(originalStartDate ?? '') : new Date(originalOccurringOn ?? Number.NaN),
    end: isWhole ? lastSecond() : new Date(originalEndingOn ?? originalOccurringOn ?? Number.NaN),
  };
  const isTimeTyped =
    after.allDay !== before.allDay ||
    wallMinutes(after.start) !== wallMinutes(before.start) ||
    wallMinutes(after.end) !== wallMinutes(before.end);
  const follow = (end: 'start' | 'end') => {
    const day = followDay(first[end], before[end], { date: after[end], rrule: after.rrule });
    if (!isTimeTyped) return day;
    if (isWhole && !after.allDay) return mergeDateAndTime(day, after[end]);
    // By the clock on the wall.
    return set(day, { minutes: day.getMinutes() + wallMinutes(after[end]) - wallMinutes(before[end]) });
  };
  return {
    ...after,
    start: follow('start'),
    end: follow('end'),
    allDay: isTimeTyped ? after.allDay : isWhole,
  };
}

/** For one event, or for a whole series one of whose occurrences was changed. */
export function translateFormValuesToEvent(values: EventFormValues, change?: SeriesChange): EventToSave {
  const times = change ? firstOccurrence(change.series, change.loaded, values.when) : values.when;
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
