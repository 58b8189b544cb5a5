import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { useConfirmAction } from '@/design/menus/useConfirmAction';

interface Place {
  externalChatId?: string | undefined;
  stackId?: string | undefined;
}

/** What a long press on a tile offers. */
export function useToolActionsMenu({ externalChatId, stackId }: Place) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const canOpen = useCanOpen();
  const [confirmAction] = useConfirmAction();
  const isInFolder = Boolean(externalChatId || stackId);

  const rearrange = () =>
    isInFolder
      ? navigation.navigate('RearrangeTools', { externalChatId, stackId })
      : navigation.navigate('StarredNavigator', { screen: 'RearrangeStarred' });
  const showToolActionsMenu = () => {
    if (canOpen(isInFolder ? 'RearrangeTools' : 'StarredNavigator'))
      confirmAction({ options: ['Rearrange tools'] }, [rearrange]);
  };
  return { showToolActionsMenu };
}
