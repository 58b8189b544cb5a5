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
  ['a number', 'Alarm code 4711.', 'Alarm code 8823.', 'Alarm code 9015.', 'Alarm code 8823 9015.'],
  ['a time', 'half past eight', 'half past eleven', 'at seven', 'at eleven seven'],
  ['a typing error', 'Diner at 8:30', 'Dinner at 8:30', 'Dinner at 8:45', 'Dinner at 8:45'],
  ['a word that one takes out', 'tea at eight', 'tea at', 'tea at nine', 'tea at nine'],
  [
    'a list',
    'Bread</p><p>Salt',
    'Rolls</p><p>Salt',
    'Milk</p><p>Bread</p><p>Salt',
    'Milk</p><p>Rolls</p><p>Salt',
  ],
  ['letters that HTML spells out', 'a &amp; b', 'a &amp; b &lt; c', 'a &gt; b', 'a &gt; b &lt; c'],
])('mixes what two people make of %s', (_, before, mine, theirs, mixed) => {
  expect(mixTexts(lines(before), lines(mine), lines(theirs))).toBe(lines(mixed));
});

/** A small generator, so that a text that fails does so again. */
function dice(seed: number) {
  let state = seed;
  return (sides: number) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
}

const WORDS = [
  'four',
  '4711',
  '8:30',
  'R&amp;D',
  'u<b>n</b>do',
  '<b>bold</b>',
  'a',
  'b',
  'half past',
  'x.</p><p>y',
];
const seen = (body: string) =>
  body
    .replace(/<\/?b>/g, '')
    .split(/<[^>]*>|\s+/)
    .map((word) => word.replace(/[.,:!?]+$/, ''));

it('makes up no word that neither has written', () => {
  for (let seed = 1; seed <= 3000; seed += 1) {
    const roll = dice(seed);
    const words = Array.from({ length: 1 + roll(8) }, () => WORDS[roll(WORDS.length)]);
    const change = () => {
      const changed = [...words];
      for (let count = roll(4); count > 0; count -= 1)
        changed.splice(roll(changed.length + 1), roll(3), ...(roll(3) ? [WORDS[roll(WORDS.length)]] : []));
      return lines(changed.join(' '));
    };
    const [before, mine, theirs] = [lines(words.join(' ')), change(), change()];
    const mixed = mixTexts(before, mine, theirs);
    const written = new Set([...seen(mine), ...seen(theirs)]);
    expect({ seed, strange: seen(mixed).filter((word) => word && !written.has(word)) }).toEqual({
      seed,
      strange: [],
    });
    expect([mixTexts(before, mine, before), mixTexts(before, before, theirs)]).toEqual([mine, theirs]);
  }
});
