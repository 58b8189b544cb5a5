import { useEffect, useEffectEvent, useRef } from 'react';
import type { CellLayout } from './cellLayout';
import type { Scroller } from './useScroller';

/** A new entry may come to another place as soon as it is saved. */
const SETTLING_MS = 400;
/** In which more of a long list may load above it. */
const FOLLOWING_MS = 3000;

/** Scrolls to an entry that is out of sight, each time another one is named. */
export function useShowEntry(key: string | undefined, layout: CellLayout, scroller: Scroller): void {
  const cell = key === undefined ? undefined : layout.cells.get(key);
  const y = cell?.y;
  const named = useRef({ key, at: 0 });
  const show = useEffectEvent(() => {
    if (!cell) return;
    const { listTop, visibleHeight } = scroller.bounds.get();
    const top = listTop + cell.y;
    const fromTop = top - scroller.offset.get();
    // A keyboard or a notice may lie over the lower half.
    if (fromTop >= 0 && fromTop + cell.height <= visibleHeight / 2) return;
    scroller.view.current?.scrollTo({ y: Math.max(top - visibleHeight / 4, 0), animated: true });
  });
  useEffect(() => {
    if (named.current.key !== key) named.current = { key, at: Date.now() };
    if (y === undefined || Date.now() - named.current.at > FOLLOWING_MS) return;
    const timer = setTimeout(() => show(), SETTLING_MS);
    return () => clearTimeout(timer);
  }, [key, y]);
}
