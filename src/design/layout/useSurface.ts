import { useSyncExternalStore } from 'react';
import { Dimensions } from 'react-native';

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

/** The height tells a laptop's low window from a phone that lies on its side. */
export function surfaceOfWindow({ width, height }: { width: number; height: number }): SurfaceName {
  if (width < 600 || height < 480) return 'phone';
  return width > height ? 'tabletLandscape' : 'tabletPortrait';
}

const subscribe = (reader: () => void) => {
  const subscription = Dimensions.addEventListener('change', reader);
  return () => subscription.remove();
};
const read = () => surfaces[surfaceOfWindow(Dimensions.get('window'))];

export const useSurface = () => ({ Surface: useSyncExternalStore(subscribe, read) });
