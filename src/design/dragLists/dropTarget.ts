import type { Cell, CellLayout, HeightOf } from './cellLayout';
import type { Order } from './positions';

/**
 * Where a held row would land: the gap between the others that lies nearest to its upper edge. Hidden entries make
 * gaps of one place; among these it stays where it was, else it goes right below the entry that people see above it.
 */
export function rowIndexAt(order: Order, heightOf: HeightOf, held: string, upperEdge: number): number {
  const from = order.indexOf(held);
  let best = 0;
  let distance = Math.abs(upperEdge);
  let gap = 0;
  let index = 0;
  for (const key of order) {
    if (key === held) continue;
    gap += heightOf(key) ?? 0;
    index += 1;
    const next = Math.abs(upperEdge - gap);
    if (next < distance || (next === distance && index === from)) {
      best = index;
      distance = next;
    }
  }
  return best;
}

const EDGE = 0.2;

/** The tile that takes a held one in, the place where it goes, or nothing: its own place. */
export type Aim = { onto: string } | { to: number } | undefined;

/** What a point means for the held tile, with the tiles as they are drawn now. */
export function aimAt(
  layout: CellLayout,
  order: Order,
  held: string,
  stackableKeys: Order,
  x: number,
  y: number,
): Aim {
  const target = tileAt(layout, x, y);
  if (!target || target.key === held) return undefined;
  if (target.isInside && stackableKeys.includes(target.key)) return { onto: target.key };
  return { to: order.indexOf(target.key) };
}

/** The tile at a point, or the nearest one; and whether the point is well inside it, not at its edge or in a gap. */
function tileAt({ cells }: CellLayout, x: number, y: number) {
  let nearest: [string, Cell] | undefined;
  let distance = Number.POSITIVE_INFINITY;
  for (const entry of cells) {
    const cell = entry[1];
    if (cell.height === 0) continue;
    const dx = Math.max(cell.x - x, 0, x - cell.x - cell.width);
    const dy = Math.max(cell.y - y, 0, y - cell.y - cell.height);
    const next = dx * dx + dy * dy;
    if (next < distance) [nearest, distance] = [entry, next];
  }
  if (!nearest) return undefined;
  const [key, { x: left, width }] = nearest;
  return { key, isInside: distance === 0 && Math.abs(x - left - width / 2) < width * (0.5 - EDGE) };
}
