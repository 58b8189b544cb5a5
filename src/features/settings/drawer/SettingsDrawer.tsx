import { ScrollView } from 'react-native';
import { useCurrentUser } from '@/app/data/useCurrentUser';
import { useCallbackAfterMount } from '@/app/navigation/useCallbackAfterMount';
import { usePlatformInsets } from '@/shared/components/layout/usePlatformInsets';
import { Box } from '@/shared/components/primitives/Box';
import { AppSettings } from './AppSettings';
import { FooterComponent } from './FooterComponent';
import { SettingsDrawerHeader } from './SettingsDrawerHeader';
import { ViewSpecificSettings, type ViewSpecificSettingsProps } from './ViewSpecificSettings';

export function SettingsDrawer(props: ViewSpecificSettingsProps) {
  const { top, bottom } = usePlatformInsets();
  const { refetch } = useCurrentUser();
  useCallbackAfterMount({
    executeFocusCallbackOnMount: true,
    onFocus: () => void refetch().catch(() => {}),
  });

  return (
    <Box flex={1} style={{ paddingTop: top }}>
      <SettingsDrawerHeader />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: bottom }}>
        <ViewSpecificSettings {...props} />
        <AppSettings />
        <FooterComponent />
      </ScrollView>
    </Box>
  );
}
