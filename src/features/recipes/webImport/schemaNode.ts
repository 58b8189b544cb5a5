/** What the app reads of a page's schema.org data. */
const NAMES = [
  '@context',
  '@graph',
  '@type',
  '@value',
  'contentUrl',
  'cookTime',
  'dateModified',
  'datePublished',
  'description',
  'duration',
  'image',
  'ingredients',
  'item',
  'itemListElement',
  'keywords',
  'mainEntity',
  'maxValue',
  'name',
  'prepTime',
  'recipeCategory',
  'recipeCuisine',
  'recipeIngredient',
  'recipeInstructions',
  'recipeYield',
  'step',
  'text',
  'totalTime',
  'url',
  'value',
] as const;

/** An object of such data, with whatever its author has put into it. */
export type SchemaNode = Readonly<Partial<Record<(typeof NAMES)[number], unknown>>>;

export const isNode = (value: unknown): value is SchemaNode =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const usualNames = new Map<string, string>(NAMES.map((name) => [name.toLowerCase(), name]));

/** Some authors write "RecipeIngredient" or "recipeinstructions". */
export function withUsualNames(node: SchemaNode): SchemaNode {
  const usual = (name: string) => usualNames.get(name.toLowerCase()) ?? name;
  const others = Object.entries(node).filter(([name]) => name !== usual(name));
  if (others.length === 0) return node;
  return { ...Object.fromEntries(others.map(([name, value]) => [usual(name), value])), ...node };
}

/** Types and vocabularies are a text or a list of texts, in short or as an address. */
export const mentions = (value: unknown, word: string): boolean =>
  [value]
    .flat()
    .some((entry) => typeof entry === 'string' && entry.toLowerCase().includes(word.toLowerCase()));
