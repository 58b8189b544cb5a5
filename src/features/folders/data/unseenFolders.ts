import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';

/** Keeps or drops a new folder among those whose introduction is still to come. */
export function saveUnseenExternalChatIds(externalChatId: string, remove = false) {
  const ids = getSettingsValue('unseenExternalChatIds');
  return saveLocalSettings({
    unseenExternalChatIds: remove ? ids.filter((id) => id !== externalChatId) : [...ids, externalChatId],
  });
}
