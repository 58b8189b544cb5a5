import { expect, test } from 'vitest';
import { withTerm } from './searchHistory';

const ten = ['a', 'b', 'c', 'd', 'e', 'f', 'g', 'h', 'i', 'j'].map((letter) => letter.repeat(3));

test.each<[string, readonly string[], string, readonly string[]]>([
  ['trims', ['milk'], '  eggs ', ['eggs', 'milk']],
  ['moves what it knows to the front', ['milk', 'eggs'], 'eggs', ['eggs', 'milk']],
  ['keeps both ways of writing', ['milk'], 'Milk', ['Milk', 'milk']],
  ['forgets two letters and a blank', ['milk'], 'eg ', ['milk']],
  ['drops the eleventh', ten, 'new', ['new', ...ten.slice(0, 9)]],
])('the history %s', (_, history, text, expected) => {
  expect(withTerm(history, text)).toEqual(expected);
});
