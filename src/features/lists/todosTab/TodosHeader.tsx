import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/app/navigation/routes';
import { useSettingsDrawerContext } from '@/features/settings/drawer/useSettingsDrawerContext';
import { IconButton } from '@/shared/components/headers/IconButton';
import { ScreenHeader } from '@/shared/components/headers/ScreenHeader';

export function TodosHeader() {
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
          onPress={() => openDrawer('Todos')}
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
