import { type RouteProp, useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { RECIPE_SEARCH_RESULT_HEIGHT } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveRecipeFlowContext } from '@/core/state/reactiveVariables';
import { useGoBack } from '@/design/headers/useGoBack';
import { Box } from '@/design/primitives/Box';
import { spacing } from '@/design/theme/tokens';
import { RecipeSearchResult } from '../../card/RecipeSearchResult';
import { useListItems } from '../../search/useListItems';
import { useSaveOnce } from '../../useSaveOnce';
import { flowDate } from '../mealPlanItem';
import { useModifyMealPlanItem } from '../useModifyMealPlanItem';

const LIMIT = 2;
const LIKELY_HEIGHT = LIMIT * RECIPE_SEARCH_RESULT_HEIGHT + spacing.s;

interface RecentlyAddedRecipesProps {
  /** Stands above them, unless there are none. */
  heading: ReactNode;
  onError: () => void;
}

/** The newest recipes: a tap plans one. */
export function RecentlyAddedRecipes({ heading, onError }: RecentlyAddedRecipesProps) {
  const { listId, item } = useRoute<RouteProp<Routes, 'AddToMealPlan'>>().params;
  const { listItems, loading } = useListItems({
    sortBy: 'createdAt',
    orderBy: 'reverse-alpha',
    limit: LIMIT,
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
  if (!loading && listItems.length === 0) return null;
  return (
    <>
      {heading}
      <Box marginHorizontal="m" minHeight={loading ? LIKELY_HEIGHT : undefined}>
        {listItems.map((recipe, index) => (
          <RecipeSearchResult
            key={recipe.id}
            recipe={recipe}
            index={index}
            onPress={() => save(() => add(recipe.id))}
          />
        ))}
      </Box>
    </>
  );
}
