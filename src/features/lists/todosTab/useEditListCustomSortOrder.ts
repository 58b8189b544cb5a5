import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import type { ListItemRecord } from '@/features/lists/data/listRecord';
import { useEditCustomSortMutation } from '@/graphql/operations.generated';
import { changeTodos } from './freshTodos';

interface Move {
  sortedItem: ListItemRecord;
  /** The one above its new place. */
  sortedAfterItem?: ListItemRecord | undefined;
  version?: number | null | undefined;
}

/** The user's own order of the to-dos of all folders. */
export function useEditListCustomSortOrder() {
  const [edit] = useEditCustomSortMutation({
    update(cache) {
      const id = cache.identify({ __typename: 'AuthenticatedUser', id: reactiveCurrentUserId() });
      cache.modify<{ customSort: { version: number } }>({
        id,
        fields: {
          customSort: (sort, { readField }) => ({
            ...sort,
            version: (readField<number>('version', sort) ?? 0) + 1,
          }),
        },
      });
    },
  });
  return {
    handleEditListCustomSortOrder({ sortedItem, sortedAfterItem, version }: Move) {
      const insertAfterTaskKey = sortedAfterItem?.key;
      const input = { order: [], version: version ?? 0, taskKey: sortedItem.key, insertAfterTaskKey };
      return changeTodos(() => edit({ variables: { input } }));
    },
  };
}
