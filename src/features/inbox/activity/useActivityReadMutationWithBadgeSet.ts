import { useMarkActivitiesAsReadMutation } from '@/graphql/operations.generated';
import { setBadgeCountAsync } from '@/platform/notifications/notifications';

/** Gives a function that marks all activities as read. Nobody waits for its answer. */
export function useActivityReadMutationWithBadgeSet(): () => void {
  const [markAsRead] = useMarkActivitiesAsReadMutation({
    onCompleted: ({ editActivityRead }) => {
      if (editActivityRead) setBadgeCountAsync(editActivityRead.user?.totalBadgeCount ?? 0);
    },
  });
  return () => {
    markAsRead({ variables: { input: { markAllAsRead: true, activityIds: [] } } }).catch(() => {});
  };
}
