import { expect, it } from 'vitest';
import { readFormattedText } from './formattedText';

const at = (day: number, hour: number, minute: number) => new Date(2024, 2, day, hour, minute).toISOString();
const start = { type: 'start', date: at(5, 10, 30) };

it.each([
  [
    'a range within a day',
    [start, { type: 'end', date: at(5, 11, 45) }],
    ['Tue, Mar 5 @ 10:30am', '11:45am'],
  ],
  [
    'a range over two days',
    [start, { type: 'end', date: at(6, 11, 45) }],
    ['Tue, Mar 5 @ 10:30am', 'Wed, Mar 6 @ 11:45am'],
  ],
  [
    'whole days',
    [
      { ...start, all_day: true },
      { date: '2024-03-06', allDay: true },
    ],
    ['Tue, Mar 5', 'Wed, Mar 6'],
  ],
  ['a text before a date', [{ ...start, text: 'soon' }], ['soon']],
  ['what can not be read', [{}, null, { date: 'never' }], ['', '']],
])('writes %s', (_, segments, words) => {
  expect(readFormattedText(JSON.stringify(segments))?.map((run) => run.words)).toEqual(words);
});

it('passes on how a run looks, and nothing else the server names', () => {
  const runs = readFormattedText('[{"text":"Ann","font_weight":"bold","on_press":"x","style":{"top":1}}]');
  expect(runs).toEqual([{ words: 'Ann', look: { fontWeight: 'bold' } }]);
});

it('tells a text that is no list from one that can not be read', () => {
  expect(readFormattedText('{}')).toBeUndefined();
  expect(readFormattedText('')).toEqual([]);
});
