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
  /** Where the pages are, or on their way to. */
  const aim = useRef(page);
  const isHeld = useRef(false);
  const latest = useRef({ page, onPageChange });
  const width = useSharedValue(0);
  const offset = useSharedValue(0);
  const offsetAtStart = useSharedValue(0);

  useLayoutEffect(() => {
    latest.current = { page, onPageChange };
    if (aim.current === page) return;
    aim.current = page;
    offset.set((firstPage - page) * width.get());
  }, [page, onPageChange, firstPage, offset, width]);

  const show = (index: number) => {
    aim.current = index;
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
      scheduleOnRN(show, firstPage - Math.round(offset.get() / width.get()));
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      offset.set(offsetAtStart.get() + translationX);
    },
    onDeactivate: ({ velocityX }) => {
      'worklet';
      scheduleOnRN(hold, false);
      const fling = Math.abs(velocityX) > FLING ? Math.sign(velocityX) / 2 : 0;
      const start = Math.round(offsetAtStart.get() / width.get());
      const place = Math.round(offset.get() / width.get() + fling);
      const turned = Math.max(start - 1, Math.min(start + 1, place));
      offset.set(
        withTiming(turned * width.get(), GLIDE, (isAtRest) => {
          'worklet';
          if (isAtRest) scheduleOnRN(show, firstPage - turned);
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
      aim.current += pages;
      offset.set(withTiming((firstPage - aim.current) * width.get(), GLIDE));
      latest.current.onPageChange(aim.current);
    },
    measure: (newWidth: number) => {
      if (newWidth === 0 || newWidth === width.get()) return;
      width.set(newWidth);
      offset.set((firstPage - aim.current) * newWidth);
    },
  };
}
