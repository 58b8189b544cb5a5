import { EXPENSE_LIST_PAGINATION_SIZE } from '@/core/config/constants';
import { reactiveActiveExpenseRowId } from '@/core/state/reactiveVariables';
import { useReactiveSettings } from '@/core/state/settings';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import type { ListRecord } from '@/features/tools/listRecord';
import { useEditList } from '@/features/tools/useEditList';
import { useList } from '@/features/tools/useList';
import type { ExpenseListItemDataFragment } from '@/graphql/operations.generated';

/** A row of an expense sheet; the entry row has no amount yet. */
export type ExpenseRow = Omit<ExpenseListItemDataFragment, 'amount'> & { amount: number | '' | null };

declare module '@/core/state/eventBus' {
  interface Events {
    showDeleteExpenseRowConfirmation: ExpenseRow;
  }
}

/** Stands under all rows and makes a new one of what is typed into it. */
export const NEW_EXPENSE_LIST_ITEM: ExpenseRow = { id: 'new', key: 'new', amount: '', name: '' };

export const isEntryRow = ({ id }: ExpenseRow): boolean => id === NEW_EXPENSE_LIST_ITEM.id;

/** Whether the server doesn't know it yet. */
export const isNewRow = ({ key }: ExpenseRow): boolean => key === NEW_EXPENSE_LIST_ITEM.key;

export const leaveActiveRow = () => void reactiveActiveExpenseRowId(undefined);

/** Under which the cache keeps a sheet with its rows. */
export const sheetVariables = (listId: string) => ({
  listId,
  first: EXPENSE_LIST_PAGINATION_SIZE,
  query: '',
});

export function useExpenseSheet(listId: string) {
  const list = useList({ listId, query: '', paginationSize: EXPENSE_LIST_PAGINATION_SIZE });
  const preferred = useReactiveSettings('currency');
  return { ...list, currency: list.data?.currency || preferred };
}

interface SheetChange {
  name?: string;
  budget_total?: number;
  show_budget?: boolean;
  currency?: string;
}

/** Changes what a sheet has beside its rows. */
export function useEditExpenseSheet(sheet: ListRecord | undefined) {
  const { handleEditList } = useEditList({ listType: 'ExpenseList' });
  const sayNotSaved = useNotSavedNotice();
  return ({ name, ...change }: SheetChange): void => {
    if (sheet) handleEditList(sheet.id, name, change).catch(sayNotSaved);
  };
}
