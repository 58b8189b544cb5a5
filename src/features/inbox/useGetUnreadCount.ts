import { useReactiveVar } from '@apollo/client/react';
import { reactiveCurrentUserUnreadCounts } from '@/core/state/reactiveVariables';
import { useCurrentUserUnreadActivityCountLazyQuery } from '@/graphql/operations.generated';

/** The unread counters, and a function that asks the server for them anew. */
export function useGetUnreadCount() {
  const [ask] = useCurrentUserUnreadActivityCountLazyQuery({ fetchPolicy: 'network-only' });
  const unread = useReactiveVar(reactiveCurrentUserUnreadCounts);
  const getUnreadCount = async () => {
    // A request that ends with the screen that made it rejects.
    const answer = await ask().catch(() => undefined);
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
