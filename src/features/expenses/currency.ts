import { stringToCurrencyNumber } from '@/core/texts/formatting';
import type { ColorName } from '@/design/theme/styleInputs';

interface CurrencyLocale {
  currency: string;
  /** Its conventions write the amounts. */
  locale: string;
  name: string;
}

const entry = (currency: string, locale: string, name: string) =>
  [currency, { currency, locale, name }] as const;

const DOLLAR = entry('USD', 'en-US', 'Dollar');

/** The currencies of expense sheets, in the order in which people choose among them. */
export const currencyLocales: ReadonlyMap<string, CurrencyLocale> = new Map([
  DOLLAR,
  entry('GBP', 'en-GB', 'Pound'),
  entry('EUR', 'en-DE', 'Euro'),
  entry('JPY', 'en-US', 'Yen'),
  entry('CHF', 'en-CH', 'Swiss Franc'),
  entry('INR', 'en-IN', 'Indian Rupee'),
  entry('ILS', 'en-IL', 'Shekel'),
  entry('PLN', 'en-US', 'Zloty'),
  entry('ZAR', 'en-ZA', 'Rand'),
]);

export const getCurrencyLocale = (code?: string | null) => currencyLocales.get(code ?? '') ?? DOLLAR[1];

const SYMBOLS: Record<string, string> = { CHF: '₣', PLN: 'zł' };
const NUMBER_PARTS = /[\d\s,.’']/g;

/** The symbol and the number of an amount, which is shown without its sign. */
export function formatCurrency(
  amount: number | string | null | undefined,
  code?: string | null,
): [symbol: string, number: string] {
  const { currency, locale } = getCurrencyLocale(code);
  const value = stringToCurrencyNumber(amount);
  const formatted = new Intl.NumberFormat(locale, {
    style: 'currency',
    currency,
    currencyDisplay: 'narrowSymbol',
  }).format(value || 0);
  const symbol = formatted.replace(NUMBER_PARTS, '');
  const number = Number.isNaN(value) ? '' : (formatted.match(NUMBER_PARTS) ?? []).join('').trim();
  return [SYMBOLS[symbol] ?? symbol, number];
}

export function getBalanceTextColor(balance = 0): ColorName {
  if (balance === 0) return 'softBlack';
  return balance > 0 ? 'green' : 'red';
}
