export interface Measurement {
  name: string;
  shortName: string;
}

export const DEFAULT_MEASUREMENT: Measurement = { name: 'Quantity', shortName: '#' };

/** Also the order in which an ingredient's text is searched for a unit. */
export const measurements: readonly Measurement[] = [
  DEFAULT_MEASUREMENT,
  { name: 'Cups', shortName: 'cups' },
  { name: 'Fluid Ounces', shortName: 'fl.oz' },
  { name: 'Gallons', shortName: 'gl' },
  { name: 'Grams', shortName: 'g' },
  { name: 'Kilograms', shortName: 'kg' },
  { name: 'Litres', shortName: 'L' },
  { name: 'Millilitres', shortName: 'mL' },
  { name: 'Ounces', shortName: 'oz' },
  { name: 'Pints', shortName: 'pt' },
  { name: 'Pounds', shortName: 'lb' },
  { name: 'Quarts', shortName: 'qt' },
  { name: 'Tablespoons', shortName: 'tbsp' },
  { name: 'Teaspoons', shortName: 'tsp' },
];

const AT_MOST_ONE = /^(1|0?[.,]\d+|\d+\/\d+|[¼-¾⅐-⅞])$/;

/** As it is said beside an amount: "1 cup", "1/2 cup", "1 1/2 cups". The other short names have no plural. */
export const unitBeside = (amount: string | number, shortName: string): string =>
  shortName === 'cups' && AT_MOST_ONE.test(String(amount).trim()) ? 'cup' : shortName;
