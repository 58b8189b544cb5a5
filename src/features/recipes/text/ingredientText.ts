import { measurements } from '@/features/lists/data/measurements';
import { MEASURE } from './amountWords';
import { rxVulgarFraction, vulgarFractionToString } from './fractions';
import { readLines, writeLines, writeSection } from './recipeLines';

export interface SectionRow {
  id: string;
  type: 'section';
  text: string;
}

export interface IngredientItem {
  id: string;
  type: 'ingredient';
  /** As written: "2", "1 1/2", "200g". */
  quantity?: string;
  /** The short name of a unit. */
  measurement?: string;
  ingredient: string;
}

export type IngredientRow = SectionRow | IngredientItem;

const FRACTION = /^[^(]*\d+\/\d+/;
/** Web pages write "1⁄2" with a sign of its own. */
const FRACTION_SLASH = /(\d)\u2044(\d)/g;
/** "1Zwiebel", but "200g" is an amount. */
const NUMBER_AND_NAME = /^([\d¼-¾⅐-⅞.,/]+)(\p{L}{2,}.*)$/u;
const ONLY_MEASURE = new RegExp(`^${MEASURE},?$`, 'iu');
const SHORTENED: Readonly<Record<string, string>> = { Kilograms: 'kilo', Gallons: 'gal' };
const NAME_WITH_NUMBER = /^(?:7-?up|5-spice)\b/i;
/** The only unit that people write as two words. */
const FLUID_OUNCES = /^fl(?:uid)?\W*(?:oz|ounces?)\W*(?= |$)/i;

function readQuantity(word: string): string | undefined {
  if (/\d/.test(word)) return word;
  return rxVulgarFraction.test(word) ? vulgarFractionToString(word) : undefined;
}

/** What follows a whole number: "1/2", "½", "and 1/2". */
function readFraction([word = '', next = '']: readonly string[]): string[] {
  if (FRACTION.test(word)) return [word];
  if (rxVulgarFraction.test(word) && !word.startsWith('(')) return [vulgarFractionToString(word)];
  return /^(and|&)$/i.test(word) && FRACTION.test(next) ? [word, next] : [];
}

/** "cup" and "cups", "oz" and "ounces". */
function findUnit(word: string): string | undefined {
  const text = word.replace(/[^\p{L}\p{N}]/gu, '').toLowerCase();
  return measurements.find(({ name, shortName }) =>
    [shortName, name, name.slice(0, -1), SHORTENED[name]].some((form) => form?.toLowerCase() === text),
  )?.shortName;
}

function readIngredient(line: string): Omit<IngredientItem, 'id' | 'type'> {
  if (NAME_WITH_NUMBER.test(line)) return { ingredient: line };
  const [first = '', ...others] = line.replace(FRACTION_SLASH, '$1/$2').split(/\s+/).filter(Boolean);
  const quantity = readQuantity(first);
  if (quantity === undefined) return { ingredient: [first, ...others].join(' ') };

  const [, number, name = ''] = NUMBER_AND_NAME.exec(first) ?? [];
  if (number && (others.length === 0 || name.endsWith(',')) && !ONLY_MEASURE.test(name))
    return { quantity: number, ingredient: [name, ...others].join(' ') };

  const fraction = readFraction(others);
  const words = others.slice(fraction.length);
  const rest = words.join(' ');
  const amount = { quantity: [quantity, ...fraction].join(' ') };
  if (FLUID_OUNCES.test(rest))
    return { ...amount, measurement: 'fl.oz', ingredient: rest.replace(FLUID_OUNCES, '').trim() };
  const measurement = findUnit(words[0] ?? '');
  return measurement
    ? { ...amount, measurement, ingredient: words.slice(1).join(' ') }
    : { ...amount, ingredient: rest };
}

export const translateBulkIngredientsToListInput = (text: string | null | undefined): IngredientRow[] =>
  readLines(text).map((line) =>
    line.isSection
      ? { id: line.id, type: 'section', text: line.text }
      : { id: line.id, type: 'ingredient', ...readIngredient(line.text) },
  );

export const translateListIngredientsToBulkInput = (rows: readonly IngredientRow[]): string =>
  writeLines(
    rows.map((row) =>
      row.type === 'section'
        ? writeSection(row.text)
        : [row.quantity, row.measurement, row.ingredient].filter(Boolean).join(' '),
    ),
  ).trim();
