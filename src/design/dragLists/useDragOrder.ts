import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { addListener, type Events } from '@/core/state/eventBus';
import { reactiveDraggableFlatListActiveKey } from '@/core/state/reactiveVariables';
import {
  distinctKeys,
  followData,
  moveKey,
  type Order,
  type Positions,
  positionsOf,
  resetOrder,
} from './positions';

export interface Held {
  key: string;
  /** Its index in the whole order when it is dropped now. */
  to: number;
  /** The tile that would take it in. */
  onto?: string | undefined;
  /** Moved by keyboard, not by hand. */
  isNudged?: boolean;
}

interface Arrangement {
  /** As of the last drop. */
  order: Order;
  held?: Held | undefined;
}

interface DragOrderOptions<T> {
  keys: Order;
  keyExtractor: (item: T) => string;
  listKey: string;
  onDragStart?: ((positions: Positions, key: string) => void) | undefined;
  onDragEnd?:
    | ((positions: Positions, key: string, toIndex: number, dropOntoKey?: string) => void)
    | undefined;
}

/** The order that a list shows: its own after a drop, until the owner resets it. */
export function useDragOrder<T>(options: DragOrderOptions<T>) {
  const [stored, setStored] = useState<Arrangement>(() => ({ order: options.keys }));
  const shown = follow(stored, options.keys);
  if (shown !== stored) setStored(shown);

  // A finger moves and lets go faster than the list is drawn.
  const live = useRef({ ...options, ...shown });
  useLayoutEffect(() => {
    live.current = { ...options, ...shown };
  });
  const change = (next: Arrangement) => {
    live.current = { ...live.current, held: undefined, ...next };
    setStored(next);
  };

  const takeReset = useEffectEvent((reset: Events['forceUpdateDraggableFlatListPositions']) => {
    const { order, held, keyExtractor, listKey } = live.current;
    if (reset.listKey !== listKey) return;
    change({ order: resetOrder(order, distinctKeys((reset.data as readonly T[]).map(keyExtractor))), held });
  });
  useEffect(() => addListener('forceUpdateDraggableFlatListPositions', takeReset), []);

  const heldKey = shown.held?.key;
  useEffect(() => {
    if (heldKey === undefined) return;
    return () => {
      if (reactiveDraggableFlatListActiveKey() === heldKey) reactiveDraggableFlatListActiveKey(undefined);
    };
  }, [heldKey]);

  return {
    order: shown.order,
    preview: shown.held ? moveKey(shown.order, shown.held.key, shown.held.to) : shown.order,
    held: shown.held,
    lift(key: string, isNudged = false) {
      const { order, onDragStart } = live.current;
      change({ order, held: { key, to: order.indexOf(key), isNudged } });
      reactiveDraggableFlatListActiveKey(key);
      onDragStart?.(positionsOf(order), key);
    },
    hover(to: number, onto?: string) {
      const { order, held } = live.current;
      if (held && (held.to !== to || held.onto !== onto)) change({ order, held: { ...held, to, onto } });
    },
    /** Each lifted entry that is still there is dropped once; a cancelled one at its old place. */
    drop(isCancelled = false) {
      const { order, held, onDragEnd } = live.current;
      if (!held) return;
      const { key, onto } = held;
      if (onto !== undefined && !isCancelled) {
        change({ order });
        onDragEnd?.(positionsOf(order), key, order.indexOf(onto), onto);
        return;
      }
      const next = isCancelled ? order : moveKey(order, key, held.to);
      change({ order: next });
      onDragEnd?.(positionsOf(next), key, next.indexOf(key));
    },
  };
}

/** New data may arrive in mid-drag: the held entry stays between the same neighbours, or is gone. */
function follow(shown: Arrangement, keys: Order): Arrangement {
  const { held } = shown;
  const order = followData(shown.order, keys);
  if (order === shown.order) return shown;
  if (!held || !order.includes(held.key)) return { order };
  const to = followData(moveKey(shown.order, held.key, held.to), keys).indexOf(held.key);
  const onto = held.onto !== undefined && order.includes(held.onto) ? held.onto : undefined;
  return { order, held: { ...held, to, onto } };
}
