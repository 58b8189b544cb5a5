import { addMinutes, isToday, roundToNearestMinutes, set, startOfDay } from 'date-fns';

export const mergeDateAndTime = (day: Date, time: Date): Date =>
  set(day, {
    hours: time.getHours(),
    minutes: time.getMinutes(),
    seconds: time.getSeconds(),
    milliseconds: 0,
  });

/** The first full or half hour that isn't over. */
export function getClosestHalfHour(date = new Date()): Date {
  const nearest = roundToNearestMinutes(date, { nearestTo: 30 });
  return nearest < date ? addMinutes(nearest, 30) : nearest;
}

/** When something new begins on a day: at the time of the next half hour, late today at midnight. */
export const getStartOn = (day: Date): Date =>
  isToday(day) ? getClosestHalfHour() : mergeDateAndTime(day, getClosestHalfHour());

/** What the clock on the wall shows so many minutes into a day, to the half hour. */
export function getISODateTimeFromMinutes(day: Date, minutes: number): string {
  const time = set(startOfDay(day), { minutes });
  return roundToNearestMinutes(time, { nearestTo: 30 }).toISOString();
}
