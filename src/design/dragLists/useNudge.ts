import { useEffect, useEffectEvent, useState } from 'react';
import type { Order } from './positions';
import type { Held } from './useDragOrder';

interface NudgeOptions {
  preview: Order;
  held: Held | undefined;
  columns: number;
  /** The tiles that take in the held one. */
  stackableKeys: readonly string[];
  isSeen: (key: string) => boolean;
  lift: (key: string, isNudged: boolean) => void;
  hover: (to: number, onto?: string) => void;
  drop: (isCancelled?: boolean) => void;
}

const IDLE_MILLISECONDS = 800;

/** Moves an entry step by step, by keyboard or screen reader. A pause drops it. */
export function useNudge(options: NudgeOptions) {
  const { preview, held, columns, stackableKeys, isSeen, lift, hover, drop } = options;
  const { to, onto } = held ?? {};
  const isNudged = held?.isNudged === true;
  const finish = useEffectEvent(() => drop());
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step starts the pause anew.
  useEffect(() => {
    if (!isNudged) return;
    const timer = setTimeout(finish, IDLE_MILLISECONDS);
    return () => clearTimeout(timer);
  }, [isNudged, to, onto]);

  // Which tiles take the held one in is known only once it is lifted.
  const [aim, setAim] = useState<{ direction: -1 | 1 }>();
  const takeAim = useEffectEvent((direction: -1 | 1) => {
    if (!held) return;
    const takesIn = (key: string) => key !== held.key && stackableKeys.includes(key);
    let index = preview.indexOf(held.onto ?? held.key) + direction;
    while (index in preview && !takesIn(preview[index]!)) index += direction;
    if (index in preview) hover(held.to, preview[index]);
  });
  useEffect(() => {
    if (aim) takeAim(aim.direction);
  }, [aim]);

  return {
    isNudged,
    /** Holds an entry over the next tile that would take it in. */
    stepInto(key: string, direction: -1 | 1) {
      if (held && held.key !== key) return;
      if (!held) lift(key, true);
      setAim({ direction });
    },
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
