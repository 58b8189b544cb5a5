import { differenceInCalendarMonths, getDaysInMonth, isSameDay } from 'date-fns';

export interface CalendarMonth {
  /** The first day as ISO text. */
  key: string;
  days: readonly Date[];
}

/** Months with each of their days at local midnight, also where a day has 23 or 25 hours. */
export function getCalendarMonths(
  start: Date,
  end: Date | undefined,
  numberOfMonths: number,
): CalendarMonth[] {
  const count = end ? differenceInCalendarMonths(end, start) + 1 : numberOfMonths;
  return Array.from({ length: Math.max(0, count) }, (_, month) => {
    const first = new Date(start.getFullYear(), start.getMonth() + month, 1);
    const days = Array.from(
      { length: getDaysInMonth(first) },
      (_, day) => new Date(first.getFullYear(), first.getMonth(), day + 1),
    );
    return { key: first.toISOString(), days };
  });
}

/** 0 for the weekday that weeks start on. */
export const getWeekColumn = (day: Date, weekStartsOn: number): number =>
  (day.getDay() - weekStartsOn + 7) % 7;

export interface DaySelection {
  selectedStartDate?: Date | undefined;
  selectedEndDate?: Date | undefined;
  calendarStartDate: Date;
  calendarEndDate?: Date | undefined;
  markedDates?: readonly Date[] | undefined;
}

/** How a day looks within the selection. */
export function getCalendarDayItemProps(day: Date, selection: DaySelection, weekStartsOn: number) {
  const { selectedStartDate: start, selectedEndDate: end, calendarStartDate, calendarEndDate } = selection;
  const column = getWeekColumn(day, weekStartsOn);
  const isStartDate = start !== undefined && isSameDay(day, start);
  const isEndDate = end !== undefined && isSameDay(day, end);
  const single = isStartDate && (isEndDate || !end);
  const inside = start !== undefined && end !== undefined && day > start && day < end;
  const goesOn = inside || (isStartDate && end !== undefined);
  const cameFrom = inside || isEndDate;
  return {
    isStartDate,
    isEndDate,
    isInSelectedRange: !single && (goesOn || cameFrom),
    marked: selection.markedDates?.some((date) => isSameDay(day, date)) ?? false,
    disabled:
      (day < calendarStartDate && !isSameDay(day, calendarStartDate)) ||
      (calendarEndDate !== undefined && day > calendarEndDate && !isSameDay(day, calendarEndDate)),
    showLinearGradientLeft: !single && cameFrom && day.getDate() === 1,
    showLinearGradientRight: !single && goesOn && day.getDate() === getDaysInMonth(day),
    borderRightRadius: (inside || isStartDate) && column === 6 ? ('blockButton' as const) : ('none' as const),
    borderLeftRadius: cameFrom && column === 0 ? ('blockButton' as const) : ('none' as const),
  };
}

export type CalendarDayLook = ReturnType<typeof getCalendarDayItemProps>;
