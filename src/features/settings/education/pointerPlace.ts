import type { ViewStyle } from 'react-native';

const POINTER_WIDTH = 26;
const SIDE_INSET = 22;

export type PointerXPosition = 'left' | 'right' | 'center' | number;

/** Where the pointer stands on a card: at a side, in the middle, or at a fraction of the width. */
export function placePointer(
  position: PointerXPosition,
  cardWidth: number,
  shift = 0,
): Pick<ViewStyle, 'left' | 'right'> {
  const fraction = position === 'center' ? 0.5 : position;
  if (fraction === 'left' || (typeof fraction === 'number' && fraction < 0))
    return { left: SIDE_INSET + shift };
  if (fraction === 'right' || (typeof fraction === 'number' && fraction > 1))
    return { right: SIDE_INSET + shift };
  return typeof fraction === 'number' ? { left: cardWidth * fraction - POINTER_WIDTH / 2 + shift } : {};
}
