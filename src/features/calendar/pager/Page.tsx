import { type ReactNode, useLayoutEffect, useRef } from 'react';
import type { HostInstance } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { setInert } from '@/platform/focus/setInert';

interface PageProps {
  /** How many pages from where the pager began. */
  place: number;
  /** How far all pages are moved. */
  offset: SharedValue<number>;
  isShown: boolean;
  fillsHeight: boolean;
  children: ReactNode;
}

export function Page({ place, offset, isShown, fillsHeight, children }: PageProps) {
  const view = useRef<HostInstance>(null);
  useLayoutEffect(() => setInert(view.current, !isShown), [isShown]);
  // Each page moves by itself: Android gives touches only to what lies within its parent's box.
  const move = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }));
  return (
    <Animated.View
      ref={view}
      aria-hidden={!isShown}
      style={[
        {
          // The page that is shown gives the pager its height.
          position: isShown && !fillsHeight ? 'relative' : 'absolute',
          top: 0,
          bottom: fillsHeight ? 0 : undefined,
          left: `${place * 100}%`,
          width: '100%',
          overflow: fillsHeight ? 'hidden' : undefined,
        },
        move,
      ]}
    >
      {children}
    </Animated.View>
  );
}
