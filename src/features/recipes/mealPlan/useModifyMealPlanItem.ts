import type { ApolloCache } from '@apollo/client';
import { MEAL_PLAN_PAGINATION_SIZE } from '@/core/config/constants';
import { saveInFront } from '@/core/data/saveInFront';
import { useRetryKeys } from '@/core/data/useRetryKeys';
import { useNotificationContext } from '@/design/toasts/NotificationContext';
import { ListDocument, useUpsertListItemMutation } from '@/graphql/operations.generated';
import { type MealPlanItemChange, mealDay, mealInput, updateCountPerDate } from './mealPlanItem';

/** The one way in which meals are added, changed, moved and removed. */
export function useModifyMealPlanItem() {
  const [upsertListItem] = useUpsertListItemMutation();
  const once = useRetryKeys();
  const { notify } = useNotificationContext();
  const modifyMeal = (change: MealPlanItemChange) => {
    const { listId, listItemId, formValues } = change;
    const input = mealInput(change);
    // A new name for what couldn't be saved still means the same meal.
    return once(`${listId} ${listItemId}`, (idempotencyKey) =>
      upsertListItem({
        variables: {
          input: { listId, listItemId, input, delete: formValues.shouldDelete, idempotencyKey },
        },
        update: (cache) => updateCachedPlan(cache, change),
      }),
    );
  };
  return {
    /** For a form, whose own save waits for the screens beneath. */
    modifyMeal,

    /** For the other screens that close then. */
    handleModifyMealPlanItem: (change: MealPlanItemChange) => saveInFront(() => modifyMeal(change)),

    recipeAddedNotification: (title: string | null | undefined) =>
      notify({
        icon: 'CheckCircle',
        iconColor: 'white',
        textColor: 'white',
        title: title ?? '',
        description: 'was added to the meal plan.',
      }),
  };
}

/** What shows until the plan has been read anew. */
function updateCachedPlan(cache: ApolloCache, change: MealPlanItemChange): void {
  const { listId, listItemId, listItemKey, formValues, prevSelectedDate } = change;
  if (!listItemId || !listItemKey) return;
  const meal = cache.identify({ __typename: 'ListItem', id: listItemId, key: listItemKey });
  const { name, recipeLink, date, mealCategoryType, shouldDelete: isDelete } = formValues;
  if (!isDelete && !prevSelectedDate) {
    cache.modify({ id: meal, fields: { name: () => name ?? null, recipeLink: () => recipeLink || null } });
    return;
  }

  const day = mealDay(date);
  const previousDay = prevSelectedDate && mealDay(prevSelectedDate);
  const variables = {
    listId,
    first: MEAL_PLAN_PAGINATION_SIZE,
    query: `start_date:${previousDay || day}`,
  };
  const isKnown = Boolean(cache.readQuery({ query: ListDocument, variables })?.list);
  cache.evict({ id: meal });
  cache.gc();
  if (!isKnown || !mealCategoryType) return;
  cache.modify<{ countPerDate: string | null }>({
    id: cache.identify({ __typename: 'MealPlan', id: listId }),
    fields: {
      countPerDate: (counts) => updateCountPerDate(counts, { day, mealCategoryType, isDelete, previousDay }),
    },
  });
}
