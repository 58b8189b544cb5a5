import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import type { Routes } from '@/core/navigation/routes';
import { emitEvent } from '@/core/state/eventBus';
import { getSettingsValue, saveLocalSettings, useReactiveSettings } from '@/core/state/settings';
import { loadLater } from '@/core/timing/loadLater';
import { WaitForCode } from '@/core/timing/WaitForCode';
import { wait } from '@/core/timing/wait';
import { ScreenHeader } from '../headers/ScreenHeader';
import { TextButton } from '../headers/TextButton';
import { TitleText } from '../headers/TitleText';
import { useGoBack } from '../headers/useGoBack';
import { useScreenHeader } from '../headers/useScreenHeader';
import { SurfaceAwareContainer } from '../layout/SurfaceAwareContainer';
import { ActivityIndicator } from '../primitives/ActivityIndicator';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import { ScrollView } from '../scrolling/ScrollView';
import { calculateTextColorFromBaseHexColor } from '../theme/colorMaths';
import { palette } from '../theme/palette';
import { CalendarItem, FolderTile } from './ColorPreviews';
import { SwatchContainer } from './SwatchContainer';

const { ColorPanel } = loadLater(() => import('./ColorPanel'));
/** About as high as the panel that takes its place. */
const PANEL_HEIGHT = 256;
/** Lets the previews show a previous colour before the screen closes. */
const PREVIEW_MS = 100;

/** The screen on which any colour can be picked. Its result goes to the event that the opener names. */
export function CustomColorPicker() {
  const { selectedColor, onCompleteEventName, emoji } =
    useRoute<RouteProp<Routes, 'CustomColorPicker'>>().params;
  const previouslyUsedColors = useReactiveSettings('previouslyUsedColors');
  const [initialColor] = useState(selectedColor || palette.greyLight);
  const [color, setColor] = useState(initialColor);
  const baseColor = useSharedValue(initialColor);
  const isDone = useRef(false);
  const goBack = useGoBack();

  const complete = () => {
    if (isDone.current) return;
    isDone.current = true;
    const chosen = baseColor.get();
    emitEvent(onCompleteEventName, chosen);
    const known = getSettingsValue('previouslyUsedColors');
    if (!known[chosen]) {
      const textColor = calculateTextColorFromBaseHexColor(chosen);
      saveLocalSettings({ previouslyUsedColors: { ...known, [chosen]: textColor } });
    }
    goBack();
  };
  const takeAgain = async (previous: string) => {
    baseColor.set(previous);
    setColor(previous);
    await wait(PREVIEW_MS);
    complete();
  };

  useScreenHeader(<CustomColorPickerHeader onPressDone={complete} />);

  return (
    <ScrollView style={{ flex: 1, backgroundColor: palette.white }}>
      <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingVertical="m">
        <Text fontWeight="bold">Preview</Text>
        <Text variant="subtext">See how color will appear in app</Text>
        <Box variant="basicRow" marginVertical="m">
          <FolderTile baseColor={baseColor} color={color} height={170} emoji={emoji} />
          <Box flex={1} />
          <CalendarItem color={color} height={80} />
        </Box>
        <Text fontWeight="bold" marginTop="s">
          Color picker
        </Text>
        <Text variant="subtext">Tap and drag circle to select color</Text>
        <Box marginTop="m" minHeight={PANEL_HEIGHT}>
          <WaitForCode fallback={<ActivityIndicator />}>
            <ColorPanel baseColor={baseColor} initialColor={initialColor} onChange={setColor} />
          </WaitForCode>
        </Box>
        <Text variant="subtext" marginTop="xxl" marginBottom="xs">
          Previous selected
        </Text>
        <SwatchContainer colors={Object.keys(previouslyUsedColors)} onPress={takeAgain} />
      </SurfaceAwareContainer>
    </ScrollView>
  );
}

function CustomColorPickerHeader({ onPressDone }: { onPressDone: () => void }) {
  return (
    <ScreenHeader
      inColumn
      variant="modalCenteredTitle"
      titleWidthRatio={2}
      LeftAlignedComponent={<TextButton label="Cancel" useGoBack />}
      TitleComponent={<TitleText title="Custom color" />}
      RightAlignedComponent={<TextButton label="Done" onPress={onPressDone} />}
    />
  );
}
