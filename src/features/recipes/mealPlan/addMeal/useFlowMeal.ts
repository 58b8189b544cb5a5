import { useReactiveVar } from '@apollo/client/react';
import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';

/** The meal that a screen was opened for. It may have moved to another day since. */
export function useFlowMeal() {
  const { item } = useRoute<RouteProp<Routes, 'AddToMealPlan'>>().params;
  const { mealPlanItem } = useReactiveVar(reactiveRecipeFlowContext);
  return item && mealPlanItem?.id === item.id ? mealPlanItem : item;
}
