import { expect, test } from 'vitest';
import { placePointer } from './pointerPlace';

test.each([
  ['center', 0, { left: 137 }],
  [0.5, 10, { left: 147 }],
  ['left', 0, { left: 22 }],
  [-1, 0, { left: 22 }],
  [2, 10, { right: 32 }],
] as const)('the pointer at %s of a card, shifted by %s', (position, shift, place) => {
  expect(placePointer(position, 300, shift)).toEqual(place);
});
