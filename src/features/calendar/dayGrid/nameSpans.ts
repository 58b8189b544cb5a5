import { FontScale } from '@/core/config/constants';
import { textScale } from '@/platform/texts/textScale';

/** From where to where a name can begin along the hours. */
export interface NameSpan {
  from: number;
  to: number;
}

/** A name and a time with some air or without, or only a name. */
export type TextSize = 'roomy' | 'tight' | 'name';

function heightOf(size: TextSize): number {
  const scale = textScale(FontScale.Point5);
  if (size === 'roomy') return 10 + 34 * scale;
  return size === 'tight' ? 2 + 30 * scale : 8 + 16 * scale;
}

const SIZES = ['roomy', 'tight', 'name'] as const;

interface Place {
  x: number;
  y: number;
  height: number;
}

/** What of a tile isn't covered by the later ones that lie over its name. */
function findFreeParts({ x, y, height }: Place, later: readonly Place[]) {
  const parts: { from: number; to: number }[] = [];
  let from = y;
  for (const other of later) {
    if (other.y >= y + height) break;
    // Beside the name.
    if (other.x > x) continue;
    parts.push({ from, to: other.y });
    from = Math.max(from, other.y + other.height);
  }
  return [...parts, { from, to: y + height }];
}

/** Where a tile can be named above, between and below the later ones, and how much it tells there: nothing is cut through. */
export function findNameSpans(place: Place, later: readonly Place[]) {
  const parts = findFreeParts(place, later);
  const room = (part: NameSpan) => part.to - part.from;
  const first = parts.find((part) => room(part) >= heightOf('name'));
  const textSize = SIZES.find((size) => first && room(first) >= heightOf(size)) ?? 'name';
  const needed = heightOf(textSize);
  const nameSpans = parts
    .filter((part) => room(part) >= needed)
    .map(({ from, to }): NameSpan => ({ from, to: to - needed }));
  return { nameSpans, textSize };
}
