import { ScrollView } from 'react-native';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Box } from '@/design/primitives/Box';
import { AppSettings } from './AppSettings';
import { FooterComponent } from './FooterComponent';
import { SettingsDrawerHeader } from './SettingsDrawerHeader';
import { ViewSpecificSettings, type ViewSpecificSettingsProps } from './ViewSpecificSettings';

export function SettingsDrawer(props: ViewSpecificSettingsProps) {
  const { top, bottom } = usePlatformInsets();
  useCurrentUser('cache-and-network');

  return (
    <Box flex={1} style={{ paddingTop: top }}>
      <SettingsDrawerHeader onPressCloseDrawer={props.onPressCloseDrawer} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: bottom }}>
        <ViewSpecificSettings {...props} />
        <AppSettings />
        <FooterComponent />
      </ScrollView>
    </Box>
  );
}
