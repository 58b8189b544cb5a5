import { useApolloClient } from '@apollo/client/react';
import { getFormattedListMetadata } from '@/features/tools/listMetadata';
import { useEditList } from '@/features/tools/useEditList';
import {
  ListDocument,
  ListTypeEnum,
  type MealPlanDataFragment,
  type MealPlanPreferenceInput,
} from '@/graphql/operations.generated';
import { rememberPreferences } from './unconfirmedPreferences';

/** Saves some of a meal plan's preferences. All else about the plan is sent as the server has it now. */
export function useUpdateMealPlanPreference() {
  const client = useApolloClient();
  const type = ListTypeEnum.MealPlan;
  const { handleEditList } = useEditList({ listType: type });
  return {
    async handleUpdateMealPlanPreference(listId: string, values: MealPlanPreferenceInput) {
      const { mergeInto } = rememberPreferences(listId, values);
      const variables = { listId };
      const { data } = await client.query({ query: ListDocument, variables, fetchPolicy: 'no-cache' });
      const plan = data?.list as MealPlanDataFragment | null | undefined;
      if (!plan) throw new Error("The meal plan can't be read");
      const { record, confirm } = mergeInto(plan.preference);
      const reminderUserIds = (plan.reminderUsers ?? []).map(({ id }) => id);
      const metadata = getFormattedListMetadata(type, plan);
      const result = await handleEditList(listId, plan.name, metadata, reminderUserIds, record);
      confirm();
      return result;
    },
  };
}
