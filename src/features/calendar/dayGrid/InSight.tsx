import { createContext, type ReactNode, use, useEffect, useState, useSyncExternalStore } from 'react';
import { afterPause } from '@/core/timing/throttle';
import { createValueCell, type ValueCell } from '@/design/primitives/createValueCell';
import { spacing } from '@/design/theme/tokens';
import { GlidingView } from '@/platform/views/GlidingView';
import type { PlottedItem } from './dayLayout';

const REST_MS = 100;

/** Which part of the day is at the upper edge of what scrolls over it, or at the left one, in points from midnight. */
export const DayEdge = createContext<ValueCell<number>>(createValueCell(0));

/**
 * For what scrolls, with the offset at which it opens and what lies before midnight there. The edge is told of once the
 * hand rests: nothing follows frames.
 */
export function useDayEdge(opening: number, beforeMidnight: number = spacing.xs) {
  const [edge] = useState(() => createValueCell(opening - beforeMidnight));
  const [tell] = useState(() => afterPause((offset: number) => edge.write(offset - beforeMidnight), REST_MS));
  useEffect(() => tell.cancel, [tell]);
  return { edge, tellOffset: tell };
}

interface InSightProps {
  /** Where on the grid it begins. */
  start: number;
  /** The hours run from left to right. */
  isSideways: boolean;
  spans: NonNullable<PlottedItem['nameSpans']>;
  children: ReactNode;
}

/** Stands at the beginning of what is seen of the tile around it, also when that began earlier or lies beneath others there. */
export function InSight({ start, isSideways, spans, children }: InSightProps) {
  const edge = use(DayEdge);
  const shift = useSyncExternalStore(edge.watch, () => {
    const first = edge.read();
    const { from, to } = spans.find((span) => span.to >= first) ?? spans.at(-1) ?? { from: start, to: start };
    return Math.max(from, Math.min(first, to)) - start;
  });
  return (
    <GlidingView
      isGliding
      style={{ transform: [isSideways ? { translateX: shift } : { translateY: shift }] }}
    >
      {children}
    </GlidingView>
  );
}
