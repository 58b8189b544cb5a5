import { MEAL_PLAN_PAGINATION_SIZE } from '@/core/config/constants';
import { useListItemsQuery } from '@/graphql/operations.generated';
import { createShoppingListInputFromRecipeIngredients } from '../text/shoppingInput';

/** What the recipes of some meals need. */
export function useMealPlanIngredients(listId: string | undefined, mealPlanItemIds: readonly string[] = []) {
  const { data, loading, fetchMore } = useListItemsQuery({
    variables: {
      first: MEAL_PLAN_PAGINATION_SIZE,
      query: mealPlanItemIds.length > 0 ? `id:${mealPlanItemIds.join(',')}` : '',
    },
    skip: !listId,
  });
  const { nodes, pageInfo } = data?.listItems ?? {};
  const recipes = (nodes ?? []).flatMap((item) => ('recipe' in item && item.recipe ? [item.recipe] : []));
  return {
    ingredients: nodes ? createShoppingListInputFromRecipeIngredients(recipes) : undefined,
    loading,
    cursor: pageInfo?.endCursor ?? undefined,
    hasNextPage: pageInfo?.hasNextPage ?? false,
    fetchMore,
  };
}
