import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { Drawer } from 'react-native-drawer-layout';
import { useSurface } from '@/design/layout/useSurface';
import { useMenu } from '@/design/modals/useMenu';
import { SettingsDrawerContext } from '@/design/navigation/useSettingsDrawerContext';
import { SettingsDrawer } from './SettingsDrawer';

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

  return (
    <SettingsDrawerContext value={drawer}>
      <Drawer
        open={isOpen}
        onOpen={() => {}}
        onClose={closeDrawer}
        onTransitionEnd={() => setState((now) => (now?.isOpen ? now : undefined))}
        drawerPosition="left"
        drawerType="front"
        swipeEnabled={false}
        drawerStyle={{ width: Surface.select(WIDTHS) }}
        renderDrawerContent={() =>
          state && <SettingsDrawer routeName={state.routeName} onPressCloseDrawer={closeDrawer} />
        }
      >
        {children}
      </Drawer>
    </SettingsDrawerContext>
  );
}
