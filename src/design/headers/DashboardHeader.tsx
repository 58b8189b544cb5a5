import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { useSettingsDrawerContext } from '@/design/navigation/useSettingsDrawerContext';
import { HeaderSearchBar } from './HeaderSearchBar';
import { IconButton } from './IconButton';
import { ScreenHeader } from './ScreenHeader';

interface DashboardHeaderProps {
  /** The tab whose options the drawer shows. */
  tab: 'Calendar' | 'Folders' | 'MessagesStack' | 'Todos';
  /** Called before the drawer opens. */
  onPressSettings?: () => void;
}

/** The header of the tabs. */
export function DashboardHeader({ tab, onPressSettings }: DashboardHeaderProps) {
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
          onPress={() => {
            onPressSettings?.();
            openDrawer(tab);
          }}
        />
      }
      TitleComponent={HeaderSearchBar}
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
