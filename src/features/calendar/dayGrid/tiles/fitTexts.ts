import { FontScale } from '@/core/config/constants';
import { textScale } from '@/platform/texts/textScale';
import type { Stretch } from '../dayLayout';

/** A name and a time with some air or without, or only a name. */
export type TextSize = 'roomy' | 'tight' | 'name';

/** From where to where texts can begin. */
export interface TextSpan extends Stretch {
  /** Where the name begins once only that has room: its time is beneath what follows. */
  nameAt?: number;
}

/** How high the texts are, and the name with what is above it. */
function measure(size: TextSize) {
  const scale = textScale(FontScale.Point5);
  if (size === 'roomy') return { height: 6 + 36 * scale, nameHeight: 5 + 20 * scale };
  return { height: size === 'tight' ? 2 + 30 * scale : 8 + 16 * scale, nameHeight: 1 + 16 * scale };
}

const SIZES = ['roomy', 'tight', 'name'] as const;

/** How much a tile tells where nothing covers it, and from where to where that can begin: nothing is cut through. */
export function fitTexts(freeParts: readonly Stretch[], onlyName = false) {
  const room = (part: Stretch) => part.to - part.from;
  const first = freeParts.find((part) => room(part) >= measure('name').height);
  const fits = (size: TextSize) => first && !onlyName && room(first) >= measure(size).height;
  const textSize = SIZES.find(fits) ?? 'name';
  const { height, nameHeight } = measure(textSize);
  const nameSpans = freeParts
    .filter((part) => room(part) >= height)
    .map(({ from, to }): TextSpan => {
      const span = { from, to: to - height };
      return textSize === 'name' ? span : { ...span, nameAt: to - nameHeight };
    });
  return { nameSpans, textSize };
}
