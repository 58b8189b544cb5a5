import { useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useEditPushNotificationSettingMutation } from '@/graphql/operations.generated';
import { type NotificationValues, notificationSettingsConfig } from './notificationSettingsConfig';

export function trackNotificationToggles(previous: NotificationValues, next: NotificationValues): void {
  for (const { pushNotificationSettingKey: key, analytics } of notificationSettingsConfig)
    if (next[key] !== previous[key]) Analytics.track(next[key] ? analytics.on : analytics.off);
}

const isSame = (a: NotificationValues, b: NotificationValues) =>
  notificationSettingsConfig.every(({ pushNotificationSettingKey: key }) => a[key] === b[key]);

/** Saves what the form says, one request after the other; after a failure the form says again what is saved. */
export function useSaveNotificationSettings(
  form: UseFormReturn<NotificationValues>,
  onTakenBack: (saved: NotificationValues) => void,
) {
  const [editSetting] = useEditPushNotificationSettingMutation();
  const sayNotSaved = useNotSavedNotice();
  const saved = useRef(form.getValues());
  const isSaving = useRef(false);

  return async (): Promise<void> => {
    if (isSaving.current) return;
    isSaving.current = true;
    try {
      while (!isSame(form.getValues(), saved.current)) {
        const pushNotificationSetting = { ...form.getValues() };
        trackNotificationToggles(saved.current, pushNotificationSetting);
        await editSetting({ variables: { input: { pushNotificationSetting } } });
        saved.current = pushNotificationSetting;
      }
    } catch (error) {
      sendError(error);
      sayNotSaved(error);
      form.reset(saved.current);
      onTakenBack(saved.current);
    } finally {
      isSaving.current = false;
    }
  };
}
