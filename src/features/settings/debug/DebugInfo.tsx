import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import type { NestedScreen, Routes } from '@/core/navigation/routes';
import { Analytics } from '@/core/reporting/analytics';
import { crash, sendTestError } from '@/core/reporting/crashReporter';
import { loadLocalSettings, saveLocalSettings } from '@/core/state/settings';
import { defaultSettings } from '@/core/state/settingsDefaults';
import { SettingButton } from '@/design/buttons/SettingButton';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { SectionLabel } from '../drawer/SectionLabel';
import { DeviceInfo } from './DeviceInfo';
import { recordRequests } from './requestLog';

const SCREENS = [
  ['GraphQL cache', 'GraphQLCacheDisplay'],
  ['Build console', 'Console'],
  ['Network log', 'NetworkLog'],
  ['Test push notifications', 'TestPushNotification'],
  ['Test in-app notifications', 'TestInAppNotification'],
  ['Test video player', 'VideoTest'],
  ['Test video playlist', 'VideoPlaylistTest'],
  ['Test DraggableFlatList', 'DraggableFlatListTest'],
  ['Test recipe importing', 'RecipeImportTest'],
] as const;

/** Where the staff looks into the app. */
export function DebugInfo() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const close = useCloseScreen();
  useEffect(recordRequests, []);
  const open = (place: NestedScreen) => navigation.navigate('SettingsStack', place);
  const resetSettings = async () => {
    await saveLocalSettings(defaultSettings(false));
    await loadLocalSettings();
    close();
  };
  return (
    <ScrollView>
      <SectionLabel label="More info" />
      {SCREENS.map(([label, screen]) => (
        <SettingButton key={screen} label={label} showChevron onPress={() => open({ screen })} />
      ))}
      <SectionLabel label="Resets" />
      <SettingButton label="Crash app" labelColor="error" onPress={crash} />
      <SettingButton label="Reset persisted state" labelColor="error" onPress={resetSettings} />
      <SectionLabel label="Errors and notifications" />
      <SettingButton label="Test error" labelColor="error" onPress={sendTestError} />
      <SettingButton
        label="Test refresh token"
        labelColor="blue"
        onPress={() => open({ screen: 'RefreshToken' })}
      />
      <SettingButton
        label="Test analytics event"
        labelColor="blue"
        onPress={() => Analytics.track('test_event', { testProperty: 'hello world' })}
      />
      <SectionLabel label="App info" />
      <DeviceInfo />
    </ScrollView>
  );
}
