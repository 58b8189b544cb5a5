import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { Linking } from 'react-native';
import { PRIVACY_POLICY_URL, SUPPORT_URL, TERMS_OF_USE_URL, YOUTUBE_URL } from '@/core/config/constants';
import type { RouteName, Routes } from '@/core/navigation/routes';
import { openSupportMailToFromError, openSupportMailToFromFeedback } from '@/core/reporting/support';
import { logOut } from '@/core/session/logout';
import { getSettingsValue, saveLocalSettings, useReactiveSettings } from '@/core/state/settings';
import { formatCurrency, getCurrencyLocale } from '@/features/expenses/currency';
import {
  DefaultEventsFolderButton,
  DefaultMealPlanButton,
  DefaultRecipesButton,
  DefaultTasksFolderButton,
} from './DefaultListButtons';
import { OptionToggleButton } from './OptionToggleButton';
import { SectionLabel } from './SectionLabel';
import { SettingButton } from './SettingButton';

/** The settings that every tab's drawer ends with. */
export function AppSettings() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const showFolderColorSidebar = useReactiveSettings('showFolderColorSidebar');
  const currency = useReactiveSettings('currency');
  const openSettings = (screen: RouteName, params?: object) =>
    navigation.navigate('SettingsStack', { screen, params });
  return (
    <>
      <SectionLabel label="App preferences" />
      <DefaultEventsFolderButton />
      <DefaultTasksFolderButton />
      <DefaultMealPlanButton />
      <DefaultRecipesButton />
      <SettingButton label="Customize navigation" onPress={() => openSettings('CustomizeNavigation')} />
      <OptionToggleButton
        label="Show folder color sidebar"
        selected={showFolderColorSidebar}
        onPress={() =>
          saveLocalSettings({ showFolderColorSidebar: !getSettingsValue('showFolderColorSidebar') })
        }
      />
      <SettingButton
        label="Currency"
        description={`${getCurrencyLocale(currency).name} (${formatCurrency(0, currency)[0]})`}
        onPress={() => openSettings('PreferredCurrency', { variant: 'default' })}
      />
      <SectionLabel label="App settings" />
      <SettingButton label="Users and permissions" onPress={() => openSettings('Family')} />
      <SettingButton label="Notifications" onPress={() => openSettings('NotificationSettings')} />
      <SettingButton label="My profile" onPress={() => openSettings('EditProfile')} />
      <SectionLabel label="Support" />
      <SettingButton label="Give feedback or suggestion" onPress={() => openSupportMailToFromFeedback()} />
      <SettingButton label="Report an issue" onPress={() => openSupportMailToFromError()} />
      <SettingButton label="FAQs" onPress={() => Linking.openURL(SUPPORT_URL)} />
      {YOUTUBE_URL !== '' && (
        <SettingButton label="Video guides" onPress={() => Linking.openURL(YOUTUBE_URL)} />
      )}
      <SettingButton label="Terms and conditions" onPress={() => Linking.openURL(TERMS_OF_USE_URL)} />
      <SettingButton
        label="Privacy policy"
        borderBottomWidth={0}
        onPress={() => Linking.openURL(PRIVACY_POLICY_URL)}
      />
      <SettingButton label="Log out" labelColor="red" borderBottomWidth={0} onPress={() => logOut()} />
    </>
  );
}
