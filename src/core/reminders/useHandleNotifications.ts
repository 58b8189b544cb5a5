import { useEffect } from 'react';
import { AppState } from 'react-native';
import { openPathAlone } from '@/core/navigation/linking';
import {
  addCalendarSuggestionKey,
  getSettingsValue,
  removeCalendarSuggestionKey,
  saveLocalSettings,
} from '@/core/state/settings';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { browserAnswer } from '@/platform/notifications/browserAnswer';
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

const OFFERED = 'notifications-offered';

/** Some browsers ask only when something is pressed: the calendar offers it, once in each, until it is decided. */
function offerOnce(): void {
  const answer = browserAnswer();
  if (answer === 'denied') removeCalendarSuggestionKey('allow-notifications');
  const done = getSettingsValue('migrationOmissionKeys');
  if (answer !== 'default' || done.includes(OFFERED)) return;
  saveLocalSettings({ migrationOmissionKeys: [...done, OFFERED] });
  addCalendarSuggestionKey('allow-notifications');
}

const sayFailed = (error: unknown) => console.warn('No notifications', error);

export function useHandleNotifications(): void {
  useEffect(() => {
    registerForPushNotificationsAsync().catch(sayFailed).then(offerOnce);
    return onNotificationTap(openNotification);
  }, []);
  useHandleAppStateChange({ onActive: () => void registerOnceAllowed().catch(sayFailed) });
}
