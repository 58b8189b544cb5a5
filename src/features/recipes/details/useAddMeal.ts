import { useRef } from 'react';
import {
  reactiveAddedPendingRecipeIds,
  reactiveRecipeFlowContext,
  reactiveSelectedMealPlanDate,
} from '@/core/state/reactiveVariables';
import { useGoBack } from '@/design/headers/useGoBack';
import { initialRecipeFormValues } from '../form/recipeFormValues';
import { useModifyMealPlanItem } from '../mealPlan/useModifyMealPlanItem';
import { useAddRecipe } from '../record/useAddRecipe';
import { useCloseRecipeFlow } from '../useCloseRecipeFlow';
import { useSaveOnce } from '../useSaveOnce';
import { useConfirmImportToRecipeCollection } from '../webImport/useConfirmImportToRecipeCollection';
import type { ShownRecipe } from './DetailsContent';

/** Puts a recipe on the meal plan of the current flow; one that was only suggested is first saved into a box. */
export function useAddMeal(folderId: string | undefined) {
  const { handleModifyMealPlanItem, recipeAddedNotification } = useModifyMealPlanItem();
  const { handleAddRecipe } = useAddRecipe();
  const { isSaving, save } = useSaveOnce();
  const closeFlow = useCloseRecipeFlow();
  const goBack = useGoBack();
  const suggested = useRef<ShownRecipe>(undefined);
  /** The saved copy, when only the meal has failed. */
  const savedId = useRef<string>(undefined);

  const plan = async (name: string | null | undefined, recipeId: string | undefined) => {
    const { mealPlanListId: listId = '', mealCategoryType } = reactiveRecipeFlowContext();
    const date = reactiveSelectedMealPlanDate().toISOString();
    await handleModifyMealPlanItem({ listId, formValues: { name, mealCategoryType, date, recipeId } });
    recipeAddedNotification(name);
  };
  const planSuggested = async (listId: string) => {
    const { id, ...recipe } = suggested.current ?? {};
    savedId.current ??= (
      await handleAddRecipe(initialRecipeFormValues({ listId, recipeListItem: recipe }))
    )?.id;
    if (!savedId.current) throw new Error("The recipe hasn't been saved");
    await plan(recipe.name, savedId.current);
    if (id) reactiveAddedPendingRecipeIds([...reactiveAddedPendingRecipeIds(), id]);
    goBack();
  };
  const [BoxMenu, chooseBox] = useConfirmImportToRecipeCollection(folderId, (listId) =>
    save(() => planSuggested(listId)),
  );

  const addMeal = (recipe: ShownRecipe, isSuggested: boolean) => {
    if (isSuggested) {
      suggested.current = recipe;
      return save(async () => {
        const box = await chooseBox();
        if (box) await planSuggested(box.listId);
      });
    }
    return save(async () => {
      await plan(recipe.name, recipe.id);
      closeFlow();
    });
  };
  return [BoxMenu, addMeal, isSaving] as const;
}
