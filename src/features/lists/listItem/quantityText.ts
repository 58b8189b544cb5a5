import { DEFAULT_MEASUREMENT, measurements, unitBeside } from '../data/measurements';

/** An amount as a shopping list says it, such as "(2 cups)". */
export function quantityText(
  numberOf: string | number | null | undefined,
  measurement: string | null | undefined,
): string {
  if (!numberOf || Number(numberOf) === 0) return '';
  const unit = measurements.find(({ name }) => name === measurement);
  return !unit || unit === DEFAULT_MEASUREMENT
    ? `(${numberOf})`
    : `(${numberOf} ${unitBeside(numberOf, unit.shortName)})`;
}
