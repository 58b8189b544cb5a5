import { useApolloClient, useReactiveVar } from '@apollo/client/react';
import { reactiveCurrentUserUnreadCounts } from '@/core/state/reactiveVariables';
import { CurrentUserUnreadActivityCountDocument } from '@/graphql/operations.generated';

/** The unread counters, and a function that asks the server for them anew. */
export function useGetUnreadCount() {
  const client = useApolloClient();
  const unread = useReactiveVar(reactiveCurrentUserUnreadCounts);
  const getUnreadCount = async () => {
    const query = CurrentUserUnreadActivityCountDocument;
    const answer = await client.query({ query, fetchPolicy: 'network-only' }).catch(() => undefined);
    if (!answer) return;
    const user = answer.data?.currentUser;
    reactiveCurrentUserUnreadCounts({
      updates: user?.tarvoUpdateUnreadCount ?? 0,
      activity: user?.unreadActivityCount ?? 0,
      messages: user?.unreadMessageCount ?? 0,
      badge: user?.totalBadgeCount ?? 0,
    });
  };
  return { getUnreadCount, unread };
}
