import { expect, test } from 'vitest';
import { drawPair } from './promptTips';

test.each([
  [[], []],
  [['a'], ['a']],
  [
    ['a', 'a'],
    ['a', 'a'],
  ],
])('of %j no more than %j can be drawn', (tips, drawn) => {
  expect(drawPair(tips, [0.9, 0.9])).toEqual(drawn);
});

test('a pair never holds the same tip twice, and each tip has its chance', () => {
  const chances = [0, 0.3, 0.6, 0.99];
  const pairs = chances.flatMap((first) =>
    chances.map((second) => drawPair(['a', 'b', 'c'], [first, second])),
  );
  expect(new Set(pairs.map((pair) => pair.join('')))).toEqual(new Set(['ab', 'ac', 'ba', 'bc', 'ca', 'cb']));
});
