import { randomUUID } from 'expo-crypto';
import { useSyncExternalStore } from 'react';
import { outbox } from '@/core/data/outbox';
import type { Letter } from '@/core/data/unsent/letters';
import { type ExpenseRow, NEW_EXPENSE_LIST_ITEM } from './expenseSheet';
import { knownSheet, modifyExpenseListItem, rowKey } from './useModifyExpenseListItem';

/** What somebody has typed into a row and the sheet doesn't have yet. */
export interface TypedRow {
  listId: string;
  /** The sheet may be gone when people read that it is. */
  listName?: string | null | undefined;
  /** None makes a new row. */
  listItemId?: string | undefined;
  /** Of a change: the row may be changed again later, under the same id. */
  retryKey?: string | undefined;
  name?: string | undefined;
  amount?: number | undefined;
  /** Of a new row; none as long as it stands in the entry row. */
  sortOrder?: number | undefined;
  /** Of a new row: the rows that said the same before it was sent. */
  equalIds?: readonly string[];
}

type Letters = readonly Letter<TypedRow>[];

/** Beyond every row, also beyond those that aren't loaded yet. */
const LAST = 2 ** 31 - 1;

export const expenseRows = outbox<TypedRow>('expense', {
  send: ({ listName: _, retryKey, equalIds, ...row }, id) =>
    modifyExpenseListItem({ ...row, idempotencyKey: retryKey ?? id }),
  laneOf: ({ listId }) => listId,
  // In the entry row, half an expense waits for its other half.
  finish(row) {
    if (row.listItemId || row.sortOrder !== undefined) return row;
    return row.name && row.amount !== undefined ? { ...row, sortOrder: LAST } : undefined;
  },
});

/** New rows that stay above the entry row, since the next one was begun there. */
const passed = new Set<string>();

const newRows = (letters: Letters, listId: string) =>
  letters.filter(({ input }) => input.listId === listId && !input.listItemId);

/** What stands in the entry row: what is being typed there, or else what the server didn't take. */
export function entryOf(letters: Letters, listId: string): Letter<TypedRow> | undefined {
  const rows = newRows(letters, listId);
  const isBack = ({ id, input, state }: Letter<TypedRow>) =>
    state === 'refused' && input.sortOrder === LAST && !passed.has(id);
  return rows.find(({ input }) => input.sortOrder === undefined) ?? rows.find(isBack);
}

export function typeEntry(listId: string, change: Pick<TypedRow, 'name' | 'amount'>): void {
  const letters = expenseRows.all();
  const entry = entryOf(letters, listId);
  if (!entry) for (const { id } of newRows(letters, listId)) passed.add(id);
  expenseRows.keep({ ...entry?.input, listId, ...change, sortOrder: undefined }, entry?.id);
}

/** Keeps what is typed into a row that is there already. */
export function typeRow(listId: string, row: ExpenseRow, change: Pick<TypedRow, 'name' | 'amount'>): void {
  const key = rowKey(row);
  const typed = letterOf(expenseRows.all(), listId, key)?.input;
  const input = typed ?? {
    listId,
    listName: knownSheet(listId)?.name,
    listItemId: row.id,
    retryKey: randomUUID(),
  };
  expenseRows.keep({ ...input, ...change }, key);
}

/** Makes a row of what stands in the entry row, which is free for the next one. */
export function sendEntry(listId: string): TypedRow | undefined {
  const entry = entryOf(expenseRows.all(), listId);
  if (!entry) return undefined;
  const { name = '', amount } = entry.input;
  if (!name && amount === undefined) {
    expenseRows.takeBack(entry.id);
    return undefined;
  }
  const row = { listId, name, amount: amount ?? 0, sortOrder: LAST };
  const sheet = knownSheet(listId);
  const equalIds = sheet?.items?.nodes
    ?.filter((known) => contentOf(known) === contentOf(row))
    .map(({ id }) => id);
  expenseRows.send({ ...row, listName: sheet?.name, equalIds }, entry.id);
  return row;
}

/** What isn't saved yet of a row. */
export const letterOf = (letters: Letters, listId: string, key: string): Letter<TypedRow> | undefined =>
  key === NEW_EXPENSE_LIST_ITEM.id ? entryOf(letters, listId) : letters.find(({ id }) => id === key);

export const useTypedRow = (listId: string, key: string): TypedRow | undefined =>
  useSyncExternalStore(expenseRows.subscribe, () => letterOf(expenseRows.all(), listId, key)?.input);

type Places = [
  id: string,
  sortOrder?: number | null,
  answerLost?: string | null,
  equalIds?: readonly string[],
][];

const contentOf = ({ name, amount }: { name?: string | null; amount?: number | '' | null }) =>
  `${name ?? ''} ${amount || 0}`;

/** Where the rows stand that are still on their way to a sheet. Typing into one redraws no others. */
export function useNewPlaces(listId: string): Places {
  const read = () => {
    const letters = expenseRows.all();
    const entry = entryOf(letters, listId);
    const rows = newRows(letters, listId).filter((letter) => letter !== entry);
    return JSON.stringify(
      rows.map(({ id, input, hasFailed }) => [
        id,
        input.sortOrder,
        hasFailed ? contentOf(input) : null,
        input.equalIds,
      ]),
    );
  };
  return JSON.parse(useSyncExternalStore(expenseRows.subscribe, read));
}

export function withNewRows(saved: readonly ExpenseRow[], places: Places): ExpenseRow[] {
  const keys = new Set(saved.map(rowKey));
  const rows = [...saved];
  for (const [id, sortOrder, answerLost, equalIds = []] of places) {
    // Only the answer may have been lost: the row then stands there already.
    const isThere = saved.some((row) => contentOf(row) === answerLost && !equalIds.includes(row.id));
    if (isThere || keys.has(id)) continue;
    rows.splice(sortOrder ?? LAST, 0, { ...NEW_EXPENSE_LIST_ITEM, id });
  }
  return rows;
}
