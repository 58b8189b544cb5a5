import { StyleSheet } from 'react-native';
import { useReanimatedKeyboardAnimation } from 'react-native-keyboard-controller';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AboveKeyboardProps } from './AboveKeyboard.types';

/**
 * Ends at the bottom edge of the window: above the device's own buttons there, or above the keyboard, with which the
 * edge rises.
 */
export function AboveKeyboard({ children }: AboveKeyboardProps) {
  const { bottom } = useSafeAreaInsets();
  // Negative while the keyboard is there.
  const { height } = useReanimatedKeyboardAnimation();
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: Math.min(height.get(), -bottom) }] }));
  return <Animated.View style={[styles.edge, place]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', bottom: 0, width: '100%', height: '100%', pointerEvents: 'box-none' },
});
