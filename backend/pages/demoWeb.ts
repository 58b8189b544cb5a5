// A small piece of web for the demo: a few recipe pages and a search page that finds them, all without internet.
import { type KnownRecipe, knownRecipes, toFields } from '../domains/recipes/knownRecipes.ts';
import { objectUrl } from '../files/files.ts';
import { type Answer, type Call, HttpError, html, type Routes } from '../http.ts';
import { demoPictureKey } from '../seed/pictures.ts';
import type { Service } from '../service.ts';
import { escapeHtml, pageLayout } from './layout.ts';

const ROOT = '/web';

/** With their pictures. */
const published: Readonly<Record<string, string | undefined>> = {
  'Tomato soup with grilled cheese': 'recipe-soup',
  'Tofu fajitas': 'recipe-tacos',
  'Veggie quesadillas': undefined,
  'Homemade pizza': undefined,
  'Banana bread': undefined,
};
const recipes = knownRecipes.filter(({ name }) => name in published);

const pathOf = ({ name }: KnownRecipe) => `${ROOT}/recipes/${name.toLowerCase().replaceAll(' ', '-')}`;

function recipePage(recipe: KnownRecipe, baseUrl: string): string {
  const { ingredients, directions, servings, prepTime, cookTime } = toFields(recipe);
  const picture = published[recipe.name];
  const image = picture && objectUrl({ baseUrl }, demoPictureKey(picture));
  const lines = (text: string | null) => (text ?? '').split('\n');
  const data = {
    '@context': 'https://schema.org',
    '@type': 'Recipe',
    name: recipe.name,
    image: image ? [image] : undefined,
    recipeYield: servings,
    recipeCuisine: recipe.cuisine,
    prepTime,
    cookTime,
    keywords: recipe.diets.join(','),
    recipeIngredient: lines(ingredients),
    recipeInstructions: lines(directions).map((text) => ({ '@type': 'HowToStep', text })),
  };
  const list = (tag: string, texts: string[]) =>
    `<${tag}>${texts.map((text) => `<li>${escapeHtml(text)}</li>`).join('')}</${tag}>`;
  return pageLayout(
    recipe.name,
    `<script type="application/ld+json">${JSON.stringify(data)}</script>
    <h1>${escapeHtml(recipe.name)}</h1>${image ? `<img src="${image}" alt="" width="100%">` : ''}
    <h2>Ingredients</h2>${list('ul', lines(ingredients))}<h2>Directions</h2>${list('ol', lines(directions))}`,
    true,
  );
}

/** Lists the recipes that have a word of the query in their name; all, if none has. */
function searchPage(query: string): string {
  const words = query.toLowerCase().split(/\s+/).filter(Boolean);
  const found = recipes.filter(({ name }) => words.some((word) => name.toLowerCase().includes(word)));
  const links = (found.length > 0 ? found : recipes).map(
    (recipe) => `<p><a href="${pathOf(recipe)}">${escapeHtml(recipe.name)}</a></p>`,
  );
  return pageLayout(query, `<h1>Results for ${escapeHtml(query)}</h1>${links.join('')}`, true);
}

function readPage({ pathname, searchParams }: URL, baseUrl: string): string | undefined {
  if (pathname === `${ROOT}/search`) return searchPage(searchParams.get('q') ?? '');
  const recipe = recipes.find((other) => pathOf(other) === pathname);
  return recipe && recipePage(recipe, baseUrl);
}

/** What the caller would see at this address, if it is one of these pages. */
export function readDemoPage(address: string, { baseUrl }: Call, { demo }: Service) {
  const url = URL.parse(address);
  const page = demo && url?.origin === baseUrl ? readPage(url, baseUrl) : undefined;
  return page === undefined ? undefined : { status: 200, url: address, body: page };
}

export const demoWebRoutes: Routes = {
  [`GET ${ROOT}/*` as const]: (call, service): Answer => {
    const page = readDemoPage(`${call.baseUrl}${call.url.pathname}${call.url.search}`, call, service);
    if (!page) throw new HttpError(404, 'There is no such page');
    return html(page.body);
  },
};
