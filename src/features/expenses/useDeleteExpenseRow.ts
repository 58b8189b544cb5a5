import { Analytics } from '@/core/reporting/analytics';
import { reactiveActiveExpenseRowId } from '@/core/state/reactiveVariables';
import type { OptionItemProps } from '@/design/menus/OptionItem';
import { formatDestructiveActionCopy } from '@/design/menus/optionsMenuTexts';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { expenseRows } from './expenseRows';
import { type ExpenseRow, leaveActiveRow } from './expenseSheet';
import { rowKey, useModifyExpenseListItem } from './useModifyExpenseListItem';

const { subtitle, confirmText, escapeText } = formatDestructiveActionCopy(
  'delete this row from your expense sheet',
  'delete this row',
);

/** What the confirmation says that is shown before a row is deleted. */
export function useDeleteExpenseRow() {
  const { handleModifyExpenseListItem } = useModifyExpenseListItem();
  const sayNotSaved = useNotSavedNotice();

  const deleteRow = async (listId: string, row: ExpenseRow) => {
    const { id, key, name, amount } = row;
    Analytics.track('expense_row_deleted', { name, ...(amount ? { amount } : undefined) });
    await handleModifyExpenseListItem({ listId, listItemId: id, listItemKey: key, shouldDelete: true });
    expenseRows.takeBack(rowKey(row));
    // Meanwhile another one may have been chosen.
    if (reactiveActiveExpenseRowId() === rowKey(row)) leaveActiveRow();
  };

  return {
    subtitle,
    options: (listId: string, row?: ExpenseRow): OptionItemProps[] => [
      {
        title: confirmText,
        color: 'red',
        onPress: () => {
          if (row) deleteRow(listId, row).catch(sayNotSaved);
        },
      },
      { title: escapeText },
    ],
  };
}
