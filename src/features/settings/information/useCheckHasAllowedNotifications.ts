import { makeVar } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { useCallbackAfterMount } from '@/core/navigation/useCallbackAfterMount';
import { hasAllowedPushNotifications } from '@/core/reminders/notifications';
import { sendError } from '@/core/reporting/crashReporter';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';

const isAllowed = makeVar(false);

export const checkNotifications = (): Promise<void> =>
  hasAllowedPushNotifications().then((allowed) => void isAllowed(allowed), sendError);

/** Whether the system lets the app notify people; asked again whenever they may have changed it. */
export function useCheckHasAllowedNotifications(): boolean {
  useCallbackAfterMount({ executeFocusCallbackOnMount: true, onFocus: checkNotifications });
  useHandleAppStateChange({ onActive: checkNotifications });
  return useReactiveVar(isAllowed);
}
