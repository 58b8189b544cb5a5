import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { IconButton } from '@/design/headers/IconButton';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import type { ComponentInput } from '@/design/primitives/renderPropsComponent';
import { useSettingsDrawerContext } from './useSettingsDrawerContext';

interface DashboardHeaderProps {
  /** The tab whose options the drawer shows. */
  tab: 'Calendar' | 'Folders' | 'Todos';
  TitleComponent?: ComponentInput;
  /** Called before the drawer opens. */
  onPressSettings?: () => void;
}

/** The header of the tabs. */
export function DashboardHeader({ tab, TitleComponent, onPressSettings }: DashboardHeaderProps) {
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
      TitleComponent={TitleComponent}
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
