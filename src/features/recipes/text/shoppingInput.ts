import { MEASURE, SMALL_MEASURE } from './amountWords';
import { type IngredientItem, translateBulkIngredientsToListInput } from './ingredientText';

interface WithIngredients {
  ingredients?: string | null | undefined;
}

const NUMBER = '(?:\\d[\\d.,/⁄]*[¼-¾⅐-⅞]?|[¼-¾⅐-⅞])(?![\\d.,/⁄])';
/** How full: "level tbsp", "bonne cuillère". */
const SIZE =
  '(?:(?:heap\\w*|level|rounded|scant|generous|good|big|large|small|gestr\\S*|geh\\S*|knapp\\S*|bonnes?|grosses?|petites?) )?';
/** After a fraction also "de taza". */
const UNIT = `[\\s-]*(?:de )?${SIZE}${MEASURE}`;
/** Before another number: "to 3", "plus 2 tbsp", "/ 4 oz". */
const MORE =
  '(?:[-–—+&x×/•·*▢□☐~]\\s*|(?:to|or|and|plus|about|up to|approx(?:imately|\\.)?|ca\\.?|bis|oder|und|etwa|tot|en|à|ou|et|environ|a|o|y)\\s+)';
const AMOUNT = new RegExp(
  [
    `^(?:${MORE}{0,2}${NUMBER}(?: of ${NUMBER})?(?: [x×](?= ))?(?:${UNIT})?`,
    `(?:,?\\s*(?:${MORE}${NUMBER}(?:${UNIT})?|${NUMBER}${UNIT}))*`,
    `|(?:(?:an?|eine|een|une?|una|uma?|ett?|en) )?${SIZE}${SMALL_MEASURE})[\\s,]+(?=\\S)`,
  ].join(''),
  'iu',
);
const OF = /^(?:each )?(?:(?:of|de la|de|du|des|von|di) |d['’])?/;

/** "V8 juice" and "A1 steak sauce" begin with their name, "x2 eggs" and "ca.200 g flour" don't. */
const CODE = /^(?!(?:x|à|ca|approx|about|env)\.?\d)\p{L}/iu;

/** The name without what is left of the amount: "to 3 lbs of", "plus 2 tbsp". What stands in brackets is kept. */
function nameOf({ quantity, measurement, ingredient }: Omit<IngredientItem, 'id' | 'type'>): string {
  if (quantity && CODE.test(quantity))
    return [quantity, measurement, ingredient].filter(Boolean).join(' ').toLowerCase();
  const line = quantity ? `1 ${measurement ? 'g ' : ''}${ingredient}` : ingredient;
  const name = line.replace(AMOUNT, '');
  return (name === line ? name : name.replace(OF, '')).toLowerCase().trim();
}

/** What to buy for some recipes: each ingredient once, without its amount. */
export function createShoppingListInputFromRecipeIngredients(
  recipes: readonly WithIngredients[],
): { name: string }[] {
  const rows = recipes.flatMap(({ ingredients }) => translateBulkIngredientsToListInput(ingredients));
  const names = rows.flatMap((row) => (row.type === 'ingredient' && row.ingredient ? [nameOf(row)] : []));
  return [...new Set(names)]
    .filter(Boolean)
    .sort()
    .map((name) => ({ name }));
}
