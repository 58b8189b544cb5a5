import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { Drawer } from 'react-native-drawer-layout';
import { useSurface } from '@/design/layout/useSurface';
import { useMenu } from '@/design/modals/useMenu';
import { SettingsDrawerContext } from '@/design/navigation/useSettingsDrawerContext';
import { SettingsDrawer } from './SettingsDrawer';

/** Longer than the drawer takes to slide out. Closed before it has begun to slide in, it doesn't tell of its end. */
const LEAVING_MS = 600;

const WIDTHS = { phone: '85%', tabletPortrait: '50%', tabletLandscape: '35%' } as const;

interface DrawerState {
  routeName: string;
  /** False while the drawer slides out of sight; then it forgets everything. */
  isOpen: boolean;
}

/** Wraps the tabs; whatever is inside can open the drawer over them. */
export function SettingsDrawerContextProvider({ children }: { children: ReactNode }) {
  const { Surface } = useSurface();
  const isFocused = useIsFocused();
  const [state, setState] = useState<DrawerState>();
  const [drawer] = useState(() => ({
    openDrawer: (routeName: string) => setState({ routeName, isOpen: true }),
    closeDrawer: () => setState((now) => now && { ...now, isOpen: false }),
  }));
  const { closeDrawer } = drawer;
  const isOpen = state?.isOpen ?? false;

  useMenu(closeDrawer, isOpen && isFocused);
  useEffect(() => {
    if (isOpen) return;
    const timer = setTimeout(() => setState(undefined), LEAVING_MS);
    return () => clearTimeout(timer);
  }, [isOpen]);

  return (
    <SettingsDrawerContext value={drawer}>
      <Drawer
        open={isOpen}
        onOpen={() => {}}
        onClose={closeDrawer}
        drawerPosition="left"
        drawerType="front"
        swipeEnabled={false}
        drawerStyle={{ width: Surface.select(WIDTHS) }}
        renderDrawerContent={() => state && <SettingsDrawer {...state} onPressCloseDrawer={closeDrawer} />}
      >
        {children}
      </Drawer>
    </SettingsDrawerContext>
  );
}
