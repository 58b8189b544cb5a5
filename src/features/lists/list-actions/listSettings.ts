import { DEFAULT_LIST_SETTINGS } from '@/app/config/constants';
import { getSettingsValue, saveLocalSettings, useReactiveSettings } from '@/app/state/settings';
import type { ListSettings } from '@/app/state/settingsDefaults';

/** How this device shows a list. */
export const getListSettings = (listId: string): ListSettings =>
  getSettingsValue('lists')[listId] ?? DEFAULT_LIST_SETTINGS;

export const useListSettings = (listId: string): ListSettings =>
  useReactiveSettings('lists')[listId] ?? DEFAULT_LIST_SETTINGS;

export function changeListSettings(listId: string, change: Partial<ListSettings>): void {
  const lists = getSettingsValue('lists');
  saveLocalSettings({ lists: { ...lists, [listId]: { ...getListSettings(listId), ...change } } });
}
