import { createContext, type ReactNode, use, useState } from 'react';
import type { ScrollViewInstance } from 'react-native';
import Animated, {
  type AnimatedRef,
  Extrapolation,
  interpolate,
  type SharedValue,
  useAnimatedRef,
  useAnimatedStyle,
  useScrollOffset,
  useSharedValue,
} from 'react-native-reanimated';
import { spacing } from '@/design/theme/tokens';
import { StickingView } from '@/platform/views/StickingView';
import type { StickingViewProps } from '@/platform/views/StickingView.types';
import type { Stretch } from './dayLayout';

interface Hours {
  rows: AnimatedRef<ScrollViewInstance>;
  offset: SharedValue<number>;
}

/** What the hours are scrolled in. */
export const HoursScroll = createContext<Hours | undefined>(undefined);

/** With the offset at which it opens. */
export function useHoursScroll(opening: number) {
  const rows = useAnimatedRef<ScrollViewInstance>();
  const offset = useScrollOffset(rows, useSharedValue(opening));
  const [hours] = useState({ rows, offset });
  return { rows, hours };
}

function FollowingView({ stops, isSideways, children }: StickingViewProps) {
  const scrolled = use(HoursScroll)?.offset;
  const [offsets, shifts] = [stops.map(({ offset }) => offset), stops.map(({ shift }) => shift)];
  const move = useAnimatedStyle(() => {
    const shift = interpolate(scrolled?.get() ?? 0, offsets, shifts, Extrapolation.CLAMP);
    return { transform: [isSideways ? { translateX: shift } : { translateY: shift }] };
  });
  return <Animated.View style={move}>{children}</Animated.View>;
}

const Sticking = StickingView ?? FollowingView;

interface InSightProps {
  /** Where on the grid the tile begins. */
  start: number;
  /** The hours run from left to right. */
  isSideways: boolean;
  spans: readonly Stretch[];
  children: ReactNode;
}

/** Sticks to the edge that the hours are scrolled under, wherever the tile around it has room; others may lie over some of it. */
export function InSight({ start, isSideways, spans, children }: InSightProps) {
  const rows = use(HoursScroll)?.rows;
  const beforeMidnight = isSideways ? 0 : spacing.xs;
  const stops = spans.flatMap(({ from, to }, index) => {
    const stop = (at: number, place: number) => ({ offset: at + beforeMidnight, shift: place - start });
    const next = spans[index + 1];
    // Once its room is used up, it stands at once below what covers it. Part of a point is no reason to.
    const jump = next ? [stop(to + 1, to), stop(to + 1, next.from)] : [];
    return [stop(from, from), stop(to, to), ...jump];
  });
  return (
    <Sticking rows={rows} stops={stops} isSideways={isSideways}>
      {children}
    </Sticking>
  );
}
