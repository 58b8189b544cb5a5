import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { reactiveCalendarAnchorDay, reactiveSelectedDay } from '@/core/state/reactiveVariables';
import { resetCalendarDetails } from '../details/useCalendarDetails';

/** Shows the day, week or month around a date. */
export function moveCalendarTo(date: Date): void {
  resetCalendarDetails();
  reactiveSelectedDay(getCalendarEventKeyFromDate(date));
  reactiveCalendarAnchorDay(date);
}
