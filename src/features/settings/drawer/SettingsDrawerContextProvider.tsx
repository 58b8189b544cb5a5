import { useIsFocused } from '@react-navigation/native';
import { type ReactNode, useState } from 'react';
import { Drawer } from 'react-native-drawer-layout';
import { useSurface } from '@/design/layout/useSurface';
import { useLingering } from '@/design/modals/useLingering';
import { useMenu } from '@/design/modals/useMenu';
import { SettingsDrawerContext } from '@/design/navigation/useSettingsDrawerContext';
import { SettingsDrawer } from './SettingsDrawer';

/** Longer than the drawer takes to slide out. Closed before it has begun to slide in, it doesn't tell of its end. */
const LEAVING_MS = 600;

const WIDTHS = { phone: '85%', tabletPortrait: '50%', tabletLandscape: '35%' } as const;

interface DrawerState {
  routeName: string;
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
  const isThere = useLingering(isOpen, LEAVING_MS);

  useMenu(closeDrawer, isOpen && isFocused);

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
        renderDrawerContent={() =>
          isThere && state && <SettingsDrawer {...state} onPressCloseDrawer={closeDrawer} />
        }
      >
        {children}
      </Drawer>
    </SettingsDrawerContext>
  );
}
