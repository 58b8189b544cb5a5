import { useRef } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollViewInstance } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';

type Scroll = NativeSyntheticEvent<NativeScrollEvent>;

/** For so long the heads may report where they were put. */
const ECHO_MS = 100;

/** Keeps the heads of columns above them. */
export function useLevelScrolls() {
  const heads = useRef<ScrollViewInstance>(null);
  const bodies = useRef<ScrollViewInstance>(null);
  const followed = useRef({ x: 0, at: 0 });
  const offset = useSharedValue(0);
  return {
    heads,
    bodies,
    offset,
    isMoved: () => followed.current.x > 0,
    onBodiesScroll({ nativeEvent: { contentOffset } }: Scroll): void {
      followed.current = { x: contentOffset.x, at: Date.now() };
      offset.set(contentOffset.x);
      heads.current?.scrollTo({ x: contentOffset.x, animated: false });
    },
    /** Nobody drags the heads, but a browser moves them when the keyboard gets to one that is out of sight. */
    onHeadsScroll({ nativeEvent: { contentOffset } }: Scroll): void {
      const { x, at } = followed.current;
      if (Math.abs(contentOffset.x - x) > 1 && Date.now() - at > ECHO_MS)
        bodies.current?.scrollTo({ x: contentOffset.x, animated: false });
    },
  };
}
