import { Analytics } from '@/core/reporting/analytics';
import { defaultSettings } from '@/core/state/settingsDefaults';
import { upperFirst } from '@/core/texts/formatting';
import { OnOffSwitch } from '@/design/forms/OnOffSwitch';
import { Icon } from '@/design/icons/Icon';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Divider } from '@/design/primitives/Divider';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import type { FeatureName } from './featureFlags';
import { useFeatureFlag } from './useFeatureFlag';

const names = Object.keys(defaultSettings(true).featureFlags) as FeatureName[];

/** Where the staff switches on what is still being built. */
export const FeatureFlags = () => (
  <ScrollView>
    <SurfaceAwareContainer paddingVertical="m" rowGap="xs">
      <Text fontWeight="bold">Use the toggle switches below to turn development features on or off.</Text>
      <Text color="red">
        <Text color="red" fontWeight="bold">
          NOTE:
        </Text>{' '}
        These features are currently in development and may be unstable.
      </Text>
      <Text color="red" fontWeight="bold" underline>
        Enable at your own risk.
      </Text>
    </SurfaceAwareContainer>
    <Divider thickness={1} color="greyLighter" />
    {names.map((name) => (
      <FeatureRow key={name} name={name} />
    ))}
  </ScrollView>
);

function FeatureRow({ name }: { name: FeatureName }) {
  const { FeatureFlag } = useFeatureFlag();
  const isOn = FeatureFlag.check(name);
  const toggle = () => {
    Analytics.track(isOn ? 'feature_flag_off' : 'feature_flag_on', { feature: name });
    FeatureFlag.toggle(name);
  };
  return (
    <SurfaceAwareContainer
      flexDirection="row"
      alignItems="center"
      columnGap="xs"
      paddingVertical="s"
      backgroundColor={isOn ? 'green' : undefined}
    >
      <Text flex={1} color={isOn ? 'white' : 'primary'} fontWeight={isOn ? 'bold' : 'normal'}>
        {upperFirst(name)}
      </Text>
      <FeatureFlag.Gate feature={name}>
        <Text color="white" fontWeight="bold">
          enabled
        </Text>
        <Icon name="Check" size={16} color="white" />
      </FeatureFlag.Gate>
      <OnOffSwitch accessibilityLabel={upperFirst(name)} value={isOn} onValueChange={toggle} />
    </SurfaceAwareContainer>
  );
}
