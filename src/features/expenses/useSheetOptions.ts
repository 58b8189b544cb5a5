import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import type { OptionItemProps } from '@/design/menus/OptionItem';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useConfirmDeleteList } from '@/features/lists/listActions/useConfirmDeleteList';
import type { ListRecord } from '@/features/tools/listRecord';
import { useEditStarredTool } from '@/features/tools/useEditStarredTool';
import { useEditExpenseSheet } from './expenseSheet';

interface Sheet {
  listId: string;
  externalChatId: string | undefined;
  sheet: ListRecord | undefined;
  currency: string;
  onRename: () => void;
}

/** The rows of the sheet's options menu. */
export function useSheetOptions({
  listId,
  externalChatId = '',
  sheet,
  currency,
  onRename,
}: Sheet): OptionItemProps[] {
  const { navigate } = useNavigation<NavigationProp<Routes>>();
  const { handleEditStarredTool } = useEditStarredTool();
  const [confirmDeleteList] = useConfirmDeleteList({ listId, listType: 'ExpenseList' });
  const sayNotSaved = useNotSavedNotice();
  const editSheet = useEditExpenseSheet(sheet);
  const favorite = !sheet?.favorite;
  const showBudget = !sheet?.showBudget;
  return [
    {
      icon: 'StarOutline',
      iconSize: 20,
      title: favorite ? 'Bookmark this item' : 'Remove bookmark',
      onPress: () => {
        handleEditStarredTool({ id: listId, type: 'ExpenseList', favorite }).catch(sayNotSaved);
      },
    },
    {
      icon: 'DollarSquareOutline',
      title: showBudget ? 'Show a budget and balance' : 'Hide the budget and balance',
      onPress: () => {
        Analytics.track('toggle_budget_and_balance', showBudget);
        editSheet({ show_budget: showBudget });
      },
    },
    {
      icon: 'FolderArrowUp',
      title: 'Move to another folder',
      onPress: () => navigate('FolderPicker', { itemId: listId, toolType: 'ExpenseList', externalChatId }),
    },
    {
      icon: 'Currency',
      title: 'Change currency type',
      onPress: () => navigate('PreferredCurrency', { variant: 'list', currency }),
    },
    { icon: 'Pencil', title: 'Rename this expense sheet', onPress: onRename },
    { icon: 'Trash', title: 'Delete this expense sheet', onPress: confirmDeleteList },
  ];
}
