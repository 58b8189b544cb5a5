import type { Order } from './positions';

export interface GridSettings {
  /** 1 for a plain list. */
  numColumns: number;
  itemWidth: number;
  itemHeight: number;
  containerSpacing?: number;
  itemSpacing?: number;
}

export interface Cell {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface CellLayout {
  cells: ReadonlyMap<string, Cell>;
  height: number;
}

/** The height of an entry; none when it is drawn as nothing, 0 when it may still draw something. */
export type HeightOf = (key: string) => number | undefined;

/** What a tile of a grid takes of its cell. */
export const tileWidth = ({ numColumns, itemWidth, itemSpacing = 0 }: GridSettings) =>
  numColumns === 1 ? itemWidth : itemWidth - 2 * itemSpacing;

/** Rows below each other, or tiles in rows as high as their tallest tile. */
export function placeInRows(order: Order, heightOf: HeightOf, grid: GridSettings): CellLayout {
  const { numColumns, gap, cellAt } = columnsOf(grid);
  const cells = new Map<string, Cell>();
  let top = 0;
  let rowHeight = 0;
  let column = 0;
  for (const key of order) {
    const height = heightOf(key);
    if (height === undefined) continue;
    if (height === 0) {
      cells.set(key, cellAt(0, top, 0));
      continue;
    }
    if (column === numColumns) {
      top += rowHeight + gap;
      rowHeight = 0;
      column = 0;
    }
    cells.set(key, cellAt(column++, top, height));
    rowHeight = Math.max(rowHeight, height);
  }
  return { cells, height: column > 0 ? top + rowHeight + gap : 0 };
}

/** Tiles of differing heights, column by column. They go in turn, unless that column is far longer than another. */
export function placeInColumns(order: Order, heightOf: HeightOf, grid: GridSettings): CellLayout {
  const { numColumns, gap, cellAt } = columnsOf(grid);
  const cells = new Map<string, Cell>();
  const bottoms = Array.from({ length: numColumns }, () => 0);
  let turn = 0;
  for (const key of order) {
    const height = heightOf(key);
    if (height === undefined) continue;
    if (height === 0) {
      cells.set(key, cellAt(turn, bottoms[turn]!, 0));
      continue;
    }
    const shortest = Math.min(...bottoms);
    const column = bottoms[turn]! - shortest > grid.itemHeight / 2 ? bottoms.indexOf(shortest) : turn;
    cells.set(key, cellAt(column, bottoms[column]!, height));
    bottoms[column]! += height + gap;
    turn = (column + 1) % numColumns;
  }
  return { cells, height: Math.max(...bottoms) };
}

function columnsOf(grid: GridSettings) {
  const { numColumns, itemWidth, itemSpacing = 0, containerSpacing = 0 } = grid;
  const isGrid = numColumns > 1;
  const width = tileWidth(grid);
  const left = isGrid ? containerSpacing + itemSpacing : 0;
  const cellAt = (column: number, y: number, height: number): Cell => ({
    x: Math.round(left + column * (itemWidth - itemSpacing)),
    y,
    width,
    height,
  });
  return { numColumns, gap: isGrid ? itemSpacing : 0, cellAt };
}
