import {
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { type Box, MAX_SCALE, type Placement, settlePlacement } from './viewerGeometry';

interface PinchZoomOptions {
  fitted: Box;
  box: Box;
  /** The image springs back whenever it is let go, and one finger doesn't move it. */
  lockScale: boolean;
}

export function usePinchZoom({ fitted, box, lockScale }: PinchZoomOptions) {
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const start = useSharedValue<Placement>({ scale: 1, x: 0, y: 0 });

  const moveTo = (placement: Placement) => {
    'worklet';
    scale.set(withTiming(placement.scale));
    x.set(withTiming(placement.x));
    y.set(withTiming(placement.y));
    start.set(placement);
  };
  const reset = () => {
    'worklet';
    moveTo({ scale: 1, x: 0, y: 0 });
  };
  const settle = () => {
    'worklet';
    if (lockScale || scale.get() < 1) reset();
    else {
      const placement = { scale: Math.min(MAX_SCALE, scale.get()), x: x.get(), y: y.get() };
      moveTo(settlePlacement(fitted, box, placement));
    }
  };

  // The browser keeps the swipes that turn a page. The detector forgets this at its next update.
  const touchAction = lockScale ? 'pan-x' : 'none';

  const pan = usePanGesture({
    // @ts-expect-error Not among the types.
    touchAction,
    minPointers: lockScale ? 2 : 1,
    minDistance: 4,
    onActivate: () => {
      'worklet';
      start.set({ ...start.get(), x: x.get(), y: y.get() });
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      x.set(start.get().x + translationX / scale.get());
      y.set(start.get().y + translationY / scale.get());
    },
    onDeactivate: settle,
  });
  const pinch = usePinchGesture({
    // @ts-expect-error Not among the types.
    touchAction,
    onActivate: () => {
      'worklet';
      start.set({ ...start.get(), scale: scale.get() });
    },
    onUpdate: (event) => {
      'worklet';
      scale.set(start.get().scale * event.scale);
    },
    onDeactivate: settle,
  });
  const doubleTap = useTapGesture({
    // @ts-expect-error Not among the types.
    touchAction,
    numberOfTaps: 2,
    maxDuration: 250,
    onActivate: reset,
  });

  const zoomBy = (factor: number) => {
    scale.set(Math.min(MAX_SCALE, Math.max(1, scale.get() * factor)));
    settle();
  };
  const style = useAnimatedStyle(() => ({
    transform: [
      { translateX: x.get() * scale.get() },
      { translateY: y.get() * scale.get() },
      { scale: scale.get() },
    ],
  }));
  const getPlacement = (): Placement => ({ scale: scale.get(), x: x.get(), y: y.get() });

  return { gesture: useSimultaneousGestures(pan, pinch, doubleTap), style, reset, zoomBy, getPlacement };
}
