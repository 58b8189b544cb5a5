import { type ComponentRef, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Box } from '@/design/primitives/Box';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { moveFocus } from '@/platform/focus/moveFocus';
import { AppSettings } from './AppSettings';
import { FooterComponent } from './FooterComponent';
import { SettingsDrawerHeader } from './SettingsDrawerHeader';
import { ViewSpecificSettings, type ViewSpecificSettingsProps } from './ViewSpecificSettings';

export function SettingsDrawer({ isOpen, ...props }: ViewSpecificSettingsProps & { isOpen: boolean }) {
  const { top, bottom } = usePlatformInsets();
  useCurrentUser('cache-and-network');
  const view = useRef<ComponentRef<typeof View>>(null);
  useEffect(() => (isOpen && view.current ? moveFocus(view.current) : undefined), [isOpen]);

  return (
    <Box ref={view} flex={1} role="dialog" aria-label="Settings" tabIndex={-1} style={{ paddingTop: top }}>
      <SettingsDrawerHeader onPressCloseDrawer={props.onPressCloseDrawer} />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={{ paddingBottom: bottom }}>
        <ViewSpecificSettings {...props} />
        <AppSettings />
        <FooterComponent />
      </ScrollView>
    </Box>
  );
}
