import { expect, it, test } from 'vitest';
import { addAmounts, subtractAmounts } from './amounts';
import { currencyLocales, formatCurrency, plainAmount, readAmount } from './currency';

it.each([
  [1234.5, 'USD', ['$', '1,234.50']],
  ['1,234.56', 'USD', ['$', '1,234.56']],
  [undefined, undefined, ['$', '0.00']],
  ['', 'USD', ['$', '0.00']],
  [-12, 'XYZ', ['$', '12.00']],
  [1.005, 'USD', ['$', '1.01']],
  [1234.5, 'JPY', ['¥', '1,235']],
  [1234.5, 'CHF', ['₣', '1’234.50']],
  [1234.5, 'EUR', ['€', '1.234,50']],
  [1234.5, 'ZAR', ['R', '1\u00A0234,50']],
  [1234567, 'INR', ['₹', '12,34,567.00']],
  [1234567, 'GBP', ['£', '1,234,567.00']],
  [12, 'PLN', ['zł', '12.00']],
  ['.', 'USD', ['$', '']],
])('writes %s in %s as %s', (amount, code, written) => {
  expect(formatCurrency(amount, code)).toEqual(written);
});

it.each([
  ['EUR', '1.234,50', 1234.5],
  ['EUR', '12.50', 12.5],
  ['EUR', '1.234', 1234],
  ['EUR', '1,234.50', 1234.5],
  ['EUR', '12,345', 12.345],
  ['USD', '12,50', 12.5],
  ['USD', '12.345', 12.345],
  ['USD', '1,234', 1234],
  ['USD', '-.5', 0.5],
  ['USD', '12.', 12],
  ['USD', '.', 0],
  ['INR', '12,34,567', 1234567],
])('reads in %s "%s" as %f', (code, text, amount) => {
  expect(readAmount(text, code)).toBe(amount);
});

test('what a field shows is read back as the same amount', () => {
  for (const code of currencyLocales.keys())
    for (const amount of [0, 7, 1000, 1234, 1234567, ...(code === 'JPY' ? [] : [0.05, 12.5, 1234.56])]) {
      expect(readAmount(formatCurrency(amount, code)[1], code)).toBe(amount);
      expect(readAmount(plainAmount(amount, code), code)).toBe(amount);
    }
});

test('sums of cents come out even', () => {
  expect(subtractAmounts(0.3, addAmounts(0.1, 0.2))).toBe(0);
});
