import { getCalendarViewableDatesFromString } from '@/core/dates/calendarViews';
import { getClosestHalfHour, getStartOn } from '@/core/dates/clockTimes';
import { reactiveCalendarViewableDateRange } from '@/core/state/reactiveVariables';

const DEFAULTS = { allDay: false, from: 'calendar', showToastOnAdd: true };

/** What the form of a new event starts with: the next half hour, from the calendar on the first day in view. */
export function getAddEventFormParams(origin: 'Calendar' | 'Add', params: Partial<typeof DEFAULTS> = {}) {
  const { startDate } = getCalendarViewableDatesFromString(reactiveCalendarViewableDateRange());
  const date = origin === 'Calendar' ? getStartOn(startDate) : getClosestHalfHour();
  return { ...DEFAULTS, ...params, date: date.toISOString() };
}
