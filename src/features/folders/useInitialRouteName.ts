import { useState } from 'react';
import { getSettingsValue } from '@/core/state/settings';

/** The tab that the dashboard opens on: the first of the user's order that exists. The "Add" button is no tab. */
export function useInitialRouteName(tabs: readonly string[]): string | undefined {
  const [name] = useState(() =>
    getSettingsValue('navigationSortOrder').find((entry) => tabs.includes(entry)),
  );
  return name;
}
