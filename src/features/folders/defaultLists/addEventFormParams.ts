import { getCalendarViewableDatesFromString } from '@/core/dates/calendarViews';
import { getClosestHalfHour, mergeDateAndTime } from '@/core/dates/clockTimes';
import { reactiveCalendarViewableDateRange } from '@/core/state/reactiveVariables';

const DEFAULTS = { allDay: false, from: 'calendar', showToastOnAdd: true };

/** What the form of a new event starts with: the next half hour, from the calendar on the first day in view. */
export function getAddEventFormParams(origin: 'Calendar' | 'Add', params: Partial<typeof DEFAULTS> = {}) {
  const time = getClosestHalfHour();
  const { startDate } = getCalendarViewableDatesFromString(reactiveCalendarViewableDateRange());
  const date = origin === 'Calendar' ? mergeDateAndTime(startDate, time) : time;
  return { ...DEFAULTS, ...params, date: date.toISOString() };
}
