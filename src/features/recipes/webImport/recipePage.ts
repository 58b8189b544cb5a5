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

const isWhole = ({ recipeIngredient, ingredients, recipeInstructions }: SchemaNode): boolean =>
  [recipeIngredient, ingredients, recipeInstructions].flat().some(Boolean);

type Look = (node: SchemaNode) => unknown[];

/** Not at those that a list of links or a review speaks of. */
const lookAtPage: Look = (node) => [node['@graph'], node.mainEntity];
const lookIntoLists: Look = (node) => [...lookAtPage(node), node.itemListElement, node.item];

function findRecipes(data: unknown, look: Look): SchemaNode[] {
  if (Array.isArray(data)) return data.flatMap((entry) => findRecipes(entry, look));
  if (!isNode(data)) return [];
  return mentions(data['@type'], 'Recipe') ? [data] : findRecipes(look(data), look);
}

/** The recipes of a page, in its order. A block that can't be read matters only where no other holds one. */
export function parseRecipeDataFromDOM(page: Page): SchemaNode[] {
  const blocks = getElementsByTagName('script', page)
    .filter(({ attribs }) => /^application\/ld\+json\b/i.test(attribs.type ?? ''))
    .map((script) => textContent(script))
    .filter((text) => text.trim());
  const failures: unknown[] = [];
  const data = blocks.map((text) => {
    try {
      return parsePageData(text);
    } catch (error) {
      failures.push(error);
      return undefined;
    }
  });
  const recipes = findRecipes(data, lookAtPage);
  if (recipes.length > 0) return recipes;
  const listed = findRecipes(data, lookIntoLists);
  // One of several would be a guess.
  if (listed.length === 1 && listed.every(isWhole)) return listed;
  if (failures.length > 0) throw failures[0];
  return blocks.length > 0 ? [fallbackRecipe(page)] : [];
}

/** Of whole recipes, one that names its vocabulary itself is the page's own rather than one that it mentions. */
export function chooseRecipe(recipes: readonly SchemaNode[]): SchemaNode | undefined {
  const whole = recipes.filter(isWhole);
  const choice = whole.length > 0 ? whole : recipes;
  return choice.find((recipe) => mentions(recipe['@context'], 'schema.org')) ?? choice[0];
}
