import { useReactiveVar } from '@apollo/client/react';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { EditMealPlanItemName } from './EditMealPlanItemName';
import { EditMealPlanItemRecipe } from './EditMealPlanItemRecipe';

/** Finds something for a day of the plan, or changes a meal that is only a name. */
export function AddToMealPlan() {
  const { variant } = useReactiveVar(reactiveRecipeFlowContext);
  return variant === 'viewFromMealPlan' ? <EditMealPlanItemName /> : <EditMealPlanItemRecipe />;
}
