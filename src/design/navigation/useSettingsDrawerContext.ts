import { createContext, use } from 'react';

interface SettingsDrawer {
  /** Opens the drawer with the options of a tab. */
  openDrawer: (routeName: string) => void;
  closeDrawer: () => void;
}

export const SettingsDrawerContext = createContext<SettingsDrawer>({
  openDrawer: () => {},
  closeDrawer: () => {},
});

export const useSettingsDrawerContext = () => use(SettingsDrawerContext);
