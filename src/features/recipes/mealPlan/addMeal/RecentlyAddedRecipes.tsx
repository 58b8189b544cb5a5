import { type RouteProp, useRoute } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { useGoBack } from '@/design/headers/useGoBack';
import { Box } from '@/design/primitives/Box';
import { RecipeSearchResult } from '../../card/RecipeSearchResult';
import { useSaveOnce } from '../../flow/useSaveOnce';
import { useListItems } from '../../search/useListItems';
import { flowDate } from '../mealPlanItem';
import { useModifyMealPlanItem } from '../useModifyMealPlanItem';

/** The two newest recipes: a tap plans one. */
export function RecentlyAddedRecipes({ onError }: { onError: () => void }) {
  const { listId, item } = useRoute<RouteProp<Routes, 'AddToMealPlan'>>().params;
  const { listItems } = useListItems({
    sortBy: 'createdAt',
    orderBy: 'reverse-alpha',
    limit: 2,
    fetchPolicy: 'no-cache',
  });
  const { handleModifyMealPlanItem, recipeAddedNotification } = useModifyMealPlanItem();
  const { save } = useSaveOnce();
  const goBack = useGoBack();

  const add = async (id: string) => {
    const recipe = listItems.find((other) => other.id === id);
    if (!recipe) {
      onError();
      return;
    }
    const { name } = recipe;
    const { mealCategoryType } = reactiveRecipeFlowContext();
    await handleModifyMealPlanItem({
      listId,
      listItemId: item?.id,
      listItemKey: item?.key,
      formValues: { name, mealCategoryType, date: flowDate(item), recipeId: id },
    });
    recipeAddedNotification(name);
    Analytics.track('add_recently_added_to_meal_plan', { mealCategoryType, name, recipeId: id });
    goBack();
  };
  return (
    <Box marginHorizontal="m">
      {listItems.map((recipe, index) => (
        <RecipeSearchResult
          key={recipe.id}
          recipe={recipe}
          index={index}
          onPress={() => save(() => add(recipe.id))}
        />
      ))}
    </Box>
  );
}
