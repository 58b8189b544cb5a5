import { getElementsByTagName, textContent } from 'domutils';
import { parsePageData } from './pageData';
import { getDefaultDescription, getDefaultImage, getDefaultName, type Page } from './pageMeta';
import { isNode, mentions, type SchemaNode } from './schemaNode';

/** What a page tells about itself, where its data hold no recipe. */
const fallbackRecipe = (page: Page): SchemaNode => ({
  '@type': 'Recipe',
  name: getDefaultName(page),
  description: getDefaultDescription(page),
  image: [getDefaultImage(page) ?? ''],
  recipeCategory: '',
  recipeIngredient: [],
  recipeInstructions: '',
  recipeYield: '',
  keywords: '',
});

/** Not those that a list of links or a review speaks of. */
function findRecipes(data: unknown): SchemaNode[] {
  if (Array.isArray(data)) return data.flatMap(findRecipes);
  if (!isNode(data)) return [];
  return mentions(data['@type'], 'Recipe') ? [data] : findRecipes([data['@graph'], data.mainEntity]);
}

/** The recipes of a page, in its order. A block that can't be read matters only where no other holds one. */
export function parseRecipeDataFromDOM(page: Page): SchemaNode[] {
  const blocks = getElementsByTagName('script', page)
    .filter(({ attribs }) => /^application\/ld\+json\b/i.test(attribs.type ?? ''))
    .map((script) => textContent(script))
    .filter((text) => text.trim());
  const failures: unknown[] = [];
  const recipes = blocks.flatMap((text) => {
    try {
      return findRecipes(parsePageData(text));
    } catch (error) {
      failures.push(error);
      return [];
    }
  });
  if (recipes.length > 0) return recipes;
  if (failures.length > 0) throw failures[0];
  return blocks.length > 0 ? [fallbackRecipe(page)] : [];
}

const isWhole = ({ recipeIngredient, ingredients, recipeInstructions }: SchemaNode): boolean =>
  [recipeIngredient, ingredients, recipeInstructions].flat().some(Boolean);

/** Of whole recipes, one that names its vocabulary itself is the page's own rather than one that it mentions. */
export function chooseRecipe(recipes: readonly SchemaNode[]): SchemaNode | undefined {
  const whole = recipes.filter(isWhole);
  const choice = whole.length > 0 ? whole : recipes;
  return choice.find((recipe) => mentions(recipe['@context'], 'schema.org')) ?? choice[0];
}
