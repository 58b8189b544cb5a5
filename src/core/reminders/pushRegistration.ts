import { extra } from '@/core/config/buildConfig';
import { Analytics } from '@/core/reporting/analytics';
import { reactiveApolloClient, reactiveSelectedChannelId } from '@/core/state/reactiveVariables';
import { removeCalendarSuggestionKey } from '@/core/state/settings';
import { CreateDeviceDocument } from '@/graphql/operations.generated';
import {
  askPermission,
  getPushToken,
  handleNotifications,
  hasPermission,
} from '@/platform/notifications/notifications';
import type { NotificationContent, ReceivedNotification } from '@/platform/notifications/notifications.types';
import {
  notificationContent,
  readNotificationPath,
  scheduleNotificationAsync,
  setBadgeCountAsync,
} from './notifications';

export function trackNotification({ path, trackingKey }: ReturnType<typeof readNotificationPath>): void {
  for (const event of ['opened_from_notification', 'notification_press'])
    Analytics.track(event, { path, trackingKey });
}

/** Shows what arrives while the app is open, but for messages of the chat on screen. */
function present({ path, badge }: ReceivedNotification): boolean {
  const read = readNotificationPath(path);
  trackNotification(read);
  if (badge !== undefined) setBadgeCountAsync(badge);
  const isReminder = read.path === 'discussion/events' || read.path === 'discussion/to-dos';
  return isReminder || !read.externalChatId || read.externalChatId !== reactiveSelectedChannelId();
}

/** Asks for permission if need be and tells the server how to reach this device. Gives nothing when refused. */
export async function registerForPushNotificationsAsync(): Promise<string | undefined> {
  // Reminders of the device itself need no push service, which may not answer for long.
  await handleNotifications(present);
  if (!(await hasPermission()) && !(await askPermission())) return undefined;
  const pushToken = await getPushToken(extra.eas?.projectId);
  isRegistered = true;
  removeCalendarSuggestionKey('allow-notifications');
  if (pushToken)
    reactiveApolloClient()
      ?.mutate({ mutation: CreateDeviceDocument, variables: { input: { pushToken } } })
      .catch(() => {});
  return pushToken;
}

let isRegistered = false;

/** For whenever people may have allowed notifications since the start. It asks for nothing. */
export async function registerOnceAllowed(): Promise<void> {
  if (!isRegistered && (await hasPermission())) await registerForPushNotificationsAsync();
}

/** For the debug screens. */
export async function testPushNotification(content: Partial<NotificationContent> = {}): Promise<void> {
  await registerForPushNotificationsAsync();
  const test = { ...notificationContent('This is a test push', ''), badge: 4 };
  await scheduleNotificationAsync({ ...test, ...content }, { seconds: 2 });
}
