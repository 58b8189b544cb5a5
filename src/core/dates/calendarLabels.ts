import {
  addDays,
  addWeeks,
  endOfMonth,
  endOfWeek,
  format,
  isThisYear,
  startOfMonth,
  startOfWeek,
} from 'date-fns';
import { getCalendarEventKeyFromDate } from './calendarKeys';
import { getCalendarStartAndEndDatesByView, getMonthViewMiddleDate, getWeekStart } from './calendarViews';
import { dateDisplayFormat } from './dateDisplayFormat';
import { days } from './weekdays';

export function getCalendarHeaderDisplay(view: string, start: Date, end: Date): string {
  const date = view === 'month' ? getMonthViewMiddleDate(start, end) : start;
  return format(
    date,
    isThisYear(date) ? dateDisplayFormat.calendarMonthName : dateDisplayFormat.calendarMonth,
  );
}

export function getDaysOfThisWeek(date: Date, view: string): Date[] {
  if (view === 'weekends') {
    const { startDate, endDate } = getCalendarStartAndEndDatesByView(date, view);
    return [startDate, endDate];
  }
  const first = startOfWeek(date, { weekStartsOn: getWeekStart() });
  return days.map((_, index) => addDays(first, index));
}

/** The first day of every week that a month's page shows. */
export function getWeekKeysFromViewDate(date: Date, weekStartsOn = getWeekStart()): string[] {
  const end = endOfWeek(endOfMonth(date), { weekStartsOn });
  const keys: string[] = [];
  for (let week = startOfWeek(startOfMonth(date), { weekStartsOn }); week < end; week = addWeeks(week, 1))
    keys.push(getCalendarEventKeyFromDate(week));
  return keys;
}

/** One letter for each column of a week. */
export function daysOfTheWeek(): string[] {
  const first = getWeekStart();
  return [...days.slice(first), ...days.slice(0, first)];
}

export const getDayOfWeekIndex = (date: Date): number => (date.getDay() - getWeekStart() + 7) % 7;

export const getDayOfWeekIndexFromZeroSundayIndex = (column: number): number => (column + getWeekStart()) % 7;

/** "Jan", but "June": names of up to four letters stay whole. */
export function getTruncatedMonthName(date: Date): string {
  const name = format(date, dateDisplayFormat.calendarMonthName);
  return name.length > 4 ? name.slice(0, 3) : name;
}

export const getYearDisplay = (date: Date, hideThisYear = true): string =>
  hideThisYear && isThisYear(date) ? '' : format(date, dateDisplayFormat.year);
