import { expect, it } from 'vitest';
import { mixTexts } from './mixTexts';

const lines = (...texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('');

it.each([
  [
    'one line',
    'Milk and eggs',
    'Milk, bread and eggs',
    'Milk and eggs for Sunday',
    'Milk, bread and eggs for Sunday',
  ],
  ['a word in bold', 'one', '<strong>one</strong>', 'one two', '<strong>one</strong> two'],
  ['an empty page', '<br>', 'mine', 'theirs', 'mine</p><p>theirs'],
  ['new lines', 'a', 'a</p><p>mine', 'a</p><p>theirs', 'a</p><p>mine</p><p>theirs'],
  [
    'a line that one takes out',
    'a</p><p>b</p><p>c',
    'a</p><p>c',
    'a</p><p>b</p><p>c</p><p>d',
    'a</p><p>c</p><p>d',
  ],
  [
    'a picture, signed anew',
    '<img src="/k?sig=1">',
    '<img src="/k?sig=1"> b',
    'A<img src="/k?sig=2">',
    'A<img src="/k?sig=1"> b',
  ],
  ['letters that HTML spells out', 'a &amp; b', 'a &amp; b &lt; c', 'a &gt; b', 'a &gt; b &lt; c'],
])('mixes what two people make of %s', (_, before, mine, theirs, mixed) => {
  expect(mixTexts(lines(before), lines(mine), lines(theirs))).toBe(lines(mixed));
});
