import { getElementsByTagName, textContent } from 'domutils';
import { getDefaultDescription, getDefaultImage, getDefaultName, type Page } from './pageMeta';
import type { SchemaNode } from './schemaOrgRecipe';

/** Types and contexts are a text or a list of texts. */
const mentions = (value: unknown, word: string): boolean =>
  (typeof value === 'string' || Array.isArray(value)) && value.includes(word);

const isNode = (value: unknown): value is SchemaNode => typeof value === 'object' && value !== null;

const isRecipe = (value: unknown): boolean =>
  Array.isArray(value) ? value.some(isRecipe) : isNode(value) && mentions(value['@type'], 'Recipe');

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

function findRecipes(data: unknown, page: Page): SchemaNode[] {
  if (isRecipe(data)) return [data].flat() as SchemaNode[];
  const graph = isNode(data) ? data['@graph'] : undefined;
  const found = Array.isArray(graph) ? graph.find(isRecipe) : undefined;
  return found ? [found].flat() : [fallbackRecipe(page)];
}

/** The nodes among which the page's recipe is, in the order of the page. */
export const parseRecipeDataFromDOM = (page: Page): SchemaNode[] =>
  getElementsByTagName('script', page)
    .filter(({ attribs }) => attribs.type === 'application/ld+json')
    .map((script) => textContent(script))
    .filter(Boolean)
    .flatMap((text) => findRecipes(JSON.parse(text), page));

/** A recipe that names its vocabulary itself is the page's own rather than one that it mentions. */
export const chooseRecipe = (candidates: readonly SchemaNode[]): SchemaNode | undefined =>
  candidates.find((node) => mentions(node?.['@context'], 'schema.org') && isRecipe(node)) ??
  candidates.find(isRecipe) ??
  candidates[0];
