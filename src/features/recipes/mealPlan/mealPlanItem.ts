import { object, string } from 'yup';
import { localDay, momentNamedBy } from '@/core/dates/floatingTime';
import { reactiveSelectedMealPlanDate } from '@/core/state/reactiveVariables';
import type {
  ListItemInput,
  MealCategoryType,
  MealPlanItemDataFragment,
} from '@/graphql/operations.generated';

export interface MealPlanItemFormValues {
  name?: string | null | undefined;
  /** The page of a recipe that is in no box. */
  recipeLink?: string | null | undefined;
  /** A moment of the meal's day, or the day itself. */
  date: string;
  mealCategoryType?: MealCategoryType | null | undefined;
  recipeId?: string | undefined;
  shouldDelete?: boolean;
}

export const toFormValues = (
  date: string,
  item?: Partial<MealPlanItemDataFragment>,
): MealPlanItemFormValues => ({
  name: item?.name ?? '',
  recipeLink: item?.recipeLink ?? '',
  date,
  mealCategoryType: item?.mealCategoryType ?? 'dinner',
});

export const mealPlanItemValidationSchema = object({ name: string().required('Item name is required') });

/** A meal has a day, never a moment. */
export const mealDay = (date: string): string => localDay(momentNamedBy(date));

export interface MealPlanItemChange {
  /** The meal plan. */
  listId: string;
  formValues: MealPlanItemFormValues;
  /** Both of the meal that is changed; none makes a new one. */
  listItemId?: string | undefined;
  listItemKey?: string | undefined;
  /** Of a meal that moves to another day. */
  prevSelectedDate?: string | undefined;
}

/** What is saved of a meal. One that is only moved keeps what others made of it, any other change its day. */
export function mealInput({ formValues, listItemId, prevSelectedDate }: MealPlanItemChange): ListItemInput {
  const { name, date, mealCategoryType, recipeLink, recipeId } = formValues;
  const day = { date: mealDay(date) };
  if (listItemId && prevSelectedDate) return day;
  const metadata = recipeLink && !recipeId ? JSON.stringify({ recipe_link: recipeLink }) : undefined;
  return { name, mealCategoryType, metadata, listItemId: recipeId, ...(!listItemId && day) };
}

/** The day of a meal, or the one for which a new meal was asked. */
export const flowDate = (item: Pick<MealPlanItemDataFragment, 'startDate'> | undefined): string =>
  item?.startDate ?? reactiveSelectedMealPlanDate().toISOString();

type DayCounts = Partial<Record<MealCategoryType, number>>;

interface CountChange {
  day: string;
  mealCategoryType: MealCategoryType;
  isDelete?: boolean | undefined;
  /** The day that a moved meal has left. */
  previousDay?: string | undefined;
}

/** The number of meals of each day, as the server keeps it in one text. */
export function updateCountPerDate(text: string | null | undefined, change: CountChange): string {
  const { day, mealCategoryType, isDelete = false, previousDay } = change;
  const counts: Record<string, DayCounts> = text ? JSON.parse(text) : {};
  const count = (at: string, step: number) => {
    const before = counts[at];
    if (!before && step < 0) return;
    counts[at] = { ...before, [mealCategoryType]: Math.max((before?.[mealCategoryType] ?? 0) + step, 0) };
  };
  count(day, isDelete ? -1 : 1);
  if (previousDay) count(previousDay, -1);
  return JSON.stringify(counts);
}
