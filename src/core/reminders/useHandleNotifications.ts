import { useEffect } from 'react';
import { AppState } from 'react-native';
import { openPath } from '@/core/navigation/linking';
import { openRoute } from '@/core/navigation/navigationRef';
import { onNotificationTap } from '@/platform/notifications/notifications';
import type { ReceivedNotification } from '@/platform/notifications/notifications.types';
import { readNotificationPath } from './notifications';
import { registerForPushNotificationsAsync, trackNotification } from './pushRegistration';

function openNotification({ path }: ReceivedNotification): void {
  trackNotification(readNotificationPath(path));
  if (!path && AppState.currentState === 'active') return;
  openRoute('Dashboard', undefined, { pop: true });
  openPath(path);
}

export function useHandleNotifications(): void {
  useEffect(() => {
    registerForPushNotificationsAsync().catch((error) => console.warn('No notifications', error));
    return onNotificationTap(openNotification);
  }, []);
}
