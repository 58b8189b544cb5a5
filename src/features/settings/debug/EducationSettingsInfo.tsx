import { useRef } from 'react';
import { extra } from '@/core/config/buildConfig';
import {
  getSettingsValue,
  loadLocalSettings,
  saveLocalSettings,
  useReactiveSettings,
} from '@/core/state/settings';
import { defaultSettings, type EducationTopic } from '@/core/state/settingsDefaults';
import { upperFirst } from '@/core/texts/formatting';
import { ActionButton } from '@/design/buttons/ActionButton';
import { SettingButton } from '@/design/buttons/SettingButton';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { Divider } from '@/design/primitives/Divider';
import { Text } from '@/design/primitives/Text';
import { ScrollView } from '@/design/scrolling/ScrollView';
import { FloatingEducationBox, type FloatingEducationBoxHandle } from '../education/FloatingEducationBox';

const toText = (value: unknown) => JSON.stringify(value, null, 2);

const show = (topic: EducationTopic) =>
  saveLocalSettings({ education: { ...getSettingsValue('education'), [topic]: { show: true } } });

async function reset(): Promise<void> {
  await saveLocalSettings({ education: defaultSettings(true).education });
  loadLocalSettings();
}

/** Which tips somebody has seen, and a card as tips are shown on. */
export function EducationSettingsInfo() {
  const education = useReactiveSettings('education');
  const box = useRef<FloatingEducationBoxHandle>(null);
  return (
    <Box flex={1}>
      <ActionButton
        variant="primaryAction"
        label="Show Floating Education Box"
        onPress={() => box.current?.toggle()}
      />
      <Box flex={1}>
        <ScrollView>
          <SurfaceAwareContainer paddingVertical="m" rowGap="s">
            <Box variant="basicRow" columnGap="s">
              <Text flex={1} variant="headline-l">
                Education Settings
              </Text>
              <ActionButton variant="primary" labelColor="white" label="Reset" onPress={reset} />
            </Box>
            <Text variant="monospace">{toText(education)}</Text>
            <Text variant="headline-l">Education Config</Text>
            <Text variant="monospace">
              {extra.forceShowEducation ? toText(extra.forceShowEducation) : 'nothing to show...'}
            </Text>
          </SurfaceAwareContainer>
          <Divider color="grey" thickness={1} />
          {(Object.keys(education) as EducationTopic[]).map((topic) => (
            <SettingButton
              key={topic}
              label={`Show ${upperFirst(topic)} Education`}
              labelColor="blue"
              onPress={() => show(topic)}
            />
          ))}
        </ScrollView>
        <FloatingEducationBox
          ref={box}
          showOverlay
          top={40}
          pointerYPosition="top"
          pointerXPosition="center"
          primaryPointerColor="almond"
        />
      </Box>
    </Box>
  );
}
