import { toMillionths } from './amounts';

interface Currency {
  name: string;
  symbol: string;
  /** Its conventions write the amounts. */
  locale: keyof typeof conventions;
  /** How many digits follow the decimal sign. */
  places: 0 | 2;
}

interface CurrencyLocale extends Currency {
  currency: string;
}

interface Conventions {
  group: string;
  decimal: '.' | ',';
  /** How many digits stand between the group signs before the last three. */
  groupSize: 2 | 3;
}

const english: Conventions = { group: ',', decimal: '.', groupSize: 3 };
// Phones and browsers each know conventions of their own.
const conventions = {
  'en-US': english,
  'en-GB': english,
  'en-IL': english,
  'en-IN': { group: ',', decimal: '.', groupSize: 2 },
  'en-DE': { group: '.', decimal: ',', groupSize: 3 },
  'en-CH': { group: '’', decimal: '.', groupSize: 3 },
  'en-ZA': { group: '\u00A0', decimal: ',', groupSize: 3 },
} satisfies Record<string, Conventions>;

const DEFAULT = 'USD';

/** The currencies of expense sheets, in the order in which people choose among them. */
const currencies = {
  USD: { name: 'Dollar', symbol: '$', locale: 'en-US', places: 2 },
  GBP: { name: 'Pound', symbol: '£', locale: 'en-GB', places: 2 },
  EUR: { name: 'Euro', symbol: '€', locale: 'en-DE', places: 2 },
  JPY: { name: 'Yen', symbol: '¥', locale: 'en-US', places: 0 },
  CHF: { name: 'Swiss Franc', symbol: '₣', locale: 'en-CH', places: 2 },
  INR: { name: 'Indian Rupee', symbol: '₹', locale: 'en-IN', places: 2 },
  ILS: { name: 'Shekel', symbol: '₪', locale: 'en-IL', places: 2 },
  PLN: { name: 'Zloty', symbol: 'zł', locale: 'en-US', places: 2 },
  ZAR: { name: 'Rand', symbol: 'R', locale: 'en-ZA', places: 2 },
} satisfies Record<string, Currency>;

export const currencyLocales: ReadonlyMap<string, CurrencyLocale> = new Map(
  Object.entries(currencies).map(([currency, traits]) => [currency, { currency, ...traits }]),
);

export const getCurrencyLocale = (code?: string | null): CurrencyLocale =>
  currencyLocales.get(code ?? '') ?? { currency: DEFAULT, ...currencies[DEFAULT] };

const conventionsOf = (code?: string | null): Conventions => conventions[getCurrencyLocale(code).locale];

/**
 * The amount that somebody has typed, or that a field shows. The currency's decimal sign always counts; of "." and ","
 * the other one counts too, unless three digits follow it. Without any digit it is nothing.
 */
export function readAmount(text: string, code?: string | null): number {
  const { decimal } = conventionsOf(code);
  const other = decimal === '.' ? ',' : '.';
  const signs = text.replace(/[^\d.,]/g, '').replace(/[.,]+$/, '');
  const ownPlace = signs.indexOf(decimal);
  const otherPlace = signs.lastIndexOf(other);
  const otherCounts = otherPlace > ownPlace && signs.length - otherPlace !== 4;
  const place = otherCounts ? otherPlace : ownPlace;
  const digits = (part: string) => part.replace(/\D/g, '');
  if (place < 0) return Number(digits(signs));
  return Number(`${digits(signs.slice(0, place))}.${digits(signs.slice(place))}`);
}

function write(amount: number, code?: string | null): string {
  const { group, decimal, groupSize } = conventionsOf(code);
  const { places } = getCurrencyLocale(code);
  const smallest = Math.floor(toMillionths(amount) / 10 ** (6 - places) + 0.5);
  const digits = String(smallest).padStart(places + 1, '0');
  const whole = digits.slice(0, digits.length - places);
  const groups = new RegExp(`\\B(?=(\\d{${groupSize}})*\\d{3}$)`, 'g');
  return whole.replace(groups, group) + (places > 0 ? decimal + digits.slice(-places) : '');
}

/** The symbol and the number of an amount, which is shown without its sign. */
export function formatCurrency(
  amount: number | string | null | undefined,
  code?: string | null,
): [symbol: string, number: string] {
  const { symbol } = getCurrencyLocale(code);
  if (typeof amount !== 'string') return [symbol, write(Math.abs(amount ?? 0), code)];
  return [symbol, amount && !/\d/.test(amount) ? '' : write(readAmount(amount, code), code)];
}

/** As people type it: with the currency's decimal sign only. */
export const plainAmount = (amount: number, code?: string | null): string =>
  String(amount).replace('.', conventionsOf(code).decimal);
