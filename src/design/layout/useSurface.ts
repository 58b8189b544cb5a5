import { useSyncExternalStore } from 'react';
import { Dimensions, type ScaledSize } from 'react-native';
import { watchDimensions } from './useWindowDimensions';

type SurfaceName = 'phone' | 'tabletPortrait' | 'tabletLandscape';

export interface SurfaceSelector {
  readonly name: SurfaceName;
  readonly orientation: 'portrait' | 'landscape';
  /** The value for the surface the app is shown on. */
  select<Value>(values: Record<SurfaceName, Value>): Value;
}

const surfaces: Record<SurfaceName, SurfaceSelector> = {
  phone: { name: 'phone', orientation: 'portrait', select: (values) => values.phone },
  tabletPortrait: {
    name: 'tabletPortrait',
    orientation: 'portrait',
    select: (values) => values.tabletPortrait,
  },
  tabletLandscape: {
    name: 'tabletLandscape',
    orientation: 'landscape',
    select: (values) => values.tabletLandscape,
  },
};

type Size = Pick<ScaledSize, 'width' | 'height'>;

/** The keyboard takes from a window's height: the screen tells whether a tablet stands, or a phone lies on its side. */
export function surfaceOf(window: Size, screen: Size): SurfaceName {
  if (window.width < 600 || Math.min(screen.width, screen.height) < 480) return 'phone';
  const { width, height } = window.width === screen.width ? screen : window;
  return width > height ? 'tabletLandscape' : 'tabletPortrait';
}

const read = () => surfaces[surfaceOf(Dimensions.get('window'), Dimensions.get('screen'))];

export const useSurface = () => ({ Surface: useSyncExternalStore(watchDimensions, read) });
