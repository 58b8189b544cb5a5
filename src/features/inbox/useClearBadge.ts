import { sendError } from '@/core/reporting/crashReporter';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useClearBadgeMutation } from '@/graphql/operations.generated';
import { setBadgeCountAsync } from '@/platform/notifications/notifications';
import { useGetUnreadCount } from './useGetUnreadCount';

/** "Mark all as read". */
export function useClearBadge() {
  const { getUnreadCount } = useGetUnreadCount();
  const [clear] = useClearBadgeMutation();
  const sayNotMarked = useNotSavedNotice('Not marked as read');
  const clearBadge = async () => {
    try {
      const { data } = await clear();
      const user = data?.clearBadge?.user;
      if (!user) return;
      setBadgeCountAsync(user.totalBadgeCount ?? 0);
      await getUnreadCount();
    } catch (error) {
      sendError(error);
      sayNotMarked(error);
    }
  };
  return { clearBadge };
}
