import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import type { Settings } from '@/core/state/settingsDefaults';

/** Changes some fields of one settings record as it is now. */
export const saveSettingsFields = <K extends 'calendar' | 'dashboard' | 'todosScreen'>(
  key: K,
  fields: Partial<Settings[K]>,
) => saveLocalSettings({ [key]: { ...getSettingsValue(key), ...fields } });
