import { isDevice } from 'expo-device';
import * as Notifications from 'expo-notifications';
import type {
  NotificationContent,
  NotificationTrigger,
  PlannedNotification,
  PresentationHandler,
  ReceivedNotification,
  TapListener,
} from './notifications.types';

const CHANNEL = 'default';
const { SchedulableTriggerInputTypes: Types } = Notifications;

function toSystemTrigger(trigger: NotificationTrigger): Notifications.SchedulableNotificationTriggerInput {
  if (trigger instanceof Date) return { type: Types.DATE, date: trigger, channelId: CHANNEL };
  if ('seconds' in trigger) return { type: Types.TIME_INTERVAL, ...trigger, channelId: CHANNEL };
  const { hour, minute, weekday } = trigger;
  if (weekday === undefined) return { type: Types.DAILY, hour, minute, channelId: CHANNEL };
  return { type: Types.WEEKLY, weekday, hour, minute, channelId: CHANNEL };
}

// The system hands back only what it made of a trigger; the planned set keeps what the app asked for.
let planned: PlannedNotification[] = [];
export const plannedNotifications = (): readonly PlannedNotification[] => planned;

export async function scheduleNotificationAsync(
  content: NotificationContent,
  trigger: NotificationTrigger,
): Promise<void> {
  planned.push({ content, trigger });
  // The system is always on time.
  const { until, ...shown } = content;
  await Notifications.scheduleNotificationAsync({
    content: { ...shown, data: { ...content.data } },
    trigger: toSystemTrigger(trigger),
  });
}

export async function cancelAllScheduledNotificationsAsync(): Promise<void> {
  planned = [];
  await Notifications.cancelAllScheduledNotificationsAsync();
}

export async function setBadgeCountAsync(count: number): Promise<void> {
  await Notifications.setBadgeCountAsync(count);
}

export const hasPermission = async (): Promise<boolean> =>
  (await Notifications.getPermissionsAsync()).granted;
export const askPermission = async (): Promise<boolean> =>
  (await Notifications.requestPermissionsAsync()).granted;

/** The address under which the push service reaches this device; empty where there is none. */
export async function getPushToken(projectId?: string): Promise<string> {
  if (!isDevice) return '';
  try {
    return (await Notifications.getExpoPushTokenAsync({ projectId })).data;
  } catch {
    return '';
  }
}

function received({ request: { content } }: Notifications.Notification): ReceivedNotification {
  const { path } = content.data ?? {};
  return { path: typeof path === 'string' ? path : '', badge: content.badge ?? undefined };
}

export async function handleNotifications(handler: PresentationHandler): Promise<void> {
  Notifications.setNotificationHandler({
    handleNotification: async (notification) => {
      const shown = handler(received(notification));
      return {
        shouldShowBanner: shown,
        shouldShowList: shown,
        shouldPlaySound: shown,
        shouldSetBadge: false,
      };
    },
  });
  await Notifications.setNotificationChannelAsync(CHANNEL, {
    name: 'default',
    importance: Notifications.AndroidImportance.MAX,
    vibrationPattern: [0, 250, 250, 250],
    lightColor: '#FF231F7C',
  });
}

export function onNotificationTap(listener: TapListener): () => void {
  const hear = ({ notification }: Notifications.NotificationResponse) => {
    Notifications.clearLastNotificationResponse();
    listener(received(notification));
  };
  const subscription = Notifications.addNotificationResponseReceivedListener(hear);
  // The tap that started the app came before anybody could listen. Its screen is there once all have mounted.
  const first = setTimeout(() => {
    const response = Notifications.getLastNotificationResponse();
    if (response) hear(response);
  });
  return () => {
    clearTimeout(first);
    subscription.remove();
  };
}
