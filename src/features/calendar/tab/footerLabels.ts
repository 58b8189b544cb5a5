import { format } from 'date-fns';
import {
  type DateRange,
  getCalendarCycleFunction,
  getMonthViewMiddleDate,
  isDayView,
} from '@/core/dates/calendarViews';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';

const WEEKS = ['multi-day', 'week', 'weekends'];

/** Where the buttons beside the footer's middle lead. */
export function getPrevNextButtonLabelsByCalendarView({
  calendarView,
  startDate,
  endDate,
}: DateRange & { calendarView: string }) {
  const step = (direction: 'add' | 'subtract', from: Date, pattern: string) =>
    format(getCalendarCycleFunction(calendarView, direction)(from, 1), pattern);
  const steps = (from: Date, pattern: string) => ({
    prev: step('subtract', from, pattern),
    next: step('add', from, pattern),
  });
  if (calendarView === 'month')
    return steps(getMonthViewMiddleDate(startDate, endDate), dateDisplayFormat.abbreviatedMonth);
  if (WEEKS.includes(calendarView)) return steps(startDate, dateDisplayFormat.abbreviatedMonthDay);
  if (isDayView(calendarView)) return steps(startDate, dateDisplayFormat.abbreviatedDayOfTheWeek);
  return { prev: 'Prev', next: 'Next' };
}
