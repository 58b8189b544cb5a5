import { expect, test } from 'vitest';
import { swapPhoto } from './collage';

const turns = (photos: readonly string[], count: number) => {
  const sets = [swapPhoto(photos.slice(0, 4).reverse(), photos, 0)];
  for (let turn = 1; turn < count; turn++) sets.push(swapPhoto(sets.at(-1)!, photos, turn % 4));
  return sets.map((set) => set.join(' '));
};

test('six photos take turns from the back of the pile to its front', () => {
  expect(turns(['p0', 'p1', 'p2', 'p3', 'p4', 'p5'], 6)).toEqual([
    'p5 p2 p1 p0',
    'p5 p4 p1 p0',
    'p5 p4 p3 p0',
    'p5 p4 p3 p2',
    'p1 p4 p3 p2',
    'p1 p5 p3 p2',
  ]);
});

test('four photos stay where they are', () => {
  expect(new Set(turns(['p0', 'p1', 'p2', 'p3'], 5))).toEqual(new Set(['p3 p2 p1 p0']));
});
