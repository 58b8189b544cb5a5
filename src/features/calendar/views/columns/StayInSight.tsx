import { createContext, type ReactNode, use } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useDerivedValue } from 'react-native-reanimated';

/** How far the columns are scrolled sideways. */
export const ColumnsOffset = createContext<SharedValue<number> | undefined>(undefined);

interface StayInSightProps {
  /** Where the bar begins. */
  left: number;
  /** How far its name may move along it. */
  reach: number;
  /** Beside the name, but true of the first column only. */
  aside: ReactNode;
  children: ReactNode;
}

/** The name of a bar over several columns, to be read also when the first of them is scrolled away. */
export function StayInSight({ left, reach, aside, children }: StayInSightProps) {
  const offset = use(ColumnsOffset);
  const shift = useDerivedValue(() => Math.max(0, Math.min((offset?.get() ?? 0) - left, reach)));
  const move = useAnimatedStyle(() => ({ transform: [{ translateX: shift.get() }] }));
  const hide = useAnimatedStyle(() => ({ opacity: shift.get() > 0 ? 0 : 1 }));
  return (
    <Animated.View style={[styles.row, move]}>
      {children}
      <Animated.View style={hide}>{aside}</Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row' } });
