import { getReadableToolType } from '@/core/texts/readableToolType';
import type { OptionItemProps } from '@/design/menus/OptionItem';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { sendTicksFirst } from '@/features/tools/ticks/ticks';
import { useEditList } from '@/features/tools/useEditList';
import { TaskStatus } from '@/graphql/operations.generated';
import { changeListSettings } from './listSettings';
import type { ListTool } from './useListTool';
import { useToolOptions } from './useToolOptions';

/** The rows that the menus of the lists with items to tick are made of. */
export function useListOptions({ listId, listType, externalChatId, list, settings }: ListTool) {
  const toolOptions = useToolOptions({
    listId,
    listType,
    externalChatId,
    favorite: list?.favorite ?? false,
  });
  const { handleEditListBulkItemsStatus } = useEditList({ listType });
  const sayNotSaved = useNotSavedNotice();
  const { showCheckedItems } = settings;
  const completedCount = list?.completedCount ?? 0;
  const setAll = (status: TaskStatus) => () =>
    void sendTicksFirst(listId)
      .then(() => handleEditListBulkItemsStatus(listId, status))
      .catch(sayNotSaved);

  return {
    ...toolOptions,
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
      ...({
        icon: 'ArrowUpFromBracket',
        title: `Share this ${getReadableToolType(listType).toLowerCase()}`,
      } as const),
      onPress,
    }),
  } satisfies Record<
    string,
    OptionItemProps | OptionItemProps[] | ((onPress: () => void) => OptionItemProps)
  >;
}
