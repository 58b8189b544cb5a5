// What else changes in an event when somebody changes its start, its end or how it repeats.
import {
  addDays,
  addMinutes,
  addSeconds,
  differenceInCalendarDays,
  isAfter,
  isEqual,
  min,
  set,
  startOfDay,
} from 'date-fns';
import { getClosestHalfHour, mergeDateAndTime } from '@/core/dates/clockTimes';
import { followStart } from '../repeat/followStart';
import type { EventTimes } from './eventFormValues';

type DatedTimes = EventTimes & { start: Date; end: Date };

export const isDated = (times: EventTimes): times is DatedTimes =>
  times.start !== undefined && times.end !== undefined;

/** The event is moved as a whole. One of whole days keeps its last day, unless it would end before it starts. */
export function moveStartDay(times: DatedTimes, day: Date): DatedTimes {
  const { start, end, allDay, rrule } = times;
  const days = differenceInCalendarDays(day, start);
  const lastDay = allDay ? (isAfter(startOfDay(day), end) ? day : end) : addDays(end, days);
  return {
    ...times,
    start: mergeDateAndTime(day, start),
    end: mergeDateAndTime(lastDay, end),
    rrule: rrule && followStart(rrule, start, day),
  };
}

/**
 * The event lasts as long as before. Its end comes back over midnight, but doesn't cross it: there it is wrong on its
 * day, and the form says so.
 */
export function moveStartTime(times: DatedTimes, time: Date): DatedTimes {
  const { start, end } = times;
  const minutesOfDay = (date: Date) => date.getHours() * 60 + date.getMinutes();
  const shift = minutesOfDay(time) - minutesOfDay(start);
  const shifted = set(end, { minutes: end.getMinutes() + shift });
  return {
    ...times,
    start: mergeDateAndTime(start, time),
    end: min([shifted, mergeDateAndTime(end, shifted)]),
  };
}

export const moveEndDay = (times: DatedTimes, day: Date): DatedTimes => ({
  ...times,
  end: mergeDateAndTime(day, times.end),
});

export const moveEndTime = (times: DatedTimes, time: Date): DatedTimes => ({
  ...times,
  end: mergeDateAndTime(times.end, time),
});

/** What ends at midnight takes nothing of the day that begins then. */
const lastSecondOf = (start: Date, end: Date): Date =>
  isAfter(end, start) && isEqual(end, startOfDay(end)) ? addSeconds(end, -1) : end;

/** Without whole days an event gets back the times that it had, else an hour from the next half hour on. */
export function setAllDay(times: DatedTimes, allDay: boolean, now = new Date()): DatedTimes {
  const { start, end, hasTimes } = times;
  if (allDay) return { ...times, allDay, end: lastSecondOf(start, end) };
  if (hasTimes) return { ...times, allDay, end: end.getSeconds() === 59 ? addSeconds(end, 1) : end };
  const from = getClosestHalfHour(now);
  return {
    ...times,
    allDay,
    hasTimes: true,
    start: mergeDateAndTime(start, from),
    end: mergeDateAndTime(end, addMinutes(from, 60)),
  };
}

/** The first date of an event that had none. */
export function startNow(times: EventTimes, now = new Date()): DatedTimes {
  const start = getClosestHalfHour(now);
  return { ...times, start, end: addMinutes(start, 30), allDay: false, hasTimes: true };
}

export const endsBeforeStart = ({ start, end }: EventTimes): boolean =>
  start !== undefined && end !== undefined && isAfter(start, end);
