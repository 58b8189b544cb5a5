import type Animated from 'react-native-reanimated';
import {
  type AnimatedRef,
  type SharedValue,
  useAnimatedRef,
  useScrollOffset,
  useSharedValue,
} from 'react-native-reanimated';

export interface ScrollBounds {
  /** Where the list begins in what is scrolled. */
  listTop: number;
  visibleHeight: number;
  contentHeight: number;
}

/** What scrolls a list: its own scroll view or the one that it lies in. */
export interface Scroller {
  view: AnimatedRef<Animated.ScrollView>;
  offset: SharedValue<number>;
  bounds: SharedValue<ScrollBounds>;
}

export function useScroller(): Scroller {
  const view = useAnimatedRef<Animated.ScrollView>();
  const offset = useScrollOffset(view);
  const bounds = useSharedValue<ScrollBounds>({ listTop: 0, visibleHeight: 0, contentHeight: 0 });
  return { view, offset, bounds };
}
