import { useEffect, useEffectEvent } from 'react';
import type { Order } from './positions';
import type { Held } from './useDragOrder';

interface NudgeOptions {
  preview: Order;
  held: Held | undefined;
  columns: number;
  isSeen: (key: string) => boolean;
  lift: (key: string, isNudged: boolean) => void;
  hover: (to: number) => void;
  drop: (isCancelled?: boolean) => void;
}

const IDLE_MILLISECONDS = 800;

/** Moves an entry step by step, by keyboard or screen reader. A pause drops it. */
export function useNudge({ preview, held, columns, isSeen, lift, hover, drop }: NudgeOptions) {
  const to = held?.to;
  const isNudged = held?.isNudged === true;
  const finish = useEffectEvent(() => drop());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step starts the pause anew.
  useEffect(() => {
    if (!isNudged) return;
    const timer = setTimeout(finish, IDLE_MILLISECONDS);
    return () => clearTimeout(timer);
  }, [isNudged, to]);

  return {
    isNudged,
    step(key: string, direction: -1 | 1, isLine = false) {
      if (held && held.key !== key) return;
      if (!held) lift(key, true);
      let index = preview.indexOf(key);
      let steps = isLine ? columns : 1;
      for (let next = index + direction; steps > 0 && next in preview; next += direction) {
        if (!isSeen(preview[next]!)) continue;
        index = next;
        steps -= 1;
      }
      hover(index);
    },
    finish: (isCancelled = false) => {
      if (isNudged) drop(isCancelled);
    },
  };
}
