// Recipes in number: the search beside a to-do list and a bare list, and a large page beside its parser alone.
import type { Browser, Page } from '@playwright/test';
import { parseDocument } from 'htmlparser2';
import { type Backend, startBackend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { buildWeb, median, newPage, openBrowser, ROUNDS, serve, signInPage } from './browser.ts';
import { loadClientCode } from './clientCode.ts';
import { addLongList } from './longList.ts';
import { measure } from './measure.ts';
import { answerTo, at, scroll } from './screens.ts';

type Pages = typeof import('../src/features/recipes/webImport/recipePage');

const ms = (time: number) => `${time.toFixed()} ms`;

function addRecipes({ store }: Backend, count: number): void {
  const items = store.table('items');
  const recipe = items.all().find((item) => item.recipe);
  if (!recipe) throw new Error('The demo family has no recipes');
  for (let index = 0; index < count; index += 1)
    items.put({
      ...recipe,
      id: `recipe-${index}`,
      name: `${String.fromCharCode(65 + (index % 26))} ${index}`,
    });
}

async function search(): Promise<void> {
  const backend = await startBackend({ demo: true });
  addRecipes(backend, 2000);
  const { access_token: token } = signIn(backend, 'person-nora');
  const listId = await addLongList(backend, token, backend.store.table('folders').all()[0]?.id ?? '');
  const first = (query: string, fields: string) => `(first: 25, query: "${query}") { nodes { ${fields} } }`;
  await measure('Search among 2,000 recipes', () =>
    ask(
      backend,
      token,
      `{ listItems${first('sort:name reverse:false list_type:RecipeCollection search:b', '... on RecipeListItem { id key name photoUrl }')} }`,
    ),
  );
  await measure('  beside it: a list of 1,000 items', () =>
    ask(
      backend,
      token,
      `{ list(listId: "${listId}") { ... on CheckList { items${first('status:pending sort:custom', 'id key name status')} } } }`,
    ),
  );
  await backend.close();
}

async function largePage(): Promise<void> {
  const { chooseRecipe, parseRecipeDataFromDOM } = await loadClientCode<Pages>(
    'src/features/recipes/webImport/recipePage.ts',
  );
  const data = JSON.stringify({ '@context': 'https://schema.org', '@type': 'Recipe', name: 'Soup' });
  const comment = '<div class="comment"><p>So <b>good</b>! <a href="/cook">Ann</a></p></div>\n';
  const text = `<head><script type="application/ld+json">${data}</script></head>${comment.repeat(9300)}`;
  await measure(
    'Recipe of a page of 700 KB',
    () => chooseRecipe(parseRecipeDataFromDOM(parseDocument(text))),
    25,
  );
  await measure('  beside it: the parser alone', () => parseDocument(text), 25);
}

/** From the tap to the first card, or the first row of a to-do list. */
const ways = {
  search: async (page: Page) => {
    await page.getByRole('button', { name: 'Add', exact: true }).last().click();
    await page.getByRole('button', { name: 'Meal', exact: true }).click();
    const way = page.getByText('Browse your recipes');
    const card = 'div:has(input[placeholder^="Search your recipe"]) + div button:has(img)';
    return answerTo(page, () => way.click(), card);
  },
  list: async (page: Page) => {
    const tile = page.getByRole('button', { name: /^Chores/ }).first();
    return answerTo(page, () => tile.click(), '[role=checkbox][aria-label="Empty the dishwasher"]');
  },
};

async function searchScreen(browser: Browser, app: Backend, gallery: Backend): Promise<void> {
  addRecipes(app, 500);
  const home = app.store
    .table('folders')
    .all()
    .find(({ name }) => name.endsWith('Home'));
  const page = await newPage(browser);
  await signInPage(page, app);
  const times: Record<keyof typeof ways, number[]> = { search: [], list: [] };
  const [frames, bare]: [number[], number[]] = [[], []];
  // The first round brings the code of both screens.
  for (let round = 0; round <= ROUNDS; round += 1) {
    await page.goto(app.url);
    await page.waitForTimeout(2000);
    const found = await ways.search(page);
    await page.waitForTimeout(500);
    const scrolled = await scroll(page);
    await page.goto(`${app.url}/folder?externalChatId=${home?.externalChatId}`);
    await page.waitForTimeout(2000);
    const listed = await ways.list(page);
    await page.goto(`${gallery.url}/?page=BareList&count=500`);
    await page.getByText('Item 3', { exact: true }).waitFor();
    const reference = await scroll(page);
    if (round === 0) continue;
    times.search.push(found);
    times.list.push(listed);
    frames.push(...scrolled);
    bare.push(...reference);
  }
  await page.context().close();
  console.log(
    `Search of 500 recipes, from tap to first card: ${ms(median(times.search))} (a to-do list's first row ${ms(median(times.list))})`,
  );
  console.log(
    `Scrolling the recipes found, 95 of 100 frames within: ${ms(at(0.95, frames))} (bare list ${ms(at(0.95, bare))})`,
  );
}

export async function recipes(): Promise<void> {
  await search();
  await largePage();
  const [app, gallery] = [await serve(buildWeb('app')), await serve(buildWeb('gallery'))];
  const browser = await openBrowser();
  await searchScreen(browser, app, gallery);
  await browser.close();
  await Promise.all([app.close(), gallery.close()]);
}

if (import.meta.main) await recipes();
