import type { ApolloCache } from '@apollo/client';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import type { ListItemRecord } from '@/features/tools/listRecord';
import { AllTodosDocument, useEditCustomSortMutation } from '@/graphql/operations.generated';
import { buildQueryVariablesFromSettings } from './todosQuery';

interface Move {
  sortedItem: ListItemRecord;
  /** The one above its new place. */
  sortedAfterItem?: ListItemRecord | undefined;
  version?: number | null | undefined;
  /** All keys in their new order. */
  order: readonly string[];
}

/** The user's own order of the to-dos of all folders. */
export function useEditListCustomSortOrder() {
  const [edit] = useEditCustomSortMutation();
  return {
    handleEditListCustomSortOrder({ sortedItem, sortedAfterItem, version, order }: Move) {
      const insertAfterTaskKey = sortedAfterItem?.key;
      const input = { order: [], version: version ?? 0, taskKey: sortedItem.key, insertAfterTaskKey };
      return edit({
        variables: { input },
        optimisticResponse: { editCustomSort: null },
        update(cache, { data }) {
          showInOrder(cache, order);
          if (data?.editCustomSort) countVersion(cache);
        },
      });
    },
  };
}

function showInOrder(cache: ApolloCache, order: readonly string[]): void {
  const places = new Map(order.map((key, index) => [key, index]));
  const place = ({ key }: { key: string }) => places.get(key) ?? order.length;
  const variables = buildQueryVariablesFromSettings();
  cache.updateQuery({ query: AllTodosDocument, variables }, (data) => {
    if (!data?.todos?.nodes) return undefined;
    const nodes = [...data.todos.nodes].sort((one, other) => place(one) - place(other));
    return { ...data, todos: { ...data.todos, nodes } };
  });
}

function countVersion(cache: ApolloCache): void {
  cache.modify<{ customSort: { version: number } }>({
    id: cache.identify({ __typename: 'AuthenticatedUser', id: reactiveCurrentUserId() }),
    fields: {
      customSort: (sort, { readField }) => ({
        ...sort,
        version: (readField<number>('version', sort) ?? 0) + 1,
      }),
    },
  });
}
