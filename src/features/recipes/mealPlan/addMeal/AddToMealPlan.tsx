import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { EditMealPlanItemName } from './EditMealPlanItemName';
import { EditMealPlanItemRecipe } from './EditMealPlanItemRecipe';

/** Finds something for a day of the plan, or changes a meal that is only a name. */
export function AddToMealPlan() {
  const { item } = useRoute<RouteProp<Routes, 'AddToMealPlan'>>().params;
  return item ? <EditMealPlanItemName /> : <EditMealPlanItemRecipe />;
}
