import { useEffect, useEffectEvent } from 'react';
import type { CellLayout } from './cellLayout';
import type { Scroller } from './useScroller';

/** Scrolls to an entry that is out of sight when it is named, never later. */
export function useShowEntry(key: string | undefined, layout: CellLayout, scroller: Scroller): void {
  const cell = key === undefined ? undefined : layout.cells.get(key);
  const show = useEffectEvent(() => {
    if (!cell) return;
    const { listTop, visibleHeight } = scroller.bounds.get();
    const top = listTop + cell.y;
    const fromTop = top - scroller.offset.get();
    // A keyboard or a notice may lie over the lower half.
    if (fromTop >= 0 && fromTop + cell.height <= visibleHeight / 2) return;
    scroller.view.current?.scrollTo({ y: Math.max(top - visibleHeight / 4, 0), animated: true });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: whoever reads on isn't called back
  useEffect(() => show(), [key]);
}
