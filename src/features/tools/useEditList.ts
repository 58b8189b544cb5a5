import type { ApolloCache, Reference } from '@apollo/client';
import { isReference } from '@apollo/client/utilities';
import {
  type EditListMutation,
  type ListTypeEnum,
  type MealPlanPreferenceInput,
  type TaskStatus,
  useEditListBulkStatusMutation,
  useEditListMutation,
} from '@/graphql/operations.generated';
import type { ListMetadata } from './listMetadata';

interface EditListOptions {
  listType: ListTypeEnum;
  onCompleted?: (result: EditListMutation) => void;
}

/** The edits that every kind of list has in common. */
export function useEditList({ listType, onCompleted }: EditListOptions) {
  const [editList] = useEditListMutation();
  const [editBulkStatus] = useEditListBulkStatusMutation();

  return {
    handleEditList(
      id: string,
      name: string | null | undefined,
      metadata?: ListMetadata,
      reminderUserIds?: string[],
      preferenceInput?: MealPlanPreferenceInput,
      /** What the given lists held. Without it they are only repeated, and stay as others may have left them. */
      before: MealPlanPreferenceInput & { reminderUserIds?: string[] | undefined } = { reminderUserIds },
      idempotencyKey?: string,
    ) {
      const text = metadata && JSON.stringify(metadata);
      const input = { name, type: listType, metadata: text, reminderUserIds };
      const values: Record<string, unknown> = {
        name,
        showBudget: metadata?.show_budget,
        budgetTotal: metadata?.budget_total,
        startDate: metadata?.start_date,
        endDate: metadata?.end_date,
        reminder: metadata?.reminder,
        metadata: text,
        reminderUserIds,
      };
      return editList({
        variables: { input: { listId: id, input, preferenceInput } },
        context: { before, idempotencyKey },
        update: (cache) => rewriteList(cache, { __typename: listType, id }, values, preferenceInput),
        onCompleted,
      });
    },

    handleEditListBulkItemsStatus: (listId: string, status: TaskStatus) =>
      editBulkStatus({ variables: { input: { listId, status } } }),
  };
}

/** Only fields that the cached list has, and what the edit gives of them. */
function rewriteList(
  cache: ApolloCache,
  list: { __typename: string; id: string },
  values: Readonly<Record<string, unknown>>,
  preference: MealPlanPreferenceInput | undefined,
): void {
  const replace = (record: object) =>
    Object.fromEntries(
      Object.entries(record).flatMap(([field, value]) => (value === undefined ? [] : [[field, () => value]])),
    );
  let stored: Reference | undefined;
  cache.modify({
    id: cache.identify(list),
    fields: {
      ...replace(values),
      preference(current) {
        if (isReference(current)) stored = current;
        return current;
      },
    },
  });
  if (stored && preference) cache.modify({ id: stored.__ref, fields: replace(preference) });
}
