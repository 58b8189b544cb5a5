import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedProps, useSharedValue, withTiming } from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { hexColorFromThemeColor } from '@/design/theme/colorMaths';

const RING_WIDTH = 3;
export const RING_SIZE = 42;
const RADIUS = (RING_SIZE - RING_WIDTH) / 2;
const LENGTH = 2 * Math.PI * RADIUS;

const Arc = Animated.createAnimatedComponent(Circle);

/** A ring that is filled to a part from 0 to 1. */
export function ProgressRing({ progress }: { progress: number }) {
  const filled = useSharedValue(progress);
  useEffect(() => filled.set(withTiming(progress, { duration: 200 })), [progress, filled]);
  const arc = useAnimatedProps(() => ({ strokeDashoffset: LENGTH * (1 - filled.get()) }));
  const circle = {
    cx: RING_SIZE / 2,
    cy: RING_SIZE / 2,
    r: RADIUS,
    fill: 'none',
    strokeWidth: RING_WIDTH,
  };
  return (
    <Svg width={RING_SIZE} height={RING_SIZE} style={styles.ring} aria-hidden>
      <Circle {...circle} stroke={hexColorFromThemeColor('neutralGrey')} />
      {progress > 0 && (
        <Arc
          {...circle}
          stroke={hexColorFromThemeColor('green')}
          strokeLinecap="round"
          strokeDasharray={LENGTH}
          animatedProps={arc}
        />
      )}
    </Svg>
  );
}

const styles = StyleSheet.create({
  ring: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none', transform: [{ rotate: '-90deg' }] },
});
