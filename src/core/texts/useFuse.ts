import Fuse, { type FuseResult } from 'fuse.js';
import { useMemo } from 'react';

export interface FuzzySearcher<Item> {
  /** The best matches first. */
  search: (text: string, limit: number) => FuseResult<Item>[];
}

/** A fuzzy search over a list of records, or of texts when no keys are given. */
export function useFuse<Item>(
  list: readonly Item[],
  keys: readonly string[] = [],
  threshold = 0.6,
): FuzzySearcher<Item> {
  const keyText = keys.join('\n');
  // Indexing a long list takes a while, and callers write their keys anew each time.
  return useMemo(() => {
    const fuse = new Fuse(list, { keys: keyText ? keyText.split('\n') : [], threshold });
    return { search: (text, limit) => fuse.search(text, { limit }) };
  }, [list, keyText, threshold]);
}
