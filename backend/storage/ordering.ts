import type { Row, Table } from './store.ts';

type Ordered = Row & { sortOrder: number };

export const bySortOrder = (a: { sortOrder: number }, b: { sortOrder: number }): number =>
  a.sortOrder - b.sortOrder;

/**
 * Puts one of the siblings (given in their order) at an index and shifts the others.
 * Only those between its old and its new place are written.
 */
export function moveTo<R extends Ordered>(
  siblings: readonly R[],
  id: string,
  index: number,
  save: (row: R, sortOrder: number) => void,
): void {
  const moved = siblings.find((row) => row.id === id);
  if (!moved) return;
  const rest = siblings.filter((row) => row !== moved);
  renumber(rest.toSpliced(Math.max(0, index), 0, moved), save);
}

/** Gives rows that stand in a new order places that say so, reusing the places they have. */
export function renumber<R extends Ordered>(
  rows: readonly R[],
  save: (row: R, sortOrder: number) => void,
): void {
  const places = rows.map((row) => row.sortOrder).sort((a, b) => a - b);
  const distinct = places.every((place, index) => index === 0 || place > (places[index - 1] as number));
  rows.forEach((row, index) => {
    const place = distinct ? (places[index] as number) : index;
    if (row.sortOrder !== place) save(row, place);
  });
}

export const savePlace =
  <R extends Ordered>(table: Table<R>) =>
  (row: R, sortOrder: number): void =>
    void table.update(row.id, { sortOrder } as Partial<R>);

export const firstPlace = (rows: readonly { sortOrder: number }[]): number =>
  rows.reduce((least, row) => Math.min(least, row.sortOrder), 1) - 1;

export const lastPlace = (rows: readonly { sortOrder: number }[]): number =>
  rows.reduce((most, row) => Math.max(most, row.sortOrder), -1) + 1;
