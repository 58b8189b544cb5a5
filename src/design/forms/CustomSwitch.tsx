import { memo, useEffect, useEffectEvent, useState } from 'react';
import { type DimensionValue, View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Button } from '../buttons/Button';
import { Box } from '../primitives/Box';
import { type ComponentInput, renderPropsComponent } from '../primitives/renderPropsComponent';
import { Shadow } from '../shadows/Shadow';
import { type ColorInput, colorWithOpacity, hexColorFromThemeColor } from '../theme/colorMaths';
import type { RadiusName } from '../theme/styleInputs';
import { borderRadii } from '../theme/tokens';

/** Space between the pill and the edge of its track. */
const GAP = 3;
const SLIDE = { duration: 300, easing: Easing.inOut(Easing.quad) };

export interface SwitchOption {
  id: string;
  label: ComponentInput;
  /** Where the pill starts. */
  selected?: boolean | undefined;
  /** The pill has arrived here. */
  onSelect?: (() => void) | undefined;
}

interface CustomSwitchProps {
  options: readonly SwitchOption[];
  /** With two options, each tap changes to the other. */
  enableToggle?: boolean | undefined;
  width: DimensionValue;
  height: number;
  backgroundColor: ColorInput;
  foreGroundColor: ColorInput;
  borderRadius?: RadiusName | undefined;
}

/** Where the pill's layer stands for the option at `position`, counted from 1. */
export function calculatePillXPosition(position: number, count: number, width: number) {
  const pill = width / Math.max(count, 2);
  return position === 1 ? 0 : width - GAP - pill - pill * (count - position);
}

export const CustomSwitch = memo(function CustomSwitch({
  options,
  enableToggle = false,
  width,
  height,
  backgroundColor,
  foreGroundColor,
  borderRadius,
}: CustomSwitchProps) {
  const count = options.length;
  const [track, setTrack] = useState({ width: 0, height: 0 });
  const [tapped, setTapped] = useState<{ position: number; count: number; width: number }>();
  const x = useSharedValue(0);
  const corners = { borderRadius: borderRadius ? borderRadii[borderRadius] : height / 2 };
  const slots = Math.max(count, 2);

  // Another track or another number of options starts anew.
  const isTapped = tapped?.count === count && tapped.width === track.width;
  const position = isTapped
    ? tapped.position
    : Math.max(options.findIndex((option) => option.selected) + 1, 1);

  const handleArrival = useEffectEvent(() => options[position - 1]?.onSelect?.());
  useEffect(() => {
    if (track.width === 0) return;
    const arrive = () => handleArrival();
    x.set(
      withTiming(calculatePillXPosition(position, count, track.width), SLIDE, () => scheduleOnRN(arrive)),
    );
  }, [position, count, track.width, x]);

  const layer = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));
  return (
    <View
      onLayout={({ nativeEvent: { layout } }) => setTrack({ width: layout.width, height: layout.height })}
      style={[{ width, height, backgroundColor: hexColorFromThemeColor(backgroundColor) }, corners]}
    >
      <Animated.View
        style={[
          { position: 'absolute', width: track.width / slots, height: track.height, padding: GAP },
          layer,
        ]}
      >
        <Shadow
          startColor={colorWithOpacity({ color: 'black', opacity: 0.1 })}
          offset={[GAP, GAP]}
          distance={GAP}
          style={[
            corners,
            {
              width: (track.width - 2 * GAP) / slots,
              height: track.height - 2 * GAP,
              backgroundColor: hexColorFromThemeColor(foreGroundColor),
            },
          ]}
        />
      </Animated.View>
      <Box variant="basicRow" accessibilityRole="radiogroup">
        {options.map((option, index) => (
          <CustomSwitchOptionButton
            key={option.id}
            option={option}
            height={height}
            isChosen={position === index + 1}
            onPress={() =>
              setTapped({
                position: enableToggle && count === 2 ? 3 - position : index + 1,
                count,
                width: track.width,
              })
            }
          />
        ))}
      </Box>
    </View>
  );
});

interface CustomSwitchOptionButtonProps {
  option: SwitchOption;
  height: number;
  isChosen: boolean;
  onPress: () => void;
}

function CustomSwitchOptionButton({ option, height, isChosen, onPress }: CustomSwitchOptionButtonProps) {
  return (
    <Button
      accessibilityRole="radio"
      aria-checked={isChosen}
      flex={1}
      height={height}
      disableFeedback
      onPress={onPress}
    >
      <Box variant="centered" width="100%">
        {renderPropsComponent(option.label)}
      </Box>
    </Button>
  );
}
