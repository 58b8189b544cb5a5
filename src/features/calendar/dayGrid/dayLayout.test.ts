import { expect, it } from 'vitest';
import { itemsOfDay, people } from '@/testing/itemsOfDay';
import { generateDayViewData, getPlottedDataByUserId, getTileGap } from './dayLayout';
import { fitTexts } from './tiles/fitTexts';

const day = new Date('2027-05-12T00:00');
/** Name, x, y, width, height and indentation. */
const place = (...texts: string[]) =>
  generateDayViewData(day, 300, itemsOfDay(texts)).map(
    ({ item, layout: { x, y, width, height }, numOverlaps }) =>
      `${item.name} ${[x, y, width, height, numOverlaps].map(Math.round).join(' ')}`,
  );

it.each([
  [
    'indents what lies within others, and spreads what begins together',
    ['A|09:00-12:00', 'B|10:00-11:00', 'C|10:05-10:35', 'D|10:40-11:00'],
    ['A 0 1152 300 384 0', 'B 0 1280 300 128 1', 'C 150 1291 150 64 2', 'D 0 1365 300 43 2'],
  ],
  [
    'lets a cascade grow from one item to the next',
    ['A|09:00-10:00', 'B|09:10-10:00', 'C|09:20-10:00'],
    ['A 0 1152 300 128 0', 'B 100 1173 200 107 1', 'C 200 1195 100 85 2'],
  ],
  [
    'ends a cascade after a quarter of an hour',
    ['A|09:00-09:30', 'B|09:15-09:45'],
    ['A 0 1152 300 64 0', 'B 0 1184 300 64 0'],
  ],
  [
    'gives short events and to-dos a height that can be read',
    ['A|09:00-09:05', 'T|12:00'],
    ['A 0 1152 300 32 0', 'T 0 1536 300 32 0'],
  ],
  [
    'puts a to-do after the event that starts with it',
    ['T|09:00', 'A|09:00-10:00'],
    ['A 0 1152 300 128 0', 'T 150 1152 150 32 1'],
  ],
  [
    'cuts nights at midnight',
    ['A|11 23:00-12 01:00', 'B|12 23:00-13 01:00'],
    ['A 0 0 300 128 0', 'B 0 2944 300 126 0'],
  ],
])('%s', (_, items, expected) => {
  expect(place(...items)).toEqual(expected);
});

it.each([
  ['indents by the depth', 300, 2, 12],
  ['leaves the last of six on a phone room for its name', 56, 5, 0],
  ['fills what is narrower still', 26, 5, 0],
])('%s', (_, width, numOverlaps, gap) => {
  expect(getTileGap({ layout: { x: 0, y: 0, width, height: 32 }, numOverlaps }, false)).toBe(gap);
});

it('leaves out the icons of six that begin together where they would take the room of the names', () => {
  const six = itemsOfDay([...'ABCDEF'].map((name) => `${name}|09:00-10:00`));
  const isNarrow = (width: number) => generateDayViewData(day, width, six).map((plotted) => plotted.isNarrow);
  expect([new Set(isNarrow(334)), new Set(isNarrow(167))]).toEqual([new Set([false]), new Set([true])]);
});

it.each([
  ['between those that lie over it', ['A|09:00-13:00', 'B|10:00-11:00', 'C|12:00-13:00'], ['09:00', '11:00']],
  ['not where there is no room between them', ['A|09:00-12:00', 'B|10:00-11:00', 'C|11:10-12:00'], ['09:00']],
  ['beside those that begin together with it', ['A|09:00-12:00', 'B|09:10-11:00'], ['09:00']],
  ['below one that began earlier', ['A|11 22:00-12 03:00', 'B|11 23:00-12 01:00'], ['01:00']],
])('names a long event %s', (_, items, expected) => {
  const [long] = generateDayViewData(day, 300, itemsOfDay(items));
  const hours = fitTexts(long?.freeParts ?? []).nameSpans.map(
    ({ from }) => `${String(from / 128).padStart(2, '0')}:00`,
  );
  expect(hours).toEqual(expected);
});

it.each([
  ['the time with some air where there is room', ['A|09:00-09:30'], 'roomy'],
  ['both close together where another covers the rest', ['A|09:00-09:30', 'B|09:15-09:45'], 'tight'],
  ['the name alone', ['A|11 22:00-12 03:00', 'B|11 23:00-12 01:00', 'C|01:13-03:00'], 'name'],
])('tells %s', (_, items, expected) => {
  const [first] = generateDayViewData(day, 300, itemsOfDay(items));
  expect(fitTexts(first?.freeParts ?? []).textSize).toBe(expected);
});

it('shows with each person what concerns them', () => {
  const columns = getPlottedDataByUserId({
    users: people('abc'),
    viewDate: day,
    gridContainerWidth: 160,
    filteredCalendarItems: itemsOfDay(['E|09:00-10:00|ab', 'T|12:00|b', 'X|12:00|z']),
  });
  const names = Object.entries(columns).map(
    ([id, items]) => id + items.map(({ item }) => item.name).join(''),
  );
  expect(names).toEqual(['aE', 'bET', 'c']);
});
