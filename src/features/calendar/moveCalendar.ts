import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { onLogout } from '@/core/session/logout';
import { reactiveCalendarAnchorDay, reactiveSelectedDay } from '@/core/state/reactiveVariables';
import { resetCalendarDetails } from './details/useCalendarDetails';

/** Shows the day, week or month around a date. */
export function moveCalendarTo(date: Date): void {
  resetCalendarDetails();
  reactiveSelectedDay(getCalendarEventKeyFromDate(date));
  reactiveCalendarAnchorDay(date);
}

// Whoever signs in next begins today.
onLogout(() => moveCalendarTo(new Date()));
