import { format } from 'date-fns';
import { calendarViewOf } from '@/core/config/calendarViewKinds';
import { type DateRange, getCalendarCycleFunction, getMonthViewMiddleDate } from '@/core/dates/calendarViews';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';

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
  const span = calendarViewOf(calendarView)?.span;
  if (span === 'month')
    return steps(getMonthViewMiddleDate(startDate, endDate), dateDisplayFormat.abbreviatedMonth);
  if (span === 'day') return steps(startDate, dateDisplayFormat.abbreviatedDayOfTheWeek);
  // An earlier version stored this name.
  if (span || calendarView === 'multi-day') return steps(startDate, dateDisplayFormat.abbreviatedMonthDay);
  return { prev: 'Prev', next: 'Next' };
}
