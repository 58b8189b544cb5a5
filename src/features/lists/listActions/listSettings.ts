import { DEFAULT_LIST_SETTINGS } from '@/core/config/constants';
import { getSettingsValue, saveLocalSettings, useReactiveSettings } from '@/core/state/settings';
import type { ListSettings } from '@/core/state/settingsDefaults';

/** How this device shows a list. */
export const getListSettings = (listId: string): ListSettings =>
  getSettingsValue('lists')[listId] ?? DEFAULT_LIST_SETTINGS;

export const useListSettings = (listId: string): ListSettings =>
  useReactiveSettings('lists')[listId] ?? DEFAULT_LIST_SETTINGS;

export function changeListSettings(listId: string, change: Partial<ListSettings>): void {
  const lists = getSettingsValue('lists');
  saveLocalSettings({ lists: { ...lists, [listId]: { ...getListSettings(listId), ...change } } });
}
