import { useNavigation } from '@react-navigation/native';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import { getReadableToolType } from '@/core/texts/readableToolType';
import type { OptionItemProps } from '@/design/menus/OptionItem';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useEditStarredTool } from '@/features/tools/useEditStarredTool';
import type { ListTypeEnum } from '@/graphql/operations.generated';

interface Tool {
  listId: string;
  listType: ListTypeEnum;
  externalChatId?: string | undefined;
  favorite: boolean;
}

/** The rows that the menus of all lists have. */
export function useToolOptions({ listId, listType, externalChatId = '', favorite }: Tool) {
  const { navigate } = useNavigation();
  const canOpen = useCanOpen();
  const { handleEditStarredTool } = useEditStarredTool();
  const sayNotSaved = useNotSavedNotice();
  return {
    bookmark: {
      icon: 'StarOutline',
      iconSize: 20,
      title: favorite ? 'Remove bookmark' : 'Bookmark this item',
      onPress: () => {
        handleEditStarredTool({ id: listId, type: listType, favorite: !favorite }).catch(sayNotSaved);
      },
    },
    /** Left out where there is no folder picker. */
    move: canOpen('FolderPicker')
      ? [
          {
            icon: 'FolderArrowUp' as const,
            title: 'Move to another folder',
            onPress: () => navigate('FolderPicker', { itemId: listId, toolType: listType, externalChatId }),
          },
        ]
      : [],
    destroy: (onPress: () => void) => ({
      icon: 'Trash' as const,
      title: `Delete this ${getReadableToolType(listType).toLowerCase()}`,
      onPress,
    }),
  } satisfies Record<
    string,
    OptionItemProps | OptionItemProps[] | ((onPress: () => void) => OptionItemProps)
  >;
}
