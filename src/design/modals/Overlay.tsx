import { useEffect } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { Box, type BoxProps } from '../primitives/Box';
import { colorWithOpacity } from '../theme/colorMaths';
import type { ColorName } from '../theme/styleInputs';
import { useLingering } from './useLingering';

export interface OverlayProps extends Omit<BoxProps, 'backgroundColor'> {
  visible: boolean;
  backgroundColor?: ColorName | undefined;
  opacity?: number | undefined;
  /** How long the fades take. */
  duration?: number | undefined;
  onPress?: (() => void) | undefined;
}

/** A tint that fills its parent and takes the touches meant for what lies behind it. */
export function Overlay({
  visible,
  backgroundColor = 'primary',
  opacity = 0.9,
  duration = 300,
  onPress,
  style,
  ...props
}: OverlayProps) {
  const mounted = useLingering(visible, duration);
  const shownOpacity = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({ opacity: shownOpacity.get() }));
  useEffect(() => {
    shownOpacity.set(withTiming(visible ? opacity : 0, { duration }));
  }, [visible, opacity, duration, shownOpacity]);

  if (!mounted) return null;
  return (
    <Pressable accessible={false} tabIndex={-1} onPress={onPress} style={styles.area}>
      <Animated.View style={[StyleSheet.absoluteFill, fade]}>
        <Box
          flex={1}
          {...props}
          style={[{ backgroundColor: colorWithOpacity({ color: backgroundColor, opacity }) }, style]}
        />
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({ area: { ...StyleSheet.absoluteFill, cursor: 'auto' } });
