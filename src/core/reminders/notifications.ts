import type { NotificationContent } from '@/platform/notifications/notifications.types';

// The one place through which the app reaches the system's notifications.
export {
  cancelAllScheduledNotificationsAsync,
  hasPermission as hasAllowedPushNotifications,
  scheduleNotificationAsync,
  setBadgeCountAsync,
} from '@/platform/notifications/notifications';

/** What a notification's data path says: the linked path, the folder whose chat it is about, and a tag. */
export function readNotificationPath(path: string) {
  const [linked = '', query] = path.split('?', 2);
  const parameters = new URLSearchParams(query);
  return {
    path: linked,
    externalChatId: parameters.get('externalChatId') ?? undefined,
    trackingKey: parameters.get('trackingKey') ?? undefined,
  };
}

export const notificationContent = (body: string, path: string): NotificationContent => ({
  body,
  sound: 'default',
  data: { path },
});
