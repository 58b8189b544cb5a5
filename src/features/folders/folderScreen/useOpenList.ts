import { useApolloClient } from '@apollo/client/react';
import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { Routes } from '@/core/navigation/routes';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { getScreenAndParamsByItemType } from '@/features/tools/toolTypes';
import { ListDocument, type ListQuery } from '@/graphql/operations.generated';

/** Opens the list that a link names on top of the folder. */
export function useOpenList(externalChatId: string | undefined, listId: string | undefined): void {
  const client = useApolloClient();
  const navigation = useNavigation<NavigationProp<Routes>>();
  const canOpen = useCanOpen();

  const sayNotOpened = useEffectEvent(useNotSavedNotice('Not opened'));

  const open = useEffectEvent((list: ListQuery['list']) => {
    if (!list?.id || !list.type) return;
    const { screen, params } = getScreenAndParamsByItemType(externalChatId, list.id, list.type);
    if (canOpen(screen as keyof Routes))
      navigation.navigate(screen as 'CheckList', params as Routes['CheckList']);
  });

  useEffect(() => {
    if (!listId) return;
    // The link itself may come over a tool that is open.
    const wasInFront = navigation.isFocused();
    let isWanted = true;
    /** Unless somebody has opened another tool by now. */
    const answer = (go: () => void) => {
      if (!isWanted) return;
      // The same link may come again.
      navigation.setParams({ listId: undefined } as never);
      if (navigation.isFocused() || !wasInFront) go();
    };
    client.query({ query: ListDocument, variables: { listId } }).then(
      ({ data }) => answer(() => open(data?.list ?? null)),
      (error) => answer(() => sayNotOpened(error)),
    );
    return () => {
      isWanted = false;
    };
  }, [client, navigation, listId]);
}
