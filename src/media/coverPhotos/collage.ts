import { getAspectHeightFromWidth } from '@/design/images/aspectRatio';

interface Place {
  /** In points from where the pile's rule puts the print. */
  top: number;
  from: 'left' | 'centre' | 'right';
  left: number;
}

// From the back to the front; each print lies half its height below the one behind it.
const piles: Record<number, { start: number; places: readonly Place[] }> = {
  2: {
    start: 0.4,
    places: [
      { top: -75, from: 'right', left: -45 },
      { top: 50, from: 'left', left: 20 },
    ],
  },
  3: {
    start: 0.1,
    places: [
      { top: -75, from: 'right', left: -45 },
      { top: 0, from: 'left', left: 45 },
      { top: 100, from: 'centre', left: 0 },
    ],
  },
  4: {
    start: -0.2,
    places: [
      { top: 0, from: 'right', left: -20 },
      { top: -20, from: 'left', left: 20 },
      { top: -20, from: 'centre', left: 0 },
      { top: 50, from: 'left', left: 70 },
    ],
  },
};

export function pilePrints(count: number, containerWidth: number, containerHeight: number) {
  const { start, places } = piles[count] ?? { start: 0, places: [] };
  const width = containerWidth / 2;
  const height = getAspectHeightFromWidth(width, `${containerWidth}:${containerHeight}`);
  const edges = { left: 0, centre: (containerWidth - width) / 2, right: containerWidth - width };
  return places.map(({ top, from, left }, slot) => ({
    width,
    height,
    top: (start + slot / 2) * height + top,
    left: edges[from] + left,
    rotation: slot === count - 2 ? '-5deg' : '5deg',
  }));
}

/** Puts the last photo that isn't shown yet into one slot. */
export function swapPhoto(
  shown: readonly string[],
  photos: readonly string[],
  slot: number,
): readonly string[] {
  const next = photos.findLast((id) => !shown.includes(id));
  return next === undefined ? shown : shown.map((id, index) => (index === slot ? next : id));
}
