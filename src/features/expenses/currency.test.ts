import { expect, it } from 'vitest';
import { formatCurrency } from './currency';

it.each([
  [1234.5, 'USD', ['$', '1,234.50']],
  ['1,234.56', 'USD', ['$', '1,234.56']],
  [undefined, undefined, ['$', '0.00']],
  [-12, 'XYZ', ['$', '12.00']],
  [1234.5, 'JPY', ['¥', '1,235']],
  [12, 'CHF', ['₣', '12.00']],
  [12, 'PLN', ['zł', '12.00']],
  ['.', 'USD', ['$', '']],
])('writes %s in %s as %s', (amount, code, written) => {
  expect(formatCurrency(amount, code)).toEqual(written);
});
