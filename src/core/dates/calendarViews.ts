import {
  addDays,
  addMonths,
  addWeeks,
  endOfDay,
  endOfMonth,
  endOfWeek,
  isValid,
  startOfDay,
  startOfMonth,
  startOfWeek,
} from 'date-fns';
import { calendarViewOf } from '@/core/config/calendarViewKinds';
import { sendError } from '@/core/reporting/crashReporter';
import { reactiveCalendarViewableDateRange } from '@/core/state/reactiveVariables';
import { getSettingsValue } from '@/core/state/settings';
import { getCalendarEventKeyFromDate } from './calendarKeys';
import { startOfLocalDay } from './floatingTime';

export interface DateRange {
  readonly startDate: Date;
  readonly endDate: Date;
}

const appStart = new Date();

export const getWeekStart = () => getSettingsValue('calendar').weekStartsOn;

// Names that earlier versions stored, such as "board", show weeks.
const spanOf = (view: string) => calendarViewOf(view)?.span ?? 'week';
type Span = ReturnType<typeof spanOf>;

export const isDayView = (view: string): boolean => spanOf(view) === 'day';

function weekend(date: Date): DateRange {
  const sunday = endOfWeek(date, { weekStartsOn: 1 });
  return { startDate: endOfDay(addDays(sunday, -1)), endDate: sunday };
}

const rangeOf: Record<Span, (date: Date) => DateRange> = {
  day: (date) => ({ startDate: startOfDay(date), endDate: endOfDay(date) }),
  month: (date) => widenToWeeks(startOfMonth(date), endOfMonth(date)),
  weekends: weekend,
  week: (date) => widenToWeeks(date, date),
};

function widenToWeeks(start: Date, end: Date): DateRange {
  const weekStartsOn = getWeekStart();
  return { startDate: startOfWeek(start, { weekStartsOn }), endDate: endOfWeek(end, { weekStartsOn }) };
}

const ranges = new Map<string, DateRange>();

/** The days that a view shows around a date; for the same question always the same object. */
export function getCalendarStartAndEndDatesByView(date: Date, view: string): DateRange {
  const anchor = isValid(date) ? date : appStart;
  const span = spanOf(view);
  const key = `${span} ${getWeekStart()} ${anchor.getTime()}`;
  const known = ranges.get(key) ?? rangeOf[span](anchor);
  ranges.set(key, known);
  return known;
}

export function getCalendarViewDates(view: string, start: Date, end: Date) {
  const { startDate, endDate } =
    view === 'month' ? widenToWeeks(start, end) : { startDate: start, endDate: end };
  return { calendarStartDate: startDate, calendarEndDate: endDate };
}

/** The first and the last day that a view shows around a date. */
export function getViewableDays(date: Date, view: string) {
  const { startDate, endDate } = getCalendarStartAndEndDatesByView(date, view);
  const { calendarStartDate, calendarEndDate } = getCalendarViewDates(view, startDate, endDate);
  return {
    startDate: getCalendarEventKeyFromDate(calendarStartDate),
    endDate: getCalendarEventKeyFromDate(calendarEndDate),
  };
}

/** Tells the rest of the app which days are on screen. */
export const setCalendarViewableDateRange = (date: Date, view: string): void =>
  void reactiveCalendarViewableDateRange(getViewableDays(date, view));

export function getCalendarViewableDatesFromString(range?: {
  startDate?: string;
  endDate?: string;
}): DateRange {
  const read = (day?: string) => (day ? startOfLocalDay(day) : startOfDay(appStart));
  const startDate = read(range?.startDate);
  const endDate = read(range?.endDate);
  if (isValid(startDate) && isValid(endDate)) return { startDate, endDate };
  sendError(new Error('Unreadable date range'), undefined, {
    fromFunction: 'getCalendarViewableDatesFromString',
    ...range,
  });
  return { startDate: new Date(), endDate: new Date() };
}

const steps: Record<Span, (date: Date, count: number) => Date> = {
  day: addDays,
  month: addMonths,
  weekends: addWeeks,
  week: addWeeks,
};

export function getCalendarCycleFunction(view: string, direction: 'add' | 'subtract') {
  const step = steps[spanOf(view)];
  return (date: Date, count: number): Date => step(date, direction === 'add' ? count : -count);
}

export const getMonthViewMiddleDate = (start: Date, end: Date): Date =>
  new Date((start.getTime() + end.getTime()) / 2);

interface Cycle {
  variant: 'next' | 'previous';
  calendarView: string;
  startDate: Date;
  endDate?: Date;
}

/** The date around which the next or previous page lies. */
export function cycleCalendarViewDateRange({ variant, calendarView, startDate, endDate }: Cycle): Date {
  // The first week of a month's page may belong to the month before.
  const base = calendarView === 'month' && endDate ? getMonthViewMiddleDate(startDate, endDate) : startDate;
  return getCalendarCycleFunction(calendarView, variant === 'next' ? 'add' : 'subtract')(base, 1);
}

const DAYS_SHOWN: Record<Span, number | undefined> = { day: undefined, weekends: 2, week: 7, month: 42 };

/** For how many days, from the first on screen, series are expanded; none means one day. */
export const getNumberOfDaysToGenerateRRuleFromCalendarView = (view: string): number | undefined =>
  DAYS_SHOWN[spanOf(view)];
