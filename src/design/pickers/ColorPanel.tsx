import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { type SharedValue } from 'react-native-reanimated';
import ColorPicker, { HueSlider, Panel1, type RenderThumbProps } from 'reanimated-color-picker';
import { spacing } from '../theme/tokens';

const THUMB_SIZE = 32;

interface ColorPanelProps {
  baseColor: SharedValue<string>;
  initialColor: string;
  /** Hears of each change a moment after the shared value. */
  onChange: (color: string) => void;
}

export function ColorPanel({ baseColor, initialColor, onChange }: ColorPanelProps) {
  return (
    <ColorPicker
      value={initialColor}
      thumbSize={THUMB_SIZE}
      boundedThumb
      renderThumb={CustomPickerThumb}
      onChange={({ hex }) => {
        'worklet';
        baseColor.set(hex.slice(0, 7).toUpperCase());
      }}
      onChangeJS={({ hex }) => onChange(hex.slice(0, 7).toUpperCase())}
    >
      <Panel1 style={{ marginBottom: spacing.m }} />
      <HueSlider sliderThickness={40} />
    </ColorPicker>
  );
}

function CustomPickerThumb({ positionStyle }: Pick<RenderThumbProps, 'positionStyle'>) {
  return (
    <Animated.View style={[styles.thumb, positionStyle as ViewStyle]}>
      <View style={styles.ring} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  thumb: { width: THUMB_SIZE, height: THUMB_SIZE },
  ring: {
    width: THUMB_SIZE,
    height: THUMB_SIZE,
    top: 1,
    borderRadius: THUMB_SIZE / 2,
    borderWidth: 4,
    borderColor: 'white',
    boxShadow: '0px 2px 3.84px #00000040',
  },
});
