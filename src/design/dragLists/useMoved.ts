import { useEffect, useState } from 'react';
import type { CellLayout } from './cellLayout';

/** In which a finger still comes down on what lay there before. */
const AIMING_MS = 400;

/** Tells which entries have just come to where others lay, maybe from out of sight. */
export function useMoved({ cells, height }: CellLayout): (key: string) => boolean {
  const places = [...cells].map(([key, { y }]) => `${y} ${key}`).join();
  const [rest, setRest] = useState({ places, cells, height });
  // biome-ignore lint/correctness/useExhaustiveDependencies: laid out anew, the same places are no move
  useEffect(() => {
    if (places === rest.places) return;
    const timer = setTimeout(() => setRest({ places, cells, height }), AIMING_MS);
    return () => clearTimeout(timer);
  }, [places, rest]);
  return (key) => {
    const [before, now] = [rest.cells.get(key), cells.get(key)];
    // Nothing lay below the last one.
    if (!now || now.y >= rest.height) return false;
    return !before || Math.abs(now.y - before.y) > now.height / 2;
  };
}
