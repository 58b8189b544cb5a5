import { useEffect, useEffectEvent, useState } from 'react';
import type { BlurEvent } from 'react-native';
import { formatCurrency, readAmount } from '@/core/money/currency';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveActiveExpenseRowId, reactiveListInputFocused } from '@/core/state/reactiveVariables';
import { isFieldLeft } from '@/platform/focus/keepFieldFocus';
import {
  expenseRows,
  letterOf,
  sendEntry,
  type TypedRow,
  typeEntry,
  typeRow,
  useTypedRow,
} from '../expenseRows';
import { type ExpenseRow, isEntryRow } from '../expenseSheet';
import { rowKey } from '../useModifyExpenseListItem';

/** The row whose field is typed into. */
let focusedKey: string | undefined;

interface RowToEdit {
  listId: string;
  item: ExpenseRow;
  currency: string;
  /** Hears which row was added while nobody has gone on to another one. */
  onAdd: (key: string | undefined) => void;
}

/** The texts of a row, which are sent when somebody leaves its fields. */
export function useRowEditing({ listId, item, currency, onAdd }: RowToEdit) {
  const key = rowKey(item);
  const isEntry = isEntryRow(item);
  const typed = useTypedRow(listId, key);
  /** Shown as it is typed until the field is left. */
  const [amountText, setAmountText] = useState<string>();
  const write = (amount: number | '' | null) =>
    typeof amount === 'number' ? formatCurrency(amount, currency)[1] : '';

  const letter = () => letterOf(expenseRows.all(), listId, key);
  const type = (change: Pick<TypedRow, 'name' | 'amount'>) =>
    isEntry ? typeEntry(listId, change) : typeRow(listId, item, change);

  const save = () => {
    const row = isEntry ? sendEntry(listId) : letter()?.input;
    if (!row) return;
    if (!isEntry) expenseRows.send(row, key);
    Analytics.track('expense_row_added', { name: row.name, amount: row.amount, from: 'bottom_of_list' });
  };

  /** Makes room in the entry row for the next expense. */
  const finishEntry = () => {
    if (!isEntry) return;
    const isElsewhere = (focusedKey ?? key) !== key || reactiveActiveExpenseRowId() !== undefined;
    if (!isElsewhere) onAdd(letter()?.id);
    save();
  };

  const leave = (event: BlurEvent) => {
    // People look up in another window what an item has cost.
    if (!isFieldLeft(event)) return;
    focusedKey = undefined;
    if (!isEntry) save();
    // The field that is entered next tells so only after this.
    setTimeout(() => {
      if (!focusedKey) reactiveListInputFocused(false);
      if (focusedKey !== key) finishEntry();
    });
  };

  // Scrolled far away, closed or deleted by somebody else, a row goes without its field being left.
  const flush = useEffectEvent(() => {
    if (focusedKey === key) {
      focusedKey = undefined;
      reactiveListInputFocused(false);
    }
    if (letter()?.state === 'draft') save();
  });
  useEffect(() => () => flush(), []);

  return {
    texts: {
      name: typed?.name ?? item.name ?? '',
      amount: amountText ?? write(typed?.amount ?? item.amount),
    },
    enter() {
      focusedKey = key;
      reactiveListInputFocused(true);
    },
    typeName: (name: string) => type({ name }),
    typeAmount(text: string) {
      setAmountText(text);
      type({ amount: text || !isEntry ? readAmount(text, currency) : undefined });
    },
    finishEntry,
    leaveName: leave,
    leaveAmount(event: BlurEvent) {
      if (isFieldLeft(event)) setAmountText(undefined);
      leave(event);
    },
  };
}
