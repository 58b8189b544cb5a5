import { addDays, differenceInCalendarDays, format } from 'date-fns';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { localDay, startOfLocalDay } from '@/core/dates/floatingTime';
import type { MealPlanItemDataFragment } from '@/graphql/operations.generated';

/** Days of the device's calendar ("2027-05-12"), both included. */
export interface DateWindow {
  startDate: string;
  endDate: string;
}

export type MealPlanRow =
  | { __typename: 'MealPlanListMonth'; date: string; name: string }
  | { __typename: 'MealPlanListDay'; date: string }
  | { __typename: 'MealPlanListEmptyItem'; date: string }
  | (MealPlanItemDataFragment & { __typename: 'ListItem' });

const FIRST_DAYS = 7;
const MORE_DAYS = 15;

const daysAfter = (day: string, count: number): string => localDay(addDays(startOfLocalDay(day), count));
export const monthName = (day: string): string =>
  format(startOfLocalDay(day), dateDisplayFormat.calendarMonth);

export const getInitialDateRange = (day = localDay(new Date())): DateWindow => ({
  startDate: day,
  endDate: daysAfter(day, FIRST_DAYS),
});

/** The windows that began before a day and hold it, the newest first. */
export const getFormerDateRanges = (day: string): DateWindow[] =>
  Array.from({ length: FIRST_DAYS }, (_, index) => getInitialDateRange(daysAfter(day, -index - 1)));

/** The days that follow a window. */
export const getNextQueryInterval = ({ endDate }: DateWindow): DateWindow => ({
  startDate: daysAfter(endDate, 1),
  endDate: daysAfter(endDate, MORE_DAYS),
});

export const buildQueryVariables = ({ startDate, endDate }: DateWindow): string =>
  `start_date:${startDate} end_date:${endDate}`;

/** The day that a row stands under. */
export const getFormattedItemDate = (row: MealPlanRow): string | null =>
  row.__typename === 'ListItem' ? row.startDate : row.date;

/** Each day with its meals, or with a row that says that there are none; each month under its name. */
export function groupMealPlanItems(
  window: DateWindow,
  meals: readonly MealPlanItemDataFragment[],
): MealPlanRow[] {
  const mealsOf = new Map<string | null, MealPlanRow[]>();
  for (const meal of meals as readonly Extract<MealPlanRow, { __typename: 'ListItem' }>[])
    mealsOf.set(meal.startDate, [...(mealsOf.get(meal.startDate) ?? []), meal]);
  const count = differenceInCalendarDays(startOfLocalDay(window.endDate), startOfLocalDay(window.startDate));
  return Array.from({ length: count + 1 }, (_, index) => daysAfter(window.startDate, index)).flatMap(
    (date): MealPlanRow[] => [
      ...(date.endsWith('-01')
        ? [{ __typename: 'MealPlanListMonth' as const, date, name: monthName(date) }]
        : []),
      { __typename: 'MealPlanListDay', date },
      ...(mealsOf.get(date) ?? [{ __typename: 'MealPlanListEmptyItem' as const, date }]),
    ],
  );
}
