import { useCurrentUser } from '@/core/data/useCurrentUser';
import type { NestedScreen } from '@/core/navigation/routes';
import { SettingButton } from '@/design/buttons/SettingButton';
import { SectionLabel } from './SectionLabel';

/** For the staff, and for people who try out what is still being built. */
export function ExperimentalSettings({ openSettings }: { openSettings: (place: NestedScreen) => void }) {
  const { currentUser } = useCurrentUser();
  const isEmployee = currentUser?.employee?.enabled;
  if (!currentUser?.featureFlag && !isEmployee) return null;
  return (
    <>
      <SectionLabel label="Experimental" />
      {currentUser.featureFlag && (
        <SettingButton
          label="Feature flags"
          labelColor="orange"
          onPress={() => openSettings({ screen: 'FeatureFlags' })}
        />
      )}
      {isEmployee && (
        <SettingButton
          label="Debug info"
          labelColor="pinkRed"
          borderBottomWidth={0}
          onPress={() => openSettings({ screen: 'DebugInfo' })}
        />
      )}
    </>
  );
}
