import type { ApolloCache } from '@apollo/client';
import { evictRecord } from '@/core/data/evictRecord';
import { addAmounts, subtractAmounts } from '@/core/money/amounts';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import {
  type ExpenseListItemDataFragment,
  ListDocument,
  type ListQuery,
  UpsertListItemDocument,
} from '@/graphql/operations.generated';
import { sheetVariables } from './expenseSheet';

interface RowChange {
  listId: string;
  name?: string | undefined;
  amount?: number | undefined;
  /** Counted from 0. */
  sortOrder?: number | undefined;
  /** None makes a new row. */
  listItemId?: string | undefined;
  /** The server makes one of it, however often it arrives. */
  idempotencyKey?: string | undefined;
  /** Of a row that is deleted. */
  listItemKey?: string;
  shouldDelete?: boolean;
  isDragging?: boolean;
}

/** New rows by the key with which they were sent. */
const sentKeys = new Map<string, string>();

/** Under which a row is drawn. A new one keeps it when it is saved, or whoever types into it would lose the field. */
export const rowKey = ({ id }: { id: string }): string => sentKeys.get(id) ?? id;

/** The sheet as it was read last. */
export function knownSheet(listId: string) {
  const { cache } = reactiveApolloClient() ?? {};
  const list = cache?.readQuery({ query: ListDocument, variables: sheetVariables(listId) })?.list;
  return list && 'expenseTotal' in list ? list : undefined;
}

/** The one way in which rows are added, changed, moved and deleted. */
export async function modifyExpenseListItem(change: RowChange): Promise<void> {
  const { listId, listItemId, idempotencyKey, name, amount, sortOrder, shouldDelete = false } = change;
  const client = reactiveApolloClient();
  if (!client) throw new Error('There is no client yet');
  const input = shouldDelete ? {} : { name, amount, sortOrder };
  const known = knownSheet(listId)?.items?.nodes;
  await client.mutate({
    mutation: UpsertListItemDocument,
    variables: { input: { listId, listItemId, delete: shouldDelete, input, idempotencyKey } },
    update(cache, { data }) {
      const row = data?.upsertListItem?.unionListItem as ExpenseListItemDataFragment | null | undefined;
      const before = known?.find(({ id }) => id === (row?.id ?? listItemId));
      if (known) showTotal(cache, listId, subtractAmounts(row?.amount, before?.amount));
      if (shouldDelete)
        evictRecord(cache, { __typename: 'ListItem', id: listItemId, key: change.listItemKey });
      else if (row) {
        if (idempotencyKey && !listItemId && !before) sentKeys.set(row.id, idempotencyKey);
        showRow(cache, change, row);
      }
    },
  });
}

export const useModifyExpenseListItem = () => ({ handleModifyExpenseListItem: modifyExpenseListItem });

/** Several changes may be under way: each adds its own difference to whatever the total is by then. */
function showTotal(cache: ApolloCache, listId: string, change: number): void {
  if (!change) return;
  cache.modify<{ expenseTotal: number | null }>({
    id: cache.identify({ __typename: 'ExpenseList', id: listId }),
    fields: { expenseTotal: (total) => addAmounts(total, change) },
  });
}

/** Puts a new or moved row in its place; a changed one is known to the cache already. */
function showRow(
  cache: ApolloCache,
  { listId, listItemId, sortOrder = 0, isDragging = false }: RowChange,
  row: ExpenseListItemDataFragment,
): void {
  if (listItemId && !isDragging) return;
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
