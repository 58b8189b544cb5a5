import type { PageInfo } from '../types.generated.ts';

const DEFAULT_SIZE = 25;

export interface PageArguments {
  first?: number | null;
  last?: number | null;
  before?: string | null;
  after?: string | null;
}

export interface Connection<T> {
  nodes: T[];
  pageInfo: PageInfo;
  totalCount: number;
}

/**
 * One page of an ordered list. A cursor names the record beside which the page begins, by the text that
 * `cursorOf` gives: so a page goes on at the right place after others have added or removed records.
 * `size` is used when the caller names none; null stands for everything.
 */
export function page<T>(
  rows: readonly T[],
  { first, last, before, after }: PageArguments,
  cursorOf: (row: T) => string,
  size: number | null = DEFAULT_SIZE,
): Connection<T> {
  const position = (cursor: string | null | undefined) =>
    cursor ? rows.findIndex((row) => cursorOf(row) === cursor) : -1;
  let start = position(after) + 1;
  const end = position(before);
  let stop = end < 0 ? rows.length : end;
  if (first != null || last == null) stop = Math.min(stop, start + (first ?? size ?? rows.length));
  if (last != null) start = Math.max(start, stop - last);
  const nodes = rows.slice(start, stop);
  const [head, tail] = [nodes[0], nodes.at(-1)];
  return {
    nodes,
    totalCount: rows.length,
    pageInfo: {
      startCursor: head ? cursorOf(head) : null,
      endCursor: tail ? cursorOf(tail) : null,
      hasPreviousPage: start > 0,
      hasNextPage: stop < rows.length,
    },
  };
}
