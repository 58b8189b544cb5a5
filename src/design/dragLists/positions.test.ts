import { describe, expect, it } from 'vitest';
import { placeInColumns, placeInRows } from './cellLayout';
import { aimAt, rowIndexAt } from './dropTarget';
import { distinctKeys, followData, moveKey, positionsOf, resetOrder } from './positions';

const keys = (text: string) => text.split('');

describe('the order of a list', () => {
  it.each([
    ['down', 'abcd', 'a', 2, 'bcad'],
    ['up', 'abcd', 'd', 0, 'dabc'],
    ['to its own place', 'abcd', 'b', 1, 'abcd'],
    ['an entry that has gone', 'abcd', 'x', 1, 'abcd'],
  ])('moves an entry: %s', (_, order, key, to, result) => {
    expect(moveKey(keys(order), key, to).join('')).toBe(result);
  });

  it.each([
    ['a drop outlives new data', 'bac', 'abc', 'bac'],
    ['a new entry on top', 'bac', 'xabc', 'xbac'],
    ['the next page', 'bac', 'abcde', 'bacde'],
    ['entries that have gone', 'cbad', 'abd', 'bad'],
    ['one gone, one new', 'cba', 'axb', 'bxa'],
    ['the first data', '', 'abc', 'abc'],
  ])('follows data: %s', (_, order, data, result) => {
    expect(followData(keys(order), keys(data)).join('')).toBe(result);
  });

  it.each([
    ['everything', 'abcd', 'dcba', 'dcba'],
    ['unknown keys', 'abc', 'xcyab', 'cab'],
    ['missing keys stay behind their neighbour', 'abcde', 'edb', 'aedbc'],
    ['an empty answer', 'abc', '', 'abc'],
  ])('is reset: %s', (_, order, wanted, result) => {
    expect(resetOrder(keys(order), keys(wanted)).join('')).toBe(result);
  });

  it('gives each of two equal keys a place', () => {
    const distinct = distinctKeys(['milk', 'eggs', 'milk']);
    expect(distinct.slice(0, 2)).toEqual(['milk', 'eggs']);
    expect(Object.values(positionsOf(distinct))).toEqual([0, 1, 2]);
  });
});

describe('where a held row lands', () => {
  // Capitals are headers, x and y are hidden, the others 100 high.
  const heightOf = (key: string) => (key === 'x' || key === 'y' ? undefined : 100);
  it.each([
    ['back at its place', 'abcd', 'b', 100, 1],
    ['nearly half over its neighbour', 'abcd', 'b', 149, 1],
    ['more than half over its neighbour', 'abcd', 'b', 151, 2],
    ['above the list', 'abcd', 'c', -500, 0],
    ['below the list', 'abcd', 'a', 5000, 3],
    ['right below a collapsed header', 'AxyBc', 'c', 90, 1],
    ['a header whose hidden entries follow it', 'AxyBc', 'A', 10, 0],
    ['below a collapsed neighbour, not moved', 'AxyBc', 'B', 110, 3],
  ])('%s', (_, order, held, edge, index) => {
    expect(rowIndexAt(keys(order), heightOf, held, edge)).toBe(index);
  });
});

describe('a grid', () => {
  const grid = { numColumns: 2, itemWidth: 197, itemHeight: 100, containerSpacing: 4, itemSpacing: 12 };

  it('keeps one gutter at the edges and one gap between tiles', () => {
    const { cells, height } = placeInRows(keys('abc'), () => 60, grid);
    expect([...cells.values()].map(({ x, y, width }) => [x, y, width])).toEqual([
      [16, 0, 173],
      [201, 0, 173],
      [16, 72, 173],
    ]);
    expect(height).toBe(144);
  });

  it('fills a far shorter column first and gives hidden tiles no place', () => {
    const heights: Record<string, number> = { a: 300, b: 60, c: 60, d: 60 };
    const { cells } = placeInColumns(keys('axbcd'), (key) => heights[key], grid);
    expect([...cells].map(([key, { x }]) => `${key}${x}`)).toEqual(['a16', 'b201', 'c201', 'd201']);
  });

  // "c" takes nothing in; "a" is held.
  it.each([
    ['in the middle of a tile: into it', 'abc', 290, 30, { onto: 'b' }],
    ['at the edge of a tile: to its place', 'abc', 205, 30, { to: 1 }],
    ['in the gap below a tile: to its place', 'bac', 100, 64, { to: 0 }],
    ['in the middle of one that takes nothing in: to its place', 'abc', 100, 100, { to: 2 }],
    ['behind the last tile: to its place', 'abc', 300, 500, { to: 2 }],
    ['where it has made room already: it stays', 'bac', 205, 30, undefined],
  ])('knows what a hand means %s', (_, order, x, y, aim) => {
    const layout = placeInRows(keys(order), () => 60, grid);
    expect(aimAt(layout, keys(order), 'a', ['a', 'b'], x, y)).toEqual(aim);
  });
});
