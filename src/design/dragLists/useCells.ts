import { type ReactNode, useState } from 'react';
import { type GridSettings, type placeInRows, tileWidth } from './cellLayout';
import type { Order } from './positions';
import { useMoved } from './useMoved';

export type RenderItem<T> = (info: { item: T; index: number }, tileWidth?: number) => ReactNode;

interface CellsInput<T> {
  data: readonly T[];
  /** The keys of `data`. */
  keys: Order;
  /** The order whose indexes the entries are told. */
  order: Order;
  /** The order to lay them out in. */
  preview: Order;
  renderItem: RenderItem<T>;
  grid: GridSettings;
  place: typeof placeInRows;
}

/** What a list draws and where. */
export function useCells<T>({ data, keys, order, preview, renderItem, grid, place }: CellsInput<T>) {
  const [heights, setHeights] = useState<ReadonlyMap<string, number>>(new Map());
  const contents = drawEntries(data, keys, order, renderItem, tileWidth(grid));
  const heightOf = (key: string) => (contents.has(key) ? (heights.get(key) ?? grid.itemHeight) : undefined);
  const layout = place(preview, heightOf, grid);
  return {
    contents,
    heightOf,
    layout,
    hasMoved: useMoved(layout),
    measure: (key: string, height: number) =>
      setHeights((known) => (known.get(key) === height ? known : new Map(known).set(key, height))),
  };
}

function drawEntries<T>(
  data: readonly T[],
  keys: Order,
  order: Order,
  renderItem: RenderItem<T>,
  width: number,
): ReadonlyMap<string, ReactNode> {
  const items = new Map(keys.map((key, index) => [key, data[index]!]));
  const contents = new Map<string, ReactNode>();
  order.forEach((key, index) => {
    const item = items.get(key);
    const content = item === undefined ? null : renderItem({ item, index }, width);
    if (content !== null && content !== undefined && content !== false) contents.set(key, content);
  });
  return contents;
}
