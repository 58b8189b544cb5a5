// A year of meals and a full recipe box, beside the same number of rows in a bare list and a checklist.
import type { Browser, Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { signIn } from '../backend/testing.ts';
import { buildWeb, median, newPage, openBrowser, serve, signInPage } from './browser.ts';
import { addList } from './longList.ts';
import { answerTo, at, ms, scroll, scrollerOf } from './screens.ts';

const ROUNDS = 2;
const DAY = 24 * 60 * 60_000;
const RECIPES = 500;
/** In days: the last of those that are read at once. */
const YEAR = 367;

/** The day so many days from today, as the app names it. */
const headingOf = (days: number): string =>
  `[aria-label^="Add meal on ${new Date(Date.now() + days * DAY).toLocaleDateString('en-US', { weekday: 'long', month: 'long', day: 'numeric' })}"]`;

function toolOf({ store }: Backend, kind: 'MealPlan' | 'RecipeCollection') {
  const list = store
    .table('lists')
    .all()
    .find((other) => other.kind === kind);
  const folder = store.table('folders').get(list?.folderId);
  if (!list || !folder) throw new Error(`The demo family has no ${kind}`);
  return { list, folder, path: `/folder?externalChatId=${folder.externalChatId}` };
}

function addMeals(backend: Backend, count: number): void {
  const { list } = toolOf(backend, 'MealPlan');
  const items = backend.store.table('items');
  const meal = items.where('listId', list.id).find((item) => item.meal?.recipeId);
  if (!meal) throw new Error('The demo family has planned nothing');
  for (let index = 0; index < count; index += 1) {
    const startDate = new Date(Date.now() + Math.floor((index / count) * 365) * DAY)
      .toISOString()
      .slice(0, 10);
    items.put({ ...meal, id: `meal-${index}`, startDate });
  }
}

/** Reads on until the day so many days from today is there. */
async function readOn(page: Page, days: number): Promise<void> {
  const list = await scrollerOf(page);
  const heading = page.locator(headingOf(days)).first();
  while (!(await heading.isVisible())) {
    await list.evaluate((one) => {
      one.scrollTop = one.scrollHeight;
    });
    await page.waitForTimeout(50);
  }
}

async function plan(browser: Browser, app: Backend, gallery: Backend): Promise<void> {
  addMeals(app, 1000);
  const { list, path } = toolOf(app, 'MealPlan');
  for (const slower of [1, 4]) {
    const [frames, bare]: [number[], number[]] = [[], []];
    for (let round = 0; round < ROUNDS; round += 1) {
      const page = await newPage(browser, slower);
      await signInPage(page, app);
      await page.goto(`${app.url}${path}&listId=${list.id}`);
      await page.locator(headingOf(0)).first().waitFor();
      await readOn(page, YEAR);
      frames.push(...(await scroll(page)));
      await page.goto(`${gallery.url}/?page=BareList&count=1000`);
      await page.getByText('Item 3', { exact: true }).waitFor();
      bare.push(...(await scroll(page)));
      await page.context().close();
    }
    const speed = slower === 1 ? '' : `, processor ${slower} times slower`;
    console.log(
      `Scrolling a year of meals, 95 of 100 frames within: ${ms(at(0.95, frames))} (bare list ${ms(at(0.95, bare))})${speed}`,
    );
  }
}

async function box(browser: Browser, app: Backend): Promise<void> {
  const { list, folder, path } = toolOf(app, 'RecipeCollection');
  const items = app.store.table('items');
  const [recipe] = items.where('listId', list.id);
  if (!recipe) throw new Error('The demo family has no recipes');
  const { access_token: token } = signIn(app, 'person-nora');
  const longId = await addList(app, token, folder.id, 'Long');
  for (let index = 0; index < RECIPES; index += 1) {
    items.put({ ...recipe, id: `recipe-${index}`, name: `Recipe ${index}`, sortOrder: index });
    items.put({
      ...recipe,
      id: `row-${index}`,
      name: `Row ${index}`,
      sortOrder: index,
      listId: longId,
      recipe: null,
      sectionId: null,
    });
  }
  const times: Record<'box' | 'list', number[]> = { box: [], list: [] };
  const page = await newPage(browser);
  await signInPage(page, app);
  // The first round brings the code of both screens.
  for (let round = 0; round <= ROUNDS; round += 1)
    for (const [kind, tile, row] of [
      ['box', /^Family recipes/, '[aria-expanded=true]'],
      ['list', /^Long/, '[role=checkbox]'],
    ] as const) {
      await page.goto(`${app.url}${path}`);
      await page.waitForTimeout(2000);
      const time = await answerTo(page, () => page.getByRole('button', { name: tile }).first().click(), row);
      if (round > 0) times[kind].push(time);
    }
  await page.context().close();
  console.log(
    `A box of ${RECIPES} recipes, from tap to first row: ${ms(median(times.box))} (a checklist of ${RECIPES} items ${ms(median(times.list))})`,
  );
}

export async function meals(): Promise<void> {
  const [app, gallery] = [await serve(buildWeb('app')), await serve(buildWeb('gallery'))];
  const browser = await openBrowser();
  await plan(browser, app, gallery);
  await box(browser, app);
  await browser.close();
  await Promise.all([app.close(), gallery.close()]);
}

if (import.meta.main) await meals();
