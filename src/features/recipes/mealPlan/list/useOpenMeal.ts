import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import type { Routes } from '@/core/navigation/routes';
import { reactiveRecipeFlowContext, reactiveSelectedMealPlanDate } from '@/core/state/reactiveVariables';
import type { MealPlanItemDataFragment } from '@/graphql/operations.generated';

/** Opens the recipe of a meal, or what changes a meal that is only a name. */
export function useOpenMeal() {
  const { navigate } = useNavigation();
  const { listId, externalChatId = '' } = useRoute<RouteProp<Routes, 'MealPlan'>>().params;

  return (item: MealPlanItemDataFragment): void => {
    const { recipe, startDate, mealCategoryType } = item;
    // What is changed next is changed on the meal's own day.
    reactiveSelectedMealPlanDate(startDate ? startOfLocalDay(startDate) : new Date());
    reactiveRecipeFlowContext({
      variant: 'viewFromMealPlan',
      mealPlanListId: listId,
      mealPlanItem: item,
      mealCategoryType: (recipe ? undefined : mealCategoryType) ?? undefined,
    });
    if (recipe) {
      navigate('RecipeDetailsNavigator', {
        externalChatId: recipe.discussion?.externalChatId ?? externalChatId,
        listId: recipe.listId ?? '',
        recipeId: recipe.id,
        item,
        variant: 'default',
      });
      return;
    }
    const params = { externalChatId, listId, item, date: startDate ?? new Date().toISOString() };
    navigate('RecipeSearch', { screen: 'AddToMealPlan', params });
  };
}
