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
import type { TextSpan } from './tiles/fitTexts';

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
  /** Where on the grid the tile begins and ends. */
  start: number;
  end: number;
  /** The hours run from left to right. */
  isSideways: boolean;
  spans: readonly TextSpan[];
  children: ReactNode;
}

/** What is free above a name may be scrolled away. */
const SLACK = spacing.xxs;
/** Over so little of the scroll that nothing rests within. */
const JUMP = 0.01;

/**
 * Sticks to the edge that the hours are scrolled under, wherever the tile around it has room; others may lie over some of it.
 * Where there is little left of that room the name goes first, and none of it is cut through.
 */
export function InSight({ start, end, isSideways, spans, children }: InSightProps) {
  const rows = use(HoursScroll)?.rows;
  const beforeMidnight = isSideways ? 0 : spacing.xs;
  const stops = spans.flatMap(({ from, to, nameAt = to }, index) => {
    const stop = (at: number, place: number) => ({ offset: at + beforeMidnight, shift: place - start });
    // From there it stands below what covers it, or beyond the tile.
    const next = spans[index + 1]?.from ?? end;
    const jump = (at: number, place: number) => [stop(at + SLACK - JUMP, at), stop(at + SLACK, place)];
    const jumps = nameAt > to ? [...jump(to, nameAt), ...jump(nameAt, next)] : jump(to, next);
    return [stop(from, from), stop(to, to), ...jumps];
  });
  return (
    <Sticking rows={rows} stops={stops} isSideways={isSideways}>
      {children}
    </Sticking>
  );
}
