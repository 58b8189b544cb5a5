import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { type Cell, type GridSettings, placeInRows } from './cellLayout';
import { aimAt, rowIndexAt } from './dropTarget';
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

/** Where tiles can be stacked, they make room only once the hand rests: else they would run away from it. */
const REST_MS = 160;
/** A finger never keeps quite still. */
const REST_POINTS = 4;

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
  const waiting = useRef<{ to: number; x: number; y: number; timer: ReturnType<typeof setTimeout> }>(
    undefined,
  );
  const stopWaiting = () => {
    clearTimeout(waiting.current?.timer);
    waiting.current = undefined;
  };
  const isMovable = (key: string) => !draggingDisabled && !disabledKeys.includes(key);

  const hoverTile = (x: number, y: number) => {
    if (!held) return;
    const last = waiting.current;
    if (last && Math.hypot(x - last.x, y - last.y) < REST_POINTS) return;
    stopWaiting();
    const aim = aimAt(layout, preview, held.key, stackableKeys, x, y);
    if (!aim) hover(held.to);
    else if ('onto' in aim) hover(held.to, aim.onto);
    else if (stackableKeys.length === 0) hover(aim.to);
    else {
      hover(held.to);
      const timer = setTimeout(() => {
        waiting.current = undefined;
        hover(aim.to);
      }, REST_MS);
      waiting.current = { to: aim.to, x, y, timer };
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
      if (waiting.current) hover(waiting.current.to);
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
