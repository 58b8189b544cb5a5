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
    if (!canOpen(screen as keyof Routes)) return;
    // The same link may come again.
    navigation.setParams({ listId: undefined } as never);
    navigation.navigate(screen as 'CheckList', params as Routes['CheckList']);
  });

  useEffect(() => {
    if (!listId) return;
    let isWanted = true;
    client.query({ query: ListDocument, variables: { listId } }).then(
      ({ data }) => {
        if (isWanted) open(data?.list ?? null);
      },
      (error) => {
        if (isWanted) sayNotOpened(error);
      },
    );
    return () => {
      isWanted = false;
    };
  }, [client, listId]);
}
