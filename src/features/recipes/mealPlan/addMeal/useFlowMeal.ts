import { useReactiveVar } from '@apollo/client/react';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import type { Routes } from '@/core/navigation/routes';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';

/** The meal that a screen was opened for, also after others were. It may have moved to another day since. */
export function useFlowMeal() {
  const { item } = useRoute<RouteProp<Routes, 'AddToMealPlan' | 'RecipeDetailsNavigator'>>().params;
  const { mealPlanItem } = useReactiveVar(reactiveRecipeFlowContext);
  const [latest, setLatest] = useState(item);
  const meal = item && ([mealPlanItem, latest].find((known) => known?.id === item.id) ?? item);
  if (meal !== latest) setLatest(meal);
  return meal;
}
