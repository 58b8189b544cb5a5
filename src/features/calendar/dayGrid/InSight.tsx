import { createContext, type ReactNode, use, useEffect, useState, useSyncExternalStore } from 'react';
import { afterPause } from '@/core/timing/throttle';
import { createValueCell, type ValueCell } from '@/design/primitives/createValueCell';
import { spacing } from '@/design/theme/tokens';
import { GlidingView } from '@/platform/views/GlidingView';

const REST_MS = 100;

/** Which part of the day is at the upper edge of what scrolls over it, in points from midnight. */
export const UpperEdge = createContext<ValueCell<number>>(createValueCell(0));

/** For what scrolls, with the offset at which it opens. The edge is told of once the hand rests: nothing follows frames. */
export function useUpperEdge(opening: number) {
  const [edge] = useState(() => createValueCell(opening - spacing.xs));
  const [tell] = useState(() => afterPause((offset: number) => edge.write(offset - spacing.xs), REST_MS));
  useEffect(() => tell.cancel, [tell]);
  return { edge, tellOffset: tell };
}

interface InSightProps {
  /** Where on the grid it begins. */
  top: number;
  /** How far down it may go. */
  reach: number;
  children: ReactNode;
}

/** Stands at the top of what is seen of the tile around it, also when that began earlier. */
export function InSight({ top, reach, children }: InSightProps) {
  const edge = use(UpperEdge);
  const shift = useSyncExternalStore(edge.watch, () => Math.max(0, Math.min(edge.read() - top, reach)));
  return (
    <GlidingView isGliding style={{ transform: [{ translateY: shift }] }}>
      {children}
    </GlidingView>
  );
}
