import { compareTexts } from '@/core/texts/compareTexts';
import type { MealPlanItemDataFragment } from '@/graphql/operations.generated';

/** A planned meal; one with a recipe bears the recipe's id and name. */
export interface MealEntry extends MealPlanItemDataFragment {
  type: 'mealPlan-item';
}

export function toMealEntries(planned: readonly MealPlanItemDataFragment[] = []): MealEntry[] {
  const entries = planned.map(
    (item): MealEntry => ({
      ...item,
      ...item.recipe,
      key: item.key,
      listId: item.id,
      discussion: item.discussion,
      type: 'mealPlan-item',
    }),
  );
  return entries.sort((one, other) => compareTexts(one.name, other.name));
}
