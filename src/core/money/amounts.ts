// Money is added up in whole millionths: fractions like 0.1 and 0.2 don't come out even.
const MILLION = 1_000_000;

export const toMillionths = (amount: number): number => Math.round(amount * MILLION);

export const addAmounts = (...amounts: (number | null | undefined)[]): number =>
  amounts.reduce<number>((sum, amount) => sum + toMillionths(amount ?? 0), 0) / MILLION;

export const subtractAmounts = (from: number | null | undefined, amount: number | null | undefined): number =>
  addAmounts(from, -(amount ?? 0));
