import { format, isSameDay } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import type { EventTimes } from '../record/eventFormValues';

const { fullDayAndMonth, abbreviatedDayNameAndMonthWithTime, time } = dateDisplayFormat;

/** "Thursday, June 10th - Saturday, June 12th", "Wed May 12, 4:30pm - 5:15 PM" */
export function eventTimeText({ start, end, allDay }: EventTimes): string {
  if (!start) return '';
  const first = format(start, allDay ? fullDayAndMonth : abbreviatedDayNameAndMonthWithTime);
  if (!end || end.getTime() === start.getTime()) return first;
  if (!isSameDay(start, end))
    return `${first} - ${format(end, allDay ? fullDayAndMonth : abbreviatedDayNameAndMonthWithTime)}`;
  return allDay ? first : `${first} - ${format(end, time)}`;
}
