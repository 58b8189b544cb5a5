import {
  MEAL_PLAN_DAY_ITEM_HEIGHT,
  MEAL_PLAN_EMPTY_ITEM_HEIGHT,
  MEAL_PLAN_LIST_HEADER_HEIGHT,
  MEAL_PLAN_MONTH_ITEM_HEIGHT,
  MEAL_PLAN_RECIPE_ITEM_HEIGHT,
} from '@/core/config/constants';
import type { Range } from '@/design/dragLists/ScrollFrame';
import { getFormattedItemDate, type MealPlanRow } from './mealPlanRows';

const HEIGHTS: Readonly<Record<MealPlanRow['__typename'], number>> = {
  ListItem: MEAL_PLAN_RECIPE_ITEM_HEIGHT,
  MealPlanListMonth: MEAL_PLAN_MONTH_ITEM_HEIGHT,
  MealPlanListDay: MEAL_PLAN_DAY_ITEM_HEIGHT,
  MealPlanListEmptyItem: MEAL_PLAN_EMPTY_ITEM_HEIGHT,
};

export interface ScrollPositions {
  days: ReadonlyMap<string, number>;
  /** By the first day of each month, from top to bottom. */
  months: ReadonlyMap<string, number>;
  /** The height of all rows. */
  height: number;
}

/** Where every day and month begins. Rows keep their heights at every text size. */
export function calculateScrollPositions(rows: readonly MealPlanRow[]): ScrollPositions {
  const days = new Map<string, number>();
  const months = new Map<string, number>();
  let offset = MEAL_PLAN_LIST_HEADER_HEIGHT;
  for (const [index, row] of rows.entries()) {
    const day = getFormattedItemDate(row) ?? '';
    if (index === 0 || row.__typename === 'MealPlanListMonth') months.set(`${day.slice(0, 7)}-01`, offset);
    if (row.__typename === 'MealPlanListDay') days.set(day, offset);
    offset += HEIGHTS[row.__typename];
  }
  return { days, months, height: offset - MEAL_PLAN_LIST_HEADER_HEIGHT };
}

/** The rows that lie in a part of the list, and the height of those above them. */
export function rowsWithin(rows: readonly MealPlanRow[], { from, to }: Range) {
  const within: MealPlanRow[] = [];
  let [heightAbove, offset] = [0, 0];
  for (const row of rows) {
    if (offset > to) break;
    offset += HEIGHTS[row.__typename];
    if (offset > from) within.push(row);
    else heightAbove = offset;
  }
  return { rows: within, heightAbove };
}

/** The month that is shown at the top of a list scrolled this far. */
export function getCurrentMonthByOffset({ months }: ScrollPositions, y: number): string | undefined {
  let [current] = months.keys();
  for (const [month, offset] of months) if (offset <= y) current = month;
  return current;
}
