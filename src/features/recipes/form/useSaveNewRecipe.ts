import { useRef, useState } from 'react';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import { flowDate } from '../mealPlan/mealPlanItem';
import { useModifyMealPlanItem } from '../mealPlan/useModifyMealPlanItem';
import { useAddRecipe } from '../record/useAddRecipe';
import { type SavedRecipe, useEditRecipe } from '../record/useEditRecipe';
import type { RecipeFormValues } from './recipeFormValues';

export const inputMethodsOf = ({ ingredientsList, directionSteps }: RecipeFormValues) => ({
  ingredientsInputMethod: ingredientsList.length > 0 ? 'list' : 'bulk',
  directionsInputMethod: directionSteps.length > 0 ? 'list' : 'bulk',
});

/** Puts a new recipe into its box, and in the flows of a meal plan onto the plan too. */
export function useSaveNewRecipe(type: 'imported' | 'manual') {
  // What other flows write there later isn't meant for this one.
  const [flow] = useState(() => reactiveRecipeFlowContext());
  const { handleAddRecipe } = useAddRecipe();
  const { handleEditRecipe } = useEditRecipe();
  const { modifyMeal, recipeAddedNotification } = useModifyMealPlanItem();
  const { notify } = useNotificationContext();
  // A further save changes what an earlier one has made.
  const made = useRef<SavedRecipe>(undefined);
  const meal = useRef<{ id: string; key: string } | null | undefined>(flow.mealPlanItem);

  const save = async (values: RecipeFormValues): Promise<SavedRecipe> => {
    const before = made.current;
    const recipe = before
      ? await handleEditRecipe({ ...values, id: before.id })
      : await handleAddRecipe(values);
    if (!recipe?.id) throw new Error("The recipe hasn't been saved");
    made.current = recipe;
    if (!before && flow.variant !== 'viewFromRecipe')
      Analytics.track('add_recipe', {
        type,
        name: recipe.name,
        recipeId: recipe.id,
        image: values.photoUrl,
        ...inputMethodsOf(values),
      });
    return recipe;
  };

  const tellNewBox = (name: string | null) => {
    const context = reactiveRecipeFlowContext();
    if (!context.createdNewRecipeCollection) return;
    reactiveRecipeFlowContext({ ...context, createdNewRecipeCollection: false });
    notify({
      icon: 'ChefHatFilled',
      iconColor: 'white',
      textColor: 'white',
      dismissDelayMs: 5000,
      description: `The "${name}" recipe was imported to a new recipe box in this folder to reuse again later.`,
    });
  };

  return async (values: RecipeFormValues): Promise<void> => {
    const { id: recipeId, name } = await save(values);
    const { variant, mealCategoryType, mealPlanListId, mealPlanItem } = flow;
    if (variant === 'viewFromRecipe' || !mealPlanListId) return;
    const isNewMeal = !meal.current;
    const { data } = await modifyMeal({
      listId: mealPlanListId,
      listItemId: meal.current?.id,
      listItemKey: meal.current?.key,
      formValues: { name, mealCategoryType, date: flowDate(mealPlanItem), recipeId },
    });
    meal.current = data?.upsertListItem?.unionListItem;
    if (variant === 'addToMealPlan' && isNewMeal) {
      recipeAddedNotification(name);
      const date = new Date().toISOString();
      Analytics.track('add_meal_plan_item', { mealCategoryType, name, recipeId, date });
    }
    tellNewBox(name);
  };
}
