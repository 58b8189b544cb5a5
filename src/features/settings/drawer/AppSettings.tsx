import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { formatCurrency, getCurrencyLocale } from '@/core/money/currency';
import { useCanOpen } from '@/core/navigation/navigationHelpers';
import type { NestedScreen, Routes } from '@/core/navigation/routes';
import { logOut } from '@/core/session/logout';
import { getSettingsValue, saveLocalSettings, useReactiveSettings } from '@/core/state/settings';
import { OptionToggleButton } from '@/design/buttons/OptionToggleButton';
import { SettingButton } from '@/design/buttons/SettingButton';
import {
  DefaultEventsFolderButton,
  DefaultMealPlanButton,
  DefaultRecipesButton,
  DefaultTasksFolderButton,
  DefaultZuntoEventsFolderButton,
} from './DefaultListButtons';
import { ExperimentalSettings } from './ExperimentalSettings';
import { SectionLabel } from './SectionLabel';
import { SupportSettings } from './SupportSettings';

/** The settings that every tab's drawer ends with. */
export function AppSettings() {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const canOpen = useCanOpen();
  const showFolderColorSidebar = useReactiveSettings('showFolderColorSidebar');
  const currency = useReactiveSettings('currency');
  const openSettings = (place: NestedScreen) => navigation.navigate('SettingsStack', place);
  return (
    <>
      <SectionLabel label="App preferences" />
      <DefaultEventsFolderButton />
      <DefaultTasksFolderButton />
      <DefaultMealPlanButton />
      <DefaultRecipesButton />
      {canOpen('ChooseTarvoZuntoFolder') && <DefaultZuntoEventsFolderButton />}
      <SettingButton
        label="Customize navigation"
        onPress={() => openSettings({ screen: 'CustomizeNavigation' })}
      />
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
        onPress={() => openSettings({ screen: 'PreferredCurrency', params: { variant: 'default' } })}
      />
      <SectionLabel label="App settings" />
      <SettingButton label="Users and permissions" onPress={() => openSettings({ screen: 'Family' })} />
      <SettingButton label="Notifications" onPress={() => openSettings({ screen: 'NotificationSettings' })} />
      <SettingButton label="My profile" onPress={() => openSettings({ screen: 'EditProfile' })} />
      <SettingButton label="Tarvo Zunto AI" onPress={() => openSettings({ screen: 'Ai' })} />
      <SupportSettings openSettings={openSettings} />
      <SettingButton label="Log out" labelColor="red" borderBottomWidth={0} onPress={() => logOut()} />
      <ExperimentalSettings openSettings={openSettings} />
    </>
  );
}
