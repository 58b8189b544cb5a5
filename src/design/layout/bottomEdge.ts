import { useEffect } from 'react';
import { createValueCell } from '../primitives/createValueCell';

/** How much of the bottom edge the screen in front keeps for what people use there. Notices stand above it. */
export const bottomEdge = createValueCell(0);

/** Keeps so many points there, above what else is kept; the device's own edge and the keyboard don't count. */
export function useBottomEdge(height: number): void {
  useEffect(() => {
    if (height <= 0) return;
    bottomEdge.write(bottomEdge.read() + height);
    return () => bottomEdge.write(bottomEdge.read() - height);
  }, [height]);
}

/** How much above that edge is covered by notices that stay until something is done about them. */
export const noticeRoom = createValueCell(0);
