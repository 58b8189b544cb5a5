import { useEffect, useEffectEvent, useLayoutEffect, useReducer, useRef } from 'react';
import type { HostInstance, LayoutChangeEvent } from 'react-native';
import { usePanGesture } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { keepHeldPointer } from '@/platform/pointer/heldPointer';
import { useWindowDimensions } from '../layout/useWindowDimensions';
import { useBottomSheetIOSReduceMotionOverride } from './useBottomSheetIOSReduceMotionOverride';

/** How far a finger moves up or down before it drags the sheet. */
const SLOP = 10;
/** In seconds: a fling goes on for so long. */
const FLING = 0.2;
/** Of the way that a finger goes on above the highest place. */
const STRETCH = 0.25;

interface SheetPlace {
  /** Where the host wants it, as the part of its height that lies below the edge: 1 is out of sight. */
  depth: number;
  /** Where a drag can end. */
  depths: readonly number[];
  /** A drag has ended nearest to this depth. Unless the host takes it over, the sheet goes back. */
  onDrag: (depth: number) => void;
  /** In points: stays in sight of the deepest sheet. */
  peek?: number;
  enableOverDrag?: boolean;
}

/** Keeps a sheet at the bottom edge where its host wants it, and lets a finger drag it. */
export function useSheetPlace({ depth, depths, onDrag, peek = 0, enableOverDrag = false }: SheetPlace) {
  const { animationConfigs } = useBottomSheetIOSReduceMotionOverride();
  // Until it is laid out, it is taller than it can be: never in sight too early.
  const height = useSharedValue(useWindowDimensions().height);
  const place = useSharedValue(1);
  const start = useSharedValue(0);
  /** How far the list under the finger is from its beginning. */
  const scrolled = useSharedValue(0);
  const view = useRef<HostInstance>(null);
  const isHeld = useRef(false);
  const [drags, countDrag] = useReducer((count: number) => count + 1, 0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: after each drag it goes where it belongs
  useLayoutEffect(() => {
    place.set(withSpring(depth, animationConfigs));
  }, [depth, drags, place, animationConfigs]);
  useEffect(() => (view.current ? keepHeldPointer(view.current, () => isHeld.current, true) : undefined), []);

  const hold = () => {
    isHeld.current = true;
  };
  const settle = useEffectEvent((end: number) => {
    isHeld.current = false;
    const nearest = depths.reduce((best, next) =>
      Math.abs(next - end) < Math.abs(best - end) ? next : best,
    );
    if (nearest !== depth) onDrag(nearest);
    countDrag();
  });
  const letGo = (end: number) => settle(end);

  const gesture = usePanGesture({
    activeOffsetY: [-SLOP, SLOP],
    failOffsetX: [-2 * SLOP, 2 * SLOP],
    onActivate: () => {
      'worklet';
      start.set(Math.min(place.get(), 1 - peek / height.get()));
      scheduleOnRN(hold);
    },
    onUpdate: ({ translationY }) => {
      'worklet';
      const way = translationY / height.get();
      const next = Math.min(start.get() + way, 1);
      // The list scrolls back to its beginning before the sheet follows.
      if (scrolled.get() > 0) start.set(place.get() - way);
      else place.set(next > 0 ? next : enableOverDrag ? next * STRETCH : 0);
    },
    onDeactivate: ({ velocityY }) => {
      'worklet';
      const fling = scrolled.get() > 0 ? 0 : (velocityY * FLING) / height.get();
      scheduleOnRN(letGo, place.get() + fling);
    },
  });
  const sheetStyle = useAnimatedStyle(() => ({
    transform: [{ translateY: Math.min(place.get() * height.get(), height.get() - peek) }],
  }));
  const backdropStyle = useAnimatedStyle(() => ({ opacity: 1 - place.get() }));
  const measure = ({ nativeEvent }: LayoutChangeEvent) => height.set(nativeEvent.layout.height);
  return { gesture, view, scrolled, sheetStyle, backdropStyle, measure };
}
