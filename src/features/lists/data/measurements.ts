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
