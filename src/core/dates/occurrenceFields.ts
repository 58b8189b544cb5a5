// What the event and task forms send for the times that were chosen.
import { addDays, endOfDay, startOfDay } from 'date-fns';
import { getCalendarEventKeyFromDate } from './calendarKeys';
import { mergeDateAndTime } from './clockTimes';
import { startOfLocalDay, utcToTimeZoneOffset, zoneOffset } from './floatingTime';

type Moment = Date | string | null | undefined;

interface TimeRange {
  start?: Moment;
  end?: Moment;
  allDay?: boolean;
}

interface Occurrence {
  occurringOn?: Moment;
  endingOn?: Moment;
}

interface OccurrenceDates {
  occurringOn: string;
  endingOn?: string;
  startDate?: string | null;
  endDate?: string | null;
}

function read(moment: Moment): Date {
  if (typeof moment === 'string' && moment.length === 10) return startOfLocalDay(moment);
  return moment ? new Date(moment) : new Date();
}

/** The chosen days with the chosen times. */
const getStartAndEndDateTime = (timeRange?: TimeRange, occurrence?: Occurrence) => ({
  startDateTime: mergeDateAndTime(read(occurrence?.occurringOn), read(timeRange?.start)),
  endDateTime: mergeDateAndTime(read(occurrence?.endingOn), read(timeRange?.end)),
});

/** From 00:00 of the first day to the end of the last; the end date is the day after. */
const wholeDays = (first: Date, last: Date) => ({
  occurringOn: startOfDay(first).toISOString(),
  startDate: getCalendarEventKeyFromDate(first),
  endDate: getCalendarEventKeyFromDate(addDays(last, 1)),
});

export function occurrenceDatesForTimeRange(timeRange: TimeRange, occurrence?: Occurrence): OccurrenceDates {
  if (!timeRange.start && !timeRange.end) return { occurringOn: '' };
  const { startDateTime, endDateTime } = getStartAndEndDateTime(timeRange, occurrence);
  if (timeRange.allDay)
    return { ...wholeDays(startDateTime, endDateTime), endingOn: endOfDay(endDateTime).toISOString() };
  return {
    occurringOn: startDateTime.toISOString(),
    endingOn: endDateTime.toISOString(),
    startDate: null,
    endDate: null,
  };
}

export function occurrenceDatesForTime(day: Date | string, time?: Moment): OccurrenceDates {
  const date = read(day);
  if (!time) {
    const end = endOfDay(date);
    end.setMilliseconds(0);
    return { ...wholeDays(date, date), endingOn: end.toISOString() };
  }
  const moment = mergeDateAndTime(date, read(time));
  moment.setSeconds(0);
  return {
    occurringOn: moment.toISOString(),
    endingOn: moment.toISOString(),
    startDate: null,
    endDate: null,
  };
}

/** When a to-do is due, and the offset of its series when it belongs to one. */
export function getSafeDateTimeAndOffsetValue(
  occurringOn?: string | null,
  originalOccurringOn?: string | null,
  startDate?: string | null,
): { dateTime?: Date; offset?: number } {
  if (startDate) return { dateTime: startOfLocalDay(startDate) };
  if (!occurringOn) return {};
  if (!originalOccurringOn) return { dateTime: new Date(occurringOn) };
  const offset = zoneOffset(originalOccurringOn);
  return { dateTime: utcToTimeZoneOffset(new Date(occurringOn), offset), offset };
}
