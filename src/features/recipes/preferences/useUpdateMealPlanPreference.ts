import { useApolloClient } from '@apollo/client/react';
import { useEditList } from '@/features/tools/useEditList';
import {
  ListDocument,
  ListTypeEnum,
  type MealPlanDataFragment,
  type MealPlanPreferenceInput,
} from '@/graphql/operations.generated';
import { rememberPreferences } from './unconfirmedPreferences';

/** Saves what somebody has changed in a meal plan's preferences, given what the form showed before. */
export function useUpdateMealPlanPreference() {
  const client = useApolloClient();
  const { handleEditList } = useEditList({ listType: ListTypeEnum.MealPlan });
  return {
    async handleUpdateMealPlanPreference(
      listId: string,
      values: MealPlanPreferenceInput,
      before?: MealPlanPreferenceInput,
    ) {
      const { mergeInto } = rememberPreferences(listId, { values, before });
      const variables = { listId };
      const { data } = await client.query({ query: ListDocument, variables, fetchPolicy: 'no-cache' });
      const plan = data?.list as MealPlanDataFragment | null | undefined;
      if (!plan) throw new Error("The meal plan can't be read");
      const { record, confirm } = mergeInto(plan.preference);
      const read = { allergies: [], dislikes: [], ...plan.preference };
      if (Object.keys(record).length > 0)
        await handleEditList(listId, undefined, undefined, undefined, record, read);
      confirm();
    },
  };
}
