import { expect, it } from 'vitest';
import { quantityText } from './quantityText';

it.each([
  ['2', 'Gallons', '(2 gl)'],
  ['2', 'Cups', '(2 cups)'],
  ['1', 'Cups', '(1 cup)'],
  ['3/4', 'Cups', '(3/4 cup)'],
  ['1 1/2', 'Cups', '(1 1/2 cups)'],
  ['3', 'Quantity', '(3)'],
  ['3', 'Armfuls', '(3)'],
  ['3', null, '(3)'],
  ['0', 'Cups', ''],
  [null, 'Cups', ''],
])('%s of %s is written "%s"', (numberOf, measurement, text) => {
  expect(quantityText(numberOf, measurement)).toBe(text);
});
