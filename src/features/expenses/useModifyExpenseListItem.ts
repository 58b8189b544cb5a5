import type { ApolloCache } from '@apollo/client';
import { useRetryKeys } from '@/core/data/useRetryKeys';
import { addAmounts } from '@/core/money/amounts';
import {
  type ExpenseListItemDataFragment,
  ListDocument,
  type ListQuery,
  useUpsertListItemMutation,
} from '@/graphql/operations.generated';
import { sheetVariables } from './expenseSheet';

interface RowChange {
  listId: string;
  name?: string;
  amount?: number;
  /** Counted from 0. */
  sortOrder?: number;
  /** None makes a new row. */
  listItemId?: string | undefined;
  /** Of a row that is deleted. */
  listItemKey?: string;
  /** By how much the sheet's total grows. */
  totalChange?: number;
  shouldDelete?: boolean;
  isDragging?: boolean;
}

/** The one way in which rows are added, changed, moved and deleted. */
export function useModifyExpenseListItem() {
  const [upsertListItem] = useUpsertListItemMutation();
  const once = useRetryKeys();
  return {
    async handleModifyExpenseListItem(change: RowChange): Promise<void> {
      const { listId, listItemId, name, amount, sortOrder, shouldDelete = false } = change;
      const input = shouldDelete ? {} : { name, amount, sortOrder };
      const save = (idempotencyKey?: string) =>
        upsertListItem({
          variables: { input: { listId, listItemId, delete: shouldDelete, input, idempotencyKey } },
          update(cache, { data }) {
            showTotal(cache, change);
            if (shouldDelete) {
              cache.evict({
                id: cache.identify({ __typename: 'ListItem', id: listItemId, key: change.listItemKey }),
              });
              cache.gc();
            } else {
              showRow(
                cache,
                change,
                data?.upsertListItem?.unionListItem as ExpenseListItemDataFragment | null,
              );
            }
          },
        });
      await (listItemId ? save() : once(JSON.stringify([listId, input]), save));
    },
  };
}

/** Several saves may be under way: each adds its own difference to whatever the total is by then. */
function showTotal(cache: ApolloCache, { listId, totalChange }: RowChange): void {
  if (!totalChange) return;
  cache.modify<{ expenseTotal: number | null }>({
    id: cache.identify({ __typename: 'ExpenseList', id: listId }),
    fields: { expenseTotal: (total) => addAmounts(total, totalChange) },
  });
}

/** Puts a new or moved row in its place; a changed one is known to the cache already. */
function showRow(
  cache: ApolloCache,
  { listId, listItemId, sortOrder = 0, isDragging = false }: RowChange,
  row: ExpenseListItemDataFragment | null | undefined,
): void {
  if (!row || (listItemId && !isDragging)) return;
  cache.updateQuery({ query: ListDocument, variables: sheetVariables(listId) }, (data) => {
    const list = data?.list;
    if (!list || !('expenseTotal' in list) || !list.items) return undefined;
    const rest = list.items.nodes?.filter(({ id }) => id !== row.id) ?? [];
    // A new last row isn't the next one while pages are missing.
    if (sortOrder >= rest.length && list.items.pageInfo.hasNextPage) return undefined;
    return {
      list: { ...list, items: { ...list.items, nodes: rest.toSpliced(sortOrder, 0, row) } },
    } as ListQuery;
  });
}
