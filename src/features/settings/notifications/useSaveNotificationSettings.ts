import { useEffect, useEffectEvent, useRef } from 'react';
import type { UseFormReturn } from 'react-hook-form';
import { changedFields } from '@/core/data/changedFields';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import {
  type PushNotificationSettingsInfoFragment,
  useEditPushNotificationSettingMutation,
} from '@/graphql/operations.generated';
import {
  flagsOf,
  type NotificationKey,
  type NotificationValues,
  notificationSettingsConfig,
} from './notificationSettingsConfig';

export function trackNotificationToggles(previous: NotificationValues, next: NotificationValues): void {
  for (const { pushNotificationSettingKey: key, analytics } of notificationSettingsConfig)
    if (next[key] !== previous[key]) Analytics.track(next[key] ? analytics.on : analytics.off);
}

/** Saves what is switched, one request after the other; after a failure the form says again what is saved. */
export function useSaveNotificationSettings(
  form: UseFormReturn<NotificationValues>,
  record: PushNotificationSettingsInfoFragment,
  onTakenBack: (saved: NotificationValues) => void,
) {
  const [editSetting] = useEditPushNotificationSettingMutation();
  const sayNotSaved = useNotSavedNotice();
  const saved = useRef(flagsOf(record));
  const isSaving = useRef(false);

  /** The same person may have switched something on another device. */
  const follow = (stored: PushNotificationSettingsInfoFragment) => {
    const before = saved.current;
    saved.current = flagsOf(stored);
    for (const key of Object.keys(changedFields(saved.current, before)) as NotificationKey[])
      if (form.getValues(key) === before[key]) form.setValue(key, saved.current[key]);
  };
  const followRecord = useEffectEvent(() => {
    if (!isSaving.current) follow(record);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another record is a reason.
  useEffect(() => followRecord(), [record]);

  return async (): Promise<void> => {
    if (isSaving.current) return;
    isSaving.current = true;
    const isChanged = () => Object.keys(changedFields(form.getValues(), saved.current)).length > 0;
    try {
      while (isChanged()) {
        const [before, next] = [saved.current, { ...form.getValues() }];
        trackNotificationToggles(before, next);
        const { data } = await editSetting({
          variables: { input: { pushNotificationSetting: next } },
          context: { before },
        });
        saved.current = next;
        const stored = data?.editPushNotificationSetting?.pushNotificationSetting;
        if (stored) follow(stored);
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
