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
import { wallMinutes } from '@/features/calendar/items/wallMinutes';
import { followStart } from '../repeat/followStart';
import type { EventTimes } from './eventFormValues';

type DatedTimes = EventTimes & { start: Date; end: Date };

export const isDated = (times: EventTimes): times is DatedTimes =>
  times.start !== undefined && times.end !== undefined;

/** The event is moved as a whole. One of whole days keeps its last day, unless it would end before it starts. */
export function moveStartDay({ turned, ...times }: DatedTimes, day: Date): DatedTimes {
  const { start, end, allDay, rrule } = times;
  const days = differenceInCalendarDays(day, start);
  const lastDay = allDay ? (isAfter(startOfDay(day), end) ? day : end) : addDays(end, days);
  return {
    ...times,
    ...(turned && { turned: { ...turned, end: addDays(turned.end, days) } }),
    start: mergeDateAndTime(day, start),
    end: mergeDateAndTime(lastDay, end),
    rrule: rrule && followStart(rrule, start, day),
  };
}

/**
 * The event lasts as long as before. Its end comes back over midnight, but doesn't cross it: there it is wrong on its
 * day, and the form says so. Turning the start back brings back the end.
 */
export function moveStartTime({ turned, ...times }: DatedTimes, time: Date): DatedTimes {
  const from = turned ?? { start: times.start, end: times.end };
  const start = mergeDateAndTime(times.start, time);
  const shift = wallMinutes(time) - wallMinutes(from.start);
  if (shift === 0) return { ...times, start, end: from.end };
  const shifted = set(from.end, { minutes: from.end.getMinutes() + shift });
  return { ...times, start, end: min([shifted, mergeDateAndTime(from.end, shifted)]), turned: from };
}

export const moveEndDay = ({ turned, ...times }: DatedTimes, day: Date): DatedTimes => ({
  ...times,
  end: mergeDateAndTime(day, times.end),
  isEndDayPicked: true,
});

export const moveEndTime = ({ turned, ...times }: DatedTimes, time: Date): DatedTimes => ({
  ...times,
  end: mergeDateAndTime(times.end, time),
});

/** What ends at midnight takes nothing of the day that begins then. */
const lastSecondOf = (start: Date, end: Date): Date =>
  isAfter(end, start) && isEqual(end, startOfDay(end)) ? addSeconds(end, -1) : end;

/**
 * Without whole days an event gets back the times that it had, else an hour from the next half hour on, into the next
 * day if it must.
 */
export function setAllDay({ turned, ...times }: DatedTimes, allDay: boolean, now = new Date()): DatedTimes {
  const { start, end, hasTimes } = times;
  if (allDay) return { ...times, allDay, end: lastSecondOf(start, end) };
  if (hasTimes) return { ...times, allDay, end: end.getSeconds() === 59 ? addSeconds(end, 1) : end };
  const from = getClosestHalfHour(now);
  const first = mergeDateAndTime(start, from);
  const last = mergeDateAndTime(end, addMinutes(from, 60));
  return {
    ...times,
    allDay,
    hasTimes: true,
    start: first,
    end: isAfter(first, last) ? addDays(last, 1) : last,
  };
}

/** The first date of an event that had none. */
export function startNow(times: EventTimes, now = new Date()): DatedTimes {
  const start = getClosestHalfHour(now);
  return { ...times, start, end: addMinutes(start, 30), allDay: false, hasTimes: true };
}

export const endsBeforeStart = ({ start, end }: EventTimes): boolean =>
  start !== undefined && end !== undefined && isAfter(start, end);
