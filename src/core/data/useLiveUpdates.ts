import { useApolloClient } from '@apollo/client/react';
import { useEffect } from 'react';
import {
  ListTypeEnum,
  useDiscussionsChangedSubscription,
  useToolChangedSubscription,
} from '@/graphql/operations.generated';
import { contacts, tellChange } from './changes';
import { forgetClosed, forgetFolder } from './forgetClosed';
import { useTimeUpdates } from './useTimeUpdates';

/**
 * Hears, once for the whole app, what others change. Until the user of this session is known, `reactiveCurrentUserId` names
 * whoever was signed in before.
 */
export function useLiveUpdates(userId: string | undefined): void {
  const options = {
    variables: { userId: userId ?? '' },
    skip: !userId,
    // What is in view is read anew: a tool must not be called filled before it shows what was written into it.
    fetchPolicy: 'no-cache',
  } as const;
  useDiscussionsChangedSubscription({
    ...options,
    onData({ client, data }) {
      const { discussion, deletedObjects } = data.data?.userDiscussion ?? {};
      if (deletedObjects?.discussionId) forgetFolder(client.cache, deletedObjects.discussionId);
      tellChange({ discussionId: discussion?.id });
    },
  });
  useToolChangedSubscription({
    ...options,
    onData({ client, data }) {
      const { discussion, list, note, widget } = data.data?.userDiscussion ?? {};
      // It has left the folder, perhaps for one that isn't this user's.
      if (!list && !note && !widget) void forgetClosed(client);
      // Nothing is selected of an expense sheet.
      const listType = list && ('type' in list ? list.type : ListTypeEnum.ExpenseList);
      const tool = (note && 'Note') ?? (widget && 'Widget') ?? listType ?? undefined;
      tellChange({ discussionId: discussion?.id, tool });
    },
  });
  const client = useApolloClient();
  useEffect(() => {
    if (!userId) return;
    const asking = contacts.subscribe(() => void forgetClosed(client));
    return () => asking.unsubscribe();
  }, [client, userId]);
  useTimeUpdates();
}
