import { useLayoutEffect, useRef } from 'react';
import { GestureStateManager, usePanGesture } from 'react-native-gesture-handler';
import { scrollTo, useFrameCallback, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { Cell } from './cellLayout';
import type { Scroller } from './useScroller';

interface HandOptions {
  scroller: Scroller;
  isEnabled: boolean;
  longPressDuration: number;
  /** Tiles go anywhere, rows only up and down. */
  isFree: boolean;
  /** The entry at this point, when it may be lifted. */
  onGrasp: (x: number, y: number) => Cell | undefined;
  onMove: (x: number, y: number, upperEdge: number) => void;
  onRelease: (isCancelled: boolean) => void;
  onRest: () => void;
}

const POINTS_PER_SECOND = 900;
const EDGE = 90;

/** Lifts an entry by a long press, carries it with the finger and scrolls at the edges. */
export function useHand(options: HandOptions) {
  const { scroller, isEnabled, longPressDuration, isFree } = options;
  const { view, offset, bounds } = scroller;
  const latest = useRef(options);
  useLayoutEffect(() => {
    latest.current = options;
  });

  const isHolding = useRef(false);

  // All in the list's own measures, except the finger, which is followed on the screen.
  const isCarrying = useSharedValue(false);
  const grip = useSharedValue({ x: 0, y: 0 });
  const origin = useSharedValue({ x: 0, y: 0, screenX: 0, screenY: 0, offset: 0 });
  const finger = useSharedValue({ x: 0, y: 0 });
  const liftedX = useSharedValue(0);
  const liftedY = useSharedValue(0);

  const move = (x: number, y: number, upperEdge: number) => {
    if (isHolding.current) latest.current.onMove(x, y, upperEdge);
  };

  const carry = (scrolled: number) => {
    'worklet';
    if (!isCarrying.get()) return;
    const start = origin.get();
    const { x, y } = finger.get();
    const listX = start.x + x - start.screenX;
    const listY = start.y + y - start.screenY + scrolled - start.offset;
    if (isFree) liftedX.set(listX - grip.get().x);
    liftedY.set(listY - grip.get().y);
    scheduleOnRN(move, listX, listY, listY - grip.get().y);
  };

  const edgeScrolling = useFrameCallback(({ timeSincePreviousFrame }) => {
    'worklet';
    const { listTop, visibleHeight, contentHeight } = bounds.get();
    const start = origin.get();
    const scrolled = offset.get();
    // As long as it scrolls, the finger stays at one place of the visible part.
    const inView = listTop + start.y - start.offset + finger.get().y - start.screenY;
    const edge = Math.min(EDGE, visibleHeight / 4);
    const beyond = inView < edge ? inView - edge : Math.max(inView - visibleHeight + edge, 0);
    const speed = Math.max(-1, Math.min(1, beyond / edge)) * POINTS_PER_SECOND;
    const wanted = scrolled + (speed * (timeSincePreviousFrame ?? 16)) / 1000;
    const next = Math.max(0, Math.min(wanted, contentHeight - visibleHeight));
    // An entry that is lifted near an edge waits there until it is carried on towards it.
    const isMeant =
      Math.abs(finger.get().y - start.screenY) > 10 && speed * (finger.get().y - start.screenY) > 0;
    if (!isCarrying.get() || !isMeant || Math.abs(next - scrolled) < 0.5) return;
    scrollTo(view, 0, next, false);
    offset.set(next);
    carry(next);
  }, false);

  const grasp = (x: number, y: number, gestureTag: number) => {
    const cell = latest.current.onGrasp(x, y);
    if (!cell) {
      GestureStateManager.fail(gestureTag);
      return;
    }
    isHolding.current = true;
    grip.set({ x: x - cell.x, y: y - cell.y });
    liftedX.set(cell.x);
    liftedY.set(cell.y);
    isCarrying.set(true);
    edgeScrolling.setActive(true);
  };

  const rest = () => latest.current.onRest();

  const release = (isCancelled: boolean) => {
    if (!isHolding.current) return;
    isHolding.current = false;
    isCarrying.set(false);
    edgeScrolling.setActive(false);
    latest.current.onRelease(isCancelled);
  };

  const settle = (place: Cell | undefined) => {
    if (!place) {
      rest();
      return;
    }
    liftedX.set(withTiming(place.x, { duration: 160 }));
    liftedY.set(
      withTiming(place.y, { duration: 160 }, (isFinished) => {
        'worklet';
        if (isFinished) scheduleOnRN(rest);
      }),
    );
  };

  const gesture = usePanGesture({
    enabled: isEnabled,
    activateAfterLongPress: longPressDuration,
    // @ts-expect-error The browser's own scrolling; the detector forgets it at its next update.
    touchAction: 'pan-y',
    onActivate: ({ x, y, absoluteX, absoluteY, handlerTag }) => {
      'worklet';
      origin.set({ x, y, screenX: absoluteX, screenY: absoluteY, offset: offset.get() });
      finger.set({ x: absoluteX, y: absoluteY });
      scheduleOnRN(grasp, x, y, handlerTag);
    },
    onUpdate: ({ absoluteX, absoluteY }) => {
      'worklet';
      finger.set({ x: absoluteX, y: absoluteY });
      carry(offset.get());
    },
    onDeactivate: ({ canceled }) => {
      'worklet';
      scheduleOnRN(release, canceled);
    },
  });

  return { gesture, liftedX, liftedY, settle, isHolding: () => isHolding.current };
}
