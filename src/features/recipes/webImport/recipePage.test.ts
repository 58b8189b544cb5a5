import { parseDocument } from 'htmlparser2';
import { expect, it } from 'vitest';
import { chooseRecipe, parseRecipeDataFromDOM } from './recipePage';
import { translateRecipeSchemaToImportedRecipe } from './schemaOrgRecipe';

const head = `<meta property="og:title" content="Best soup | Soups &amp; more"><meta property="og:image" content="https://a.example/og.jpg">`;

function read(...blocks: unknown[]) {
  const scripts = blocks.map((data) => `<script type="application/ld+json">${JSON.stringify(data)}</script>`);
  const page = parseDocument(`<head>${head}${scripts.join('')}</head><body>Soup`);
  const recipe = chooseRecipe(parseRecipeDataFromDOM(page));
  return recipe && translateRecipeSchemaToImportedRecipe(recipe, 'https://a.example/soup', page);
}

const recipe = (name: string, fields = {}) => ({ '@type': 'Recipe', name, ...fields });
const own = { '@context': 'https://schema.org' };

it.each<[case_: string, name: string | undefined, ...blocks: unknown[]]>([
  ['in a graph', 'A', { ...own, '@graph': [{ '@type': 'WebPage' }, recipe('A')] }],
  ['in a list inside a graph', 'A', { '@graph': [[{ '@type': 'Person' }, recipe('A')]] }],
  ['of several types', 'A', { ...own, '@type': ['Recipe', 'NewsArticle'], name: 'A' }],
  ['in a list', 'B', [{ name: 'no type' }, { ...recipe('B'), ...own }]],
  ['that names its vocabulary', 'B', { '@type': 'Organization' }, recipe('A'), { ...recipe('B'), ...own }],
  ['after a block without one', 'A', { '@type': 'Organization' }, { '@graph': [recipe('A')] }],
  ['nowhere in the data', 'Best soup', { '@type': 'Organization' }],
  ['on a page without data', undefined],
])('finds the recipe %s', (_, name, ...blocks) => {
  expect(read(...blocks)?.name).toBe(name);
});

it('reads what the data say', () => {
  const step = (text: string) => ({ '@type': 'HowToStep', text });
  const schema = recipe('Salt &amp;amp; <b>pepper</b><img onerror=alert(1)>', {
    prepTime: 'PT10M',
    cookTime: 'PT1H',
    totalTime: '',
    duration: 'PT9H',
    recipeYield: [4, '4 people'],
    image: [{ '@type': 'ImageObject', url: 'https://a.example/1.jpg' }],
    recipeCategory: ['Dinner', 'Soup'],
    recipeCuisine: ['Thai', 'Lao'],
    recipeIngredient: [' 2 cups rice ', '', null, 'salt'],
    recipeInstructions: [
      { '@type': 'HowToSection', name: 'Broth', itemListElement: [step('Boil.'), step('Strain.')] },
      'Serve.',
    ],
    keywords: 'quick, warm,,',
  });
  expect(read(schema)).toEqual({
    recipeLink: 'https://a.example/soup',
    name: 'Salt & pepper',
    description: '',
    datePublished: '',
    servings: '4',
    photoUrl: 'https://a.example/1.jpg',
    category: 'Dinner',
    prepTime: { minutes: 10 },
    cookTime: { hours: 1, minutes: 0 },
    totalTime: { hours: 1, minutes: 10 },
    cuisine: 'Thai, Lao',
    mainIngredient: '',
    ingredients: '2 cups rice\nsalt',
    directions: 'Boil.\n\nStrain.\n\nServe.',
    tags: ['quick', 'warm', '', ''],
  });
});

it.each([
  ['https://a.example/1.jpg', 'https://a.example/og.jpg'],
  [['https://a.example/1.jpg', 'https://a.example/2.jpg'], 'https://a.example/1.jpg'],
  [{ '@type': 'ImageObject', url: 'https://a.example/3.jpg' }, 'https://a.example/3.jpg'],
  [[], 'https://a.example/og.jpg'],
])('takes the picture of %j', (image, photoUrl) => {
  expect(read(recipe('A', { image }))).toMatchObject({ photoUrl, servings: '0' });
});
