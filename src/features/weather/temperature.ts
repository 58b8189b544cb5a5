export type TemperatureUnit = 'K' | 'C' | 'F';

const FIVE_NINTHS = 5 / 9;

const conversions: Record<TemperatureUnit, Record<TemperatureUnit, (value: number) => number>> = {
  K: { K: (value) => value, C: (value) => value - 273.15, F: (value) => value * 1.8 - 459.67 },
  C: { K: (value) => value + 273.15, C: (value) => value, F: (value) => value * 1.8 + 32 },
  F: {
    K: (value) => (value + 459.67) * FIVE_NINTHS,
    C: (value) => (value - 32) * FIVE_NINTHS,
    F: (value) => value,
  },
};

/** Halves go up, towards warmth. */
function roundDecimals(value: number, precision: number): number {
  const factor = 10 ** precision;
  return Math.round((value + Number.EPSILON) * factor) / factor;
}

interface Conversion {
  from: TemperatureUnit;
  to: TemperatureUnit;
  input: number;
  precision?: number;
}

export const convertTemperatureUnits = ({ from, to, input, precision = 2 }: Conversion): number =>
  roundDecimals(conversions[from][to](input), precision);
