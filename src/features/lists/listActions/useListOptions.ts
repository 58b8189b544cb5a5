import { useNavigation } from '@react-navigation/native';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import { getReadableToolType } from '@/core/texts/readableToolType';
import type { OptionItemProps } from '@/design/menus/OptionItem';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useEditList } from '@/features/folders/tools/useEditList';
import { useEditStarredTool } from '@/features/folders/toolTile/useEditStarredTool';
import { TaskStatus } from '@/graphql/operations.generated';
import { changeListSettings } from './listSettings';
import type { ListTool } from './useListTool';

/** The rows that the menus of the list tools are made of. */
export function useListOptions({ listId, listType, externalChatId = '', list, settings }: ListTool) {
  const { navigate } = useNavigation();
  const canOpen = useCanOpen();
  const { handleEditStarredTool } = useEditStarredTool();
  const { handleEditListBulkItemsStatus } = useEditList({ listType });
  const sayNotSaved = useNotSavedNotice();
  const { showCheckedItems } = settings;
  const completedCount = list?.completedCount ?? 0;
  const setAll = (status: TaskStatus) => () =>
    void handleEditListBulkItemsStatus(listId, status).catch(sayNotSaved);
  const label = getReadableToolType(listType).toLowerCase();

  return {
    bookmark: {
      icon: 'StarOutline',
      title: list?.favorite ? 'Remove bookmark' : 'Bookmark this item',
      onPress: () => {
        handleEditStarredTool({ id: listId, type: listType, favorite: !list?.favorite }).catch(sayNotSaved);
      },
    },
    checkedItems: {
      icon: showCheckedItems ? 'EyeSlash' : 'Eye',
      title: showCheckedItems ? 'Hide checked items' : 'Show checked items',
      count: completedCount,
      onPress: () => changeListSettings(listId, { showCheckedItems: !showCheckedItems }),
    },
    uncheckAll: {
      icon: 'CircleOutline',
      title: 'Uncheck all items',
      count: completedCount,
      onPress: setAll(TaskStatus.pending),
    },
    checkAll: {
      icon: 'CheckCircle',
      title: 'Check all items',
      count: list?.pendingCount ?? 0,
      onPress: setAll(TaskStatus.complete),
    },
    deleteChecked: (onPress: () => void) => ({
      ...({ icon: 'XCloseCircle', title: 'Delete all checked items' } as const),
      count: completedCount,
      onPress,
    }),
    share: (onPress: () => void) => ({
      ...({ icon: 'ArrowUpFromBracket', title: `Share this ${label}` } as const),
      onPress,
    }),
    /** Left out where there is no folder picker. */
    move: canOpen('FolderPicker')
      ? [
          {
            ...({ icon: 'FolderArrowUp', title: 'Move to another folder' } as const),
            onPress: () => navigate('FolderPicker', { itemId: listId, toolType: listType, externalChatId }),
          },
        ]
      : [],
    destroy: (onPress: () => void) => ({
      ...({ icon: 'Trash', title: `Delete this ${label}` } as const),
      onPress,
    }),
  } satisfies Record<
    string,
    OptionItemProps | OptionItemProps[] | ((onPress: () => void) => OptionItemProps)
  >;
}
