import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type Cell, type GridSettings, placeInRows } from './cellLayout';
import { rowIndexAt, tileAt } from './dropTarget';
import { distinctKeys, type Order, type Positions } from './positions';
import { type RenderItem, useCells } from './useCells';
import { useDragOrder } from './useDragOrder';
import { useHand } from './useHand';
import { useNudge } from './useNudge';
import type { Scroller } from './useScroller';

export interface DragListOptions<T> {
  data: readonly T[];
  keyExtractor: (item: T) => string;
  renderItem: RenderItem<T>;
  listKey: string;
  onDragStart?: ((positions: Positions, key: string) => void) | undefined;
  onDragEnd?:
    | ((positions: Positions, key: string, toIndex: number, dropOntoKey?: string) => void)
    | undefined;
  longPressDuration?: number | undefined;
  draggingDisabled?: boolean | undefined;
  disabledKeys?: readonly string[] | undefined;
  stackableKeys?: readonly string[] | undefined;
}

/** How long a held tile waits at the edge of one that could take it in, before that one makes room. */
const ROOM_DELAY = 160;

export function useDragList<T>(options: DragListOptions<T>, grid: GridSettings, scroller: Scroller) {
  const { data, keyExtractor, renderItem, draggingDisabled = false, disabledKeys = [] } = options;
  const { stackableKeys = [], longPressDuration = 400 } = options;
  const keys = distinctKeys(data.map(keyExtractor));
  const arrangement = useDragOrder({ ...options, keys });
  const { order, preview, held, lift, hover, drop } = arrangement;
  const cells = useCells({ data, keys, order, preview, renderItem, grid, place: placeInRows });
  const { layout, heightOf } = cells;
  const isGrid = grid.numColumns > 1;

  /** The entry that the hand carries, until it has come to rest. */
  const [carried, setCarried] = useState<{ key: string; cell: Cell; order: Order }>();
  const waiting = useRef<{ key: string; timer: ReturnType<typeof setTimeout> }>(undefined);
  const stopWaiting = () => {
    clearTimeout(waiting.current?.timer);
    waiting.current = undefined;
  };
  const isMovable = (key: string) => !draggingDisabled && !disabledKeys.includes(key);

  const hoverTile = (x: number, y: number) => {
    const target = tileAt(layout, x, y);
    if (!held || !target || target.key === held.key) {
      stopWaiting();
      if (held?.onto !== undefined) hover(held.to);
      return;
    }
    const { key, isInside } = target;
    const takesIn = stackableKeys.includes(key);
    if (isInside && takesIn) {
      stopWaiting();
      hover(held.to, key);
    } else if (stackableKeys.length === 0) {
      hover(preview.indexOf(key));
    } else if (waiting.current?.key !== key) {
      stopWaiting();
      hover(held.to);
      const timer = setTimeout(() => hover(preview.indexOf(key)), ROOM_DELAY);
      waiting.current = { key, timer };
    }
  };

  const hand = useHand({
    scroller,
    isEnabled: !draggingDisabled,
    longPressDuration,
    isFree: isGrid,
    onGrasp(x, y) {
      for (const [key, cell] of layout.cells) {
        const isHere = x >= cell.x && x < cell.x + cell.width && y >= cell.y && y < cell.y + cell.height;
        if (!isHere) continue;
        if (!isMovable(key)) return undefined;
        setCarried({ key, cell, order });
        lift(key);
        return cell;
      }
      return undefined;
    },
    onMove(x, y, upperEdge) {
      if (!held) return;
      if (isGrid) hoverTile(x, y);
      else hover(rowIndexAt(order, heightOf, held.key, upperEdge));
    },
    onRelease(isCancelled) {
      if (waiting.current) hover(preview.indexOf(waiting.current.key));
      stopWaiting();
      drop(isCancelled);
    },
    onRest: () => setCarried(undefined),
  });

  const isComingToRest = carried !== undefined && held === undefined;
  const settle = useEffectEvent(() => hand.settle(carried && layout.cells.get(carried.key)));
  useEffect(() => {
    if (isComingToRest) settle();
  }, [isComingToRest]);

  const nudge = useNudge({
    ...arrangement,
    stackableKeys,
    columns: grid.numColumns,
    isSeen: (key) => !!heightOf(key),
  });

  return { ...arrangement, ...cells, grid, hand, carried, isMovable, nudge };
}

export type DragListState = ReturnType<typeof useDragList>;
