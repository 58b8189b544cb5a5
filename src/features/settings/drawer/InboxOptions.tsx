import { type NavigationProp, useNavigation } from '@react-navigation/native';
import type { Routes } from '@/core/navigation/routes';
import { emitEvent } from '@/core/state/eventBus';
import { SettingButton } from '@/design/buttons/SettingButton';
import { useClearBadge } from '@/features/inbox/useClearBadge';
import { useFamilyName } from '@/media/familyName/useFamilyName';
import { FeatureFlagGate } from '../featureFlags/FeatureFlagGate';
import { SectionLabel } from './SectionLabel';

/** What can be done for the Inbox from the drawer. */
export function InboxOptions({ onPressCloseDrawer }: { onPressCloseDrawer: () => void }) {
  const navigation = useNavigation<NavigationProp<Routes>>();
  const { familyName } = useFamilyName();
  const { clearBadge } = useClearBadge();
  const actions = {
    'connect-your-email': () => navigation.navigate('SettingsStack', { screen: 'ConnectEmail' }),
    'mark-as-read': clearBadge,
    'family-name': () => emitEvent('showFamilyRenamePrompt'),
  };
  const press = (action: keyof typeof actions) => () => {
    onPressCloseDrawer();
    actions[action]();
  };
  return (
    <>
      <SectionLabel label="Inbox preferences" />
      <FeatureFlagGate feature="tarvo inbox">
        <SettingButton label="Connect your email" onPress={press('connect-your-email')} />
      </FeatureFlagGate>
      <SettingButton label="Mark all as read" onPress={press('mark-as-read')} />
      <SettingButton label="Family name" description={familyName} onPress={press('family-name')} />
    </>
  );
}
