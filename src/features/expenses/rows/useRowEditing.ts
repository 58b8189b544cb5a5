import { useEffect, useEffectEvent, useSyncExternalStore } from 'react';
import type { BlurEvent } from 'react-native';
import { formatCurrency } from '@/core/money/currency';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveListInputFocused } from '@/core/state/reactiveVariables';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { isFieldLeft } from '@/platform/focus/keepFieldFocus';
import { type ExpenseRow, isEntryRow } from '../expenseSheet';
import { useModifyExpenseListItem } from '../useModifyExpenseListItem';
import { type RowDrafts, saveRow } from './rowDrafts';

/** Beyond every row, also beyond those that aren't loaded yet. */
const LAST = 2 ** 31 - 1;

interface RowToEdit {
  listId: string;
  item: ExpenseRow;
  index: number;
  currency: string;
  drafts: RowDrafts;
}

/** The texts of a row, which are saved when somebody leaves its fields. */
export function useRowEditing({ listId, item, index, currency, drafts }: RowToEdit) {
  const { handleModifyExpenseListItem } = useModifyExpenseListItem();
  const sayNotSaved = useNotSavedNotice();
  const isEntry = isEntryRow(item);
  const row = drafts.of(item.id);
  const draft = useSyncExternalStore(row.draft.watch, row.draft.read);
  const saved = {
    name: item.name ?? '',
    amount: isEntry ? '' : formatCurrency(item.amount || 0, currency)[1],
    value: item.amount || 0,
  };

  const save = () =>
    saveRow({
      row,
      saved,
      isEntry,
      currency,
      send(texts) {
        Analytics.track('expense_row_added', {
          name: texts.name,
          amount: texts.amount,
          from: 'bottom_of_list',
        });
        return handleModifyExpenseListItem({
          listId,
          listItemId: isEntry ? undefined : item.id,
          sortOrder: isEntry ? LAST : index,
          ...texts,
        });
      },
    }).catch(sayNotSaved);

  const leave = (event: BlurEvent) => {
    // People look up in another window what an item has cost.
    if (!isFieldLeft(event)) return;
    drafts.setFocusedId(undefined);
    if (!isEntry) save();
    // The field that is entered next tells so only after this.
    setTimeout(() => {
      if (!drafts.focusedId()) reactiveListInputFocused(false);
      if (isEntry && drafts.focusedId() !== item.id) save();
    });
  };

  // Scrolled far away, closed or deleted by somebody else, a row goes without its field being left.
  const flush = useEffectEvent(() => {
    if (drafts.focusedId() === item.id) {
      drafts.setFocusedId(undefined);
      reactiveListInputFocused(false);
    }
    if (Object.keys(drafts.of(item.id).draft.read()).length > 0) save();
  });
  useEffect(() => () => flush(), []);

  return {
    texts: { ...saved, ...draft },
    enter() {
      drafts.setFocusedId(item.id);
      reactiveListInputFocused(true);
    },
    typeName: (name: string) => row.draft.write({ ...row.draft.read(), name }),
    typeAmount: (amount: string) => row.draft.write({ ...row.draft.read(), amount, typedAmount: undefined }),
    leaveName: leave,
    leaveAmount(event: BlurEvent) {
      const { amount, typedAmount = amount, ...others } = row.draft.read();
      if (amount && isFieldLeft(event))
        row.draft.write({ ...others, amount: formatCurrency(amount, currency)[1], typedAmount });
      leave(event);
    },
  };
}
