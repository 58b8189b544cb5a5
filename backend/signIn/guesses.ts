// Wrong guesses at passwords and codes. They are counted in memory: a refused mutation leaves nothing in the store.
import type { Store } from '../storage/store.ts';

const MOST = 10;
const MINUTES = 15;

const counted = new WeakMap<Store, Map<string, number[]>>();

/** Whether somebody may guess again at the secret with this id. */
export function mayGuess(store: Store, id: string, now: Date): boolean {
  const recent = counted.get(store)?.get(id) ?? [];
  return recent.filter((at) => now.getTime() - at < MINUTES * 60_000).length < MOST;
}

export function guessedWrong(store: Store, id: string, now: Date): void {
  const guesses = counted.get(store) ?? new Map<string, number[]>();
  counted.set(store, guesses);
  guesses.set(id, [...(guesses.get(id) ?? []), now.getTime()].slice(-MOST));
}
