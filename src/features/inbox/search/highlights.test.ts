import { expect, test } from 'vitest';
import { convertSearchHighlightsToAPIFormattedText, displayDataOf } from './highlights';

const marked = (text: string) => ({ text, color: 'ctaPrimaryText', fontWeight: 'bold' });

test.each([
  [
    'Fix <em>Leo</em>’s old <em>bike</em> now',
    [{ text: 'Fix' }, marked('Leo'), { text: '’s old' }, marked('bike'), { text: 'now' }],
  ],
  ['<em>tom</em>ato', [marked('tom'), { text: 'ato' }]],
  ['never <em>closed', [{ text: 'never closed' }]],
  ['</em>early <em>end</em>', [{ text: '</em>early' }, marked('end')]],
])('%s is cut at its marks', (name, segments) => {
  expect(convertSearchHighlightsToAPIFormattedText(JSON.stringify({ name }))).toEqual({ name: segments });
});

test('what was found takes the place of the plain field, or comes last', () => {
  const base = { name: 'Soup', date: undefined, location: 'Home' };
  const data = displayDataOf(base, '{"notes":"<em>hot</em>","location":"<em>Home</em>"}');
  expect(Object.entries(data)).toEqual([
    ['name', [{ text: 'Soup' }]],
    ['location', [marked('Home')]],
    ['notes', [marked('hot')]],
  ]);
  expect(displayDataOf(base, 'no JSON')).toEqual({ name: [{ text: 'Soup' }], location: [{ text: 'Home' }] });
});
