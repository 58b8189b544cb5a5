import { FontScale } from '@/core/config/constants';
import { textScale } from '@/platform/texts/textScale';
import type { Stretch } from '../dayLayout';

/** A name and a time with some air or without, or only a name. */
export type TextSize = 'roomy' | 'tight' | 'name';

function heightOf(size: TextSize): number {
  const scale = textScale(FontScale.Point5);
  if (size === 'roomy') return 6 + 34 * scale;
  return size === 'tight' ? 2 + 30 * scale : 8 + 16 * scale;
}

const SIZES = ['roomy', 'tight', 'name'] as const;

/** How much a tile tells where nothing covers it, and from where to where that can begin: nothing is cut through. */
export function fitTexts(freeParts: readonly Stretch[]) {
  const room = (part: Stretch) => part.to - part.from;
  const first = freeParts.find((part) => room(part) >= heightOf('name'));
  const textSize = SIZES.find((size) => first && room(first) >= heightOf(size)) ?? 'name';
  const needed = heightOf(textSize);
  const nameSpans = freeParts
    .filter((part) => room(part) >= needed)
    .map(({ from, to }): Stretch => ({ from, to: to - needed }));
  return { nameSpans, textSize };
}
