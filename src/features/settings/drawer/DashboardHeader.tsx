import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { IconButton } from '@/design/headers/IconButton';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { useSettingsDrawerContext } from './useSettingsDrawerContext';

/** The header of a tab, whose options the drawer shows. */
export function DashboardHeader({ tab }: { tab: 'Folders' | 'Todos' }) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { openDrawer } = useSettingsDrawerContext();
  return (
    <ScreenHeader
      variant="centeredTitle"
      titleWidthRatio={6}
      LeftAlignedComponent={
        <IconButton
          icon="Hamburger"
          accessibilityLabel="Settings"
          size={22}
          onPress={() => openDrawer(tab)}
        />
      }
      RightAlignedComponent={
        <IconButton
          icon="StarOutline"
          accessibilityLabel="Bookmarked tools"
          size={25}
          onPress={() => navigation.navigate('StarredNavigator')}
        />
      }
    />
  );
}
