import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { createValueCell } from '../primitives/createValueCell';

/** How much of the bottom edge the screen in front keeps for what people use there. Notices stand above it. */
export const bottomEdge = createValueCell(0);

/**
 * Keeps so many points there while the calling screen is in front, above what else is kept; the device's own edge and the
 * keyboard don't count.
 */
export function useBottomEdge(height: number): void {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (height <= 0 || !isFocused) return;
    bottomEdge.write(bottomEdge.read() + height);
    return () => bottomEdge.write(bottomEdge.read() - height);
  }, [height, isFocused]);
}

/** How much above that edge is covered by notices: by all, and by those that stay until something is done about them. */
export const noticeRoom = { all: createValueCell(0), lasting: createValueCell(0) };
