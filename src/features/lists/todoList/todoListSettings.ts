import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import type { ListSettings } from '@/core/state/settingsDefaults';

export const DEFAULT_SORT_TYPE = 'custom';

export const DEFAULT_TODO_LIST_SETTINGS: ListSettings = {
  showCheckedItems: false,
  sortType: DEFAULT_SORT_TYPE,
  showInstacartButton: false,
};

/** What is done leaves a to-do list, unless somebody wants to see it. */
export function setDefaultTodoListSettings(listId: string): void {
  saveLocalSettings({ lists: { ...getSettingsValue('lists'), [listId]: DEFAULT_TODO_LIST_SETTINGS } });
}
