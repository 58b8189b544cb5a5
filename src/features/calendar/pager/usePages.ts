import { useLayoutEffect, useRef, useState } from 'react';
import { usePanGesture } from 'react-native-gesture-handler';
import { Easing, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const GLIDE = { duration: 240, easing: Easing.out(Easing.cubic) };
/** How far a finger moves sideways before it swipes, or up and down before it scrolls. */
const SLOP = 10;
/** In points a second: faster than that it turns the page however short the way. */
const FLING = 500;

/** Where the pages lie, moved by a finger or by their host. */
export function usePages(page: number, onPageChange: (page: number) => void) {
  const [firstPage] = useState(page);
  const isHeld = useRef(false);
  const latest = useRef({ page, onPageChange });
  /** The page that is in its place, or on its way there. */
  const aim = useSharedValue(page);
  const width = useSharedValue(0);
  const offset = useSharedValue(0);
  const offsetAtStart = useSharedValue(0);

  useLayoutEffect(() => {
    latest.current = { page, onPageChange };
  }, [page, onPageChange]);
  useLayoutEffect(() => {
    if (aim.get() === page) return;
    aim.set(page);
    offset.set((firstPage - page) * width.get());
  }, [page, firstPage, aim, offset, width]);

  const show = (index: number) => {
    if (index !== latest.current.page) latest.current.onPageChange(index);
  };
  const hold = (isHolding: boolean) => {
    isHeld.current = isHolding;
  };

  const gesture = usePanGesture({
    activeOffsetX: [-SLOP, SLOP],
    failOffsetY: [-SLOP, SLOP],
    // @ts-expect-error The browser's own scrolling; the detector forgets it at its next update.
    touchAction: 'pan-y',
    onActivate: () => {
      'worklet';
      scheduleOnRN(hold, true);
      offsetAtStart.set(offset.get());
      // A finger that catches a page on its way goes on from that page.
      scheduleOnRN(show, aim.get());
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      offset.set(offsetAtStart.get() + translationX);
    },
    onDeactivate: ({ translationX, velocityX }) => {
      'worklet';
      scheduleOnRN(hold, false);
      const fling = Math.abs(velocityX) > FLING ? Math.sign(velocityX) / 2 : 0;
      const turned = Math.round(translationX / width.get() + fling);
      const index = aim.get() - Math.max(-1, Math.min(turned, 1));
      aim.set(index);
      offset.set(
        withTiming((firstPage - index) * width.get(), GLIDE, (isAtRest) => {
          'worklet';
          if (isAtRest) scheduleOnRN(show, index);
        }),
      );
    },
  });

  return {
    gesture,
    firstPage,
    offset,
    isHeld: () => isHeld.current,
    turn: (pages: number) => {
      const index = aim.get() + pages;
      aim.set(index);
      offset.set(withTiming((firstPage - index) * width.get(), GLIDE));
      latest.current.onPageChange(index);
    },
    measure: (newWidth: number) => {
      if (newWidth === 0 || newWidth === width.get()) return;
      width.set(newWidth);
      offset.set((firstPage - aim.get()) * newWidth);
    },
  };
}
