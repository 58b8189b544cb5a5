import Fuse from 'fuse.js';
import { useMemo } from 'react';
import { fold } from './fold';

export interface FuzzySearcher<Item> {
  /** The best matches first. */
  search: (text: string, limit: number) => { item: Item }[];
}

const folded = (value: unknown): unknown =>
  typeof value === 'string' ? fold(value) : Array.isArray(value) ? value.map(folded) : value;

/** A fuzzy search over a list of records, or of texts when no keys are given. */
export function useFuse<Item>(
  list: readonly Item[],
  keys: readonly string[] = [],
  threshold = 0.6,
): FuzzySearcher<Item> {
  const keyText = keys.join('\n');
  // Indexing a long list takes a while, and callers write their keys anew each time.
  return useMemo(() => {
    const fuse = new Fuse<unknown>(keyText ? list : list.map(folded), {
      keys: keyText ? keyText.split('\n') : [],
      threshold,
      getFn: (item, path) => folded(Fuse.config.getFn(item, path)) as string,
    });
    return {
      search: (text, limit) =>
        fuse.search(fold(text), { limit }).map(({ refIndex }) => ({ item: list[refIndex] as Item })),
    };
  }, [list, keyText, threshold]);
}
