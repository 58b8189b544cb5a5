import { useEffect } from 'react';
import { AppState } from 'react-native';
import { openPathAlone } from '@/core/navigation/linking';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { onNotificationTap } from '@/platform/notifications/notifications';
import type { ReceivedNotification } from '@/platform/notifications/notifications.types';
import { readNotificationPath } from './notifications';
import {
  registerForPushNotificationsAsync,
  registerOnceAllowed,
  trackNotification,
} from './pushRegistration';

function openNotification({ path }: ReceivedNotification): void {
  trackNotification(readNotificationPath(path));
  if (!path && AppState.currentState === 'active') return;
  openPathAlone(path);
}

const sayFailed = (error: unknown) => console.warn('No notifications', error);

export function useHandleNotifications(): void {
  useEffect(() => {
    registerForPushNotificationsAsync().catch(sayFailed);
    return onNotificationTap(openNotification);
  }, []);
  useHandleAppStateChange({ onActive: () => void registerOnceAllowed().catch(sayFailed) });
}
