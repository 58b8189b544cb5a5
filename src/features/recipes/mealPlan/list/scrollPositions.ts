import {
  MEAL_PLAN_DAY_ITEM_HEIGHT,
  MEAL_PLAN_EMPTY_ITEM_HEIGHT,
  MEAL_PLAN_LIST_HEADER_HEIGHT,
  MEAL_PLAN_MONTH_ITEM_HEIGHT,
  MEAL_PLAN_RECIPE_ITEM_HEIGHT,
} from '@/core/config/constants';
import { getFormattedItemDate, type MealPlanRow } from './mealPlanRows';

const HEIGHTS: Readonly<Record<MealPlanRow['__typename'], number>> = {
  ListItem: MEAL_PLAN_RECIPE_ITEM_HEIGHT,
  MealPlanListMonth: MEAL_PLAN_MONTH_ITEM_HEIGHT,
  MealPlanListDay: MEAL_PLAN_DAY_ITEM_HEIGHT,
  MealPlanListEmptyItem: MEAL_PLAN_EMPTY_ITEM_HEIGHT,
};

export interface ScrollPositions {
  /** For the list, which so knows the place of rows that it has never drawn. */
  rows: readonly { length: number; offset: number; index: number }[];
  days: ReadonlyMap<string, number>;
  /** By the first day of each month, from top to bottom. */
  months: ReadonlyMap<string, number>;
}

/** Where every row begins. Rows keep their heights at every text size. */
export function calculateScrollPositions(rows: readonly MealPlanRow[]): ScrollPositions {
  const places: { length: number; offset: number; index: number }[] = [];
  const days = new Map<string, number>();
  const months = new Map<string, number>();
  let offset = MEAL_PLAN_LIST_HEADER_HEIGHT;
  for (const [index, row] of rows.entries()) {
    const day = getFormattedItemDate(row) ?? '';
    if (index === 0 || row.__typename === 'MealPlanListMonth') months.set(`${day.slice(0, 7)}-01`, offset);
    if (row.__typename === 'MealPlanListDay') days.set(day, offset);
    const length = HEIGHTS[row.__typename];
    places.push({ length, offset, index });
    offset += length;
  }
  return { rows: places, days, months };
}

/** The month that is shown at the top of a list scrolled this far. */
export function getCurrentMonthByOffset({ months }: ScrollPositions, y: number): string | undefined {
  let [current] = months.keys();
  for (const [month, offset] of months) if (offset <= y) current = month;
  return current;
}
