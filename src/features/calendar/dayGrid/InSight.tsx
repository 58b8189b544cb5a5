import { createContext, type ReactNode, use, useEffect, useState, useSyncExternalStore } from 'react';
import { afterPause } from '@/core/timing/throttle';
import { createValueCell, type ValueCell } from '@/design/primitives/createValueCell';
import { spacing } from '@/design/theme/tokens';
import { GlidingView } from '@/platform/views/GlidingView';
import type { PlottedItem } from './dayLayout';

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
  spans: NonNullable<PlottedItem['nameSpans']>;
  children: ReactNode;
}

/** Stands at the top of what is seen of the tile around it, also when that began earlier or lies beneath others there. */
export function InSight({ top, spans, children }: InSightProps) {
  const edge = use(UpperEdge);
  const shift = useSyncExternalStore(edge.watch, () => {
    const upper = edge.read();
    const { from, to } = spans.find((span) => span.to >= upper) ?? spans.at(-1) ?? { from: top, to: top };
    return Math.max(from, Math.min(upper, to)) - top;
  });
  return (
    <GlidingView isGliding style={{ transform: [{ translateY: shift }] }}>
      {children}
    </GlidingView>
  );
}
