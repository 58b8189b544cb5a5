import { useEffect } from 'react';
import { setBadgeCountAsync } from '@/core/reminders/notifications';
import { useCurrentUserUnreadActivityCountQuery } from '@/graphql/operations.generated';

/** Keeps the number on the app icon. Returns the function that counts anew. */
export function useCurrentUserUnreadActivityCountQueryWithBadgeSet() {
  const { data, refetch } = useCurrentUserUnreadActivityCountQuery();
  const currentUser = data?.currentUser;
  useEffect(() => {
    if (currentUser) setBadgeCountAsync(currentUser.totalBadgeCount ?? 0);
  }, [currentUser]);
  return refetch;
}
