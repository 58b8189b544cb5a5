import { formatStartAndEndTime } from '@/core/dates/intervals';
import { type CalendarItem, getCalendarItemStartAndEndTime, isCalendarTask } from './calendarItem';

/** "9:30am-1pm"; of a to-do only when it is due, of a whole day nothing. */
export function describeItemTime(item: CalendarItem): string {
  if (isCalendarTask(item) ? item.isAllDay : item.timeRange.allDay) return '';
  const { start, end } = getCalendarItemStartAndEndTime(item);
  return formatStartAndEndTime(start, end, isCalendarTask(item));
}

/** How a screen reader and a search name an item. */
export const describeItem = (item: CalendarItem): string =>
  [item.name, describeItemTime(item)].filter(Boolean).join(', ');
