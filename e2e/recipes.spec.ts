import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import type { Locator, Page } from '@playwright/test';
import { hostsOfTests } from '../backend/proxy/guardedFetch.ts';
import type { Backend } from '../backend/server.ts';
import { expect, holdAnswer, test } from './app.ts';

const itemsNamed = ({ store }: Backend, name: string) =>
  store
    .table('items')
    .all()
    .filter((item) => item.name === name);

/** By the sheet that every tab opens. */
async function add(page: Page, what: 'Recipe' | 'Meal', way?: string): Promise<void> {
  await page.getByRole('button', { name: 'Add', exact: true }).last().click();
  await page.getByRole('button', { name: what, exact: true }).click();
  if (way) await page.getByText(way).click();
}

const next = (page: Page) => page.getByRole('button', { name: 'Next', exact: true });
const isBackAtStart = (page: Page) => expect(page.getByRole('navigation', { name: 'Tabs' })).toBeVisible();

test('a recipe typed in is saved once, whatever the connection does, and can be read and copied', async ({
  open,
  backend,
}) => {
  const page = await open();
  await add(page, 'Recipe', 'Enter manually');
  await expect(next(page)).toBeDisabled();
  await page.getByLabel('Name').fill('Broth');
  await page.keyboard.press('Enter');
  await page.getByLabel('Ingredients').fill('(Sauce)\n1 1/2 cups cream\nSalt');
  await page.getByLabel('Directions').fill('Whisk.\n(Soup)\nBoil.');
  const canReload = () => dispatchEvent(new Event('beforeunload', { cancelable: true }));
  expect(await page.evaluate(canReload)).toBe(false);
  await next(page).click();
  await page.getByText('Dinners').click();
  await page.context().setOffline(true);
  await next(page).click();
  await expect(page.getByText('Not saved')).toBeVisible();
  await page.context().setOffline(false);
  await next(page).dblclick();
  const notice = page.getByRole('status').filter({ hasText: 'Recipe was added' });
  await notice.getByRole('button', { name: 'Close' }).click();
  await isBackAtStart(page);
  expect(itemsNamed(backend, 'Broth')).toHaveLength(1);
  expect(await page.evaluate(canReload)).toBe(true);

  await add(page, 'Recipe', 'Search your recipes');
  const search = page.getByPlaceholder('Search your recipe boxes');
  await search.fill('noodle');
  await expect(page.getByText('Broth')).toBeHidden();
  await expect(page.getByRole('heading', { name: /^[A-Z]$/ })).toHaveText(['C', 'Z']);
  await search.fill('xyz');
  await expect(page.getByText('No Results Found')).toBeVisible();
  await search.fill('broth');
  await page.getByText('Broth', { exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Sauce' })).toBeVisible();
  await expect(page.getByText('1 1/2 cups cream')).toBeVisible();
  await page.getByRole('tab', { name: 'Directions' }).click();
  await expect(page.getByRole('heading', { name: /Step|Soup/ })).toHaveText(['Step 1', 'Soup', 'Step 1']);
  await page.getByRole('button', { name: 'Add to box' }).click();
  await page.getByText('Yes, add a copy to this recipe box').click();
  await isBackAtStart(page);
  const [one, copy] = itemsNamed(backend, 'Broth');
  expect(copy).toMatchObject({ listId: one?.listId, sectionId: one?.sectionId });
});

test('a recipe is edited row by row, and its form stays in place while a unit is chosen', async ({
  open,
  backend,
}) => {
  const soup = () => itemsNamed(backend, 'Chicken noodle soup').find(({ recipe }) => recipe);
  const folder = backend.store.table('folders').get(soup()?.folderId);
  const page = await open(`/folder?externalChatId=${folder?.externalChatId}&listId=${soup()?.listId}`);
  const placeOf = async (row: Locator) => {
    const { x = 0, y = 0, height = 0 } = (await row.boundingBox()) ?? {};
    return { x, y: y + height / 2 };
  };
  await page.getByText('Chicken noodle soup').click();
  await page.getByRole('button', { name: 'Options', exact: true }).locator('visible=true').click();
  await page.getByText('Edit this recipe').click();
  await page.getByText('1 by 1').first().click();
  await page.getByText('Add Section').click();
  const title = page.getByPlaceholder('Enter section name');
  await expect(title).toBeFocused();
  await title.fill('Broth');
  const first = await placeOf(page.getByLabel('Quantity').first());
  const { x, y } = await placeOf(title);
  await page.mouse.move(x - 12, y);
  await page.mouse.down();
  // Lifted, it is drawn twice.
  await expect(title).toHaveCount(2);
  await page.mouse.move(x - 12, first.y, { steps: 8 });
  await page.mouse.up();
  await expect(title).toHaveCount(1);
  await expect.poll(() => placeOf(title)).toEqual({ x, y: first.y });

  const carrots = page.getByRole('button', { name: 'Unit: none' }).nth(1);
  // For a moment no press reaches a row that has moved, and Playwright would scroll the form in search of a better place.
  await expect(carrots).toHaveCSS('pointer-events', 'auto');
  const before = await placeOf(carrots);
  await carrots.click();
  await page.getByText('Cups (cups)').click();
  await expect(page.getByRole('button', { name: 'Unit: cups' })).toHaveCount(3);
  await expect.poll(() => placeOf(page.getByRole('button', { name: 'Unit: cups' }).nth(1))).toEqual(before);
  await page.getByRole('button', { name: 'Done', exact: true }).click();
  await expect(page.getByRole('heading', { name: 'Broth' })).toBeVisible();
  expect(soup()?.recipe?.ingredients).toMatch(
    /^\(Broth\)\n\n2 chicken breasts\n\n8 cups broth\n\n3 cups carrots/,
  );
});

test('two people write into one recipe at once, and both find their lines in it', async ({
  open,
  openAs,
  backend,
}) => {
  const tacos = () => itemsNamed(backend, 'Beef tacos').find(({ recipe }) => recipe);
  const folder = backend.store.table('folders').get(tacos()?.folderId);
  const path = `/folder?externalChatId=${folder?.externalChatId}&listId=${tacos()?.listId}`;
  const pages = [await open(path), await openAs('sam', path)];
  for (const [index, page] of pages.entries()) {
    await page.getByText('Beef tacos').click();
    await page.getByRole('button', { name: 'Options', exact: true }).locator('visible=true').click();
    await page.getByText('Edit this recipe').click();
    const ingredients = page.getByRole('textbox', { name: 'Ingredients' });
    await expect(ingredients).toHaveValue(/12 taco shells/);
    const text = await ingredients.inputValue();
    await ingredients.fill(index === 0 ? `${text}\n\nlime` : text.replace('12 taco', '16 taco'));
  }
  for (const page of pages) {
    await page.getByRole('button', { name: 'Done', exact: true }).click();
    await expect(page.getByText('Edit recipe')).toHaveCount(0);
    await expect(page.getByText('lime')).toBeVisible();
  }
  expect(tacos()?.recipe?.ingredients).toMatch(/^16 taco shells\n\n1 lb ground beef[\s\S]*\n\nlime$/);
});

test('a meal is planned from a recipe or by its name alone', async ({ open, backend }) => {
  const page = await open();
  await add(page, 'Meal', 'Browse your recipes');
  await page.getByText('Beef tacos').click();
  await page.getByRole('button', { name: 'Add meal' }).dblclick();
  await expect(page.getByText('was added to the meal plan.')).toBeVisible();
  await isBackAtStart(page);
  const [recipe, ...meals] = itemsNamed(backend, 'Beef tacos');
  const planned = { startDate: '2027-05-12', meal: { category: 'dinner', recipeId: recipe?.id } };
  expect(meals.filter(({ startDate }) => startDate === planned.startDate)).toMatchObject([planned]);

  await add(page, 'Meal');
  await page.getByPlaceholder('Simply type a meal name').fill('Pancakes');
  await page.keyboard.press('Enter');
  await isBackAtStart(page);
  expect(itemsNamed(backend, 'Pancakes')).toMatchObject([{ startDate: planned.startDate }]);
});

test('a family says once what it eats, and a double tap passes no question', async ({ open, backend }) => {
  const plan = backend.store.table('lists').where('kind', 'MealPlan')[0];
  backend.store.table('lists').update(plan?.id ?? '', { preference: null });
  const page = await open();
  const button = (name: string) => page.getByRole('button', { name, exact: true }).locator('visible=true');
  await add(page, 'Meal', 'Suggest a meal');
  await button('Next').dblclick();
  const allergy = page.getByPlaceholder('Type one ingredient at a time').locator('visible=true');
  await allergy.fill(' Gluten ');
  await page.keyboard.press('Enter');
  await allergy.fill('Nuts');
  // As on a phone, the press leaves the focus in the field.
  await expect(async () => {
    await button('Next').dispatchEvent('click');
    await expect(page.getByText('Family Dislikes')).toBeVisible({ timeout: 500 });
  }).toPass();
  await page.goBack();
  await expect(page.getByText('Family Allergies').locator('visible=true')).toBeVisible();
  await button('Skip').click();
  await button('Skip').click();
  await button('Save').dblclick();
  await button('Got It').click();
  await expect(button('Preferences')).toBeVisible();
  await expect
    .poll(() => backend.store.table('lists').get(plan?.id)?.preference)
    .toMatchObject({
      diet: ['classic'],
      allergies: ['Gluten', 'Nuts'],
      numberOfAdults: 2,
      numberOfChildren: 2,
    });
});

const recipeData = {
  '@context': 'https://schema.org',
  '@graph': [
    { '@type': 'WebPage' },
    {
      '@type': ['Recipe', 'NewsArticle'],
      name: 'Grandma&#39;s stew',
      prepTime: 'PT20M',
      cookTime: 'PT1H',
      totalTime: 'PT9H',
      recipeIngredient: ['2 cups beans', 'salt'],
      recipeInstructions: [
        { '@type': 'HowToSection', itemListElement: [{ text: 'Soak.' }, { text: 'Boil.' }] },
        'Serve.',
      ],
    },
  ],
};
const pages: Record<string, string> = {
  '/stew': `<title>Stew</title><script type="application/ld+json">${JSON.stringify(recipeData)}</script><h1>Stew</h1>`,
  '/news': '<h1>News</h1><a href="/stew">A recipe</a>',
};

test.describe('from the web', () => {
  let site: Server;
  let address: string;
  test.beforeAll(async () => {
    site = createServer(({ url = '' }, response) => {
      response.writeHead(url in pages ? 200 : 404, { 'content-type': 'text/html' }).end(pages[url]);
    });
    await new Promise<void>((resolve) => site.listen(0, '127.0.0.1', resolve));
    hostsOfTests.add('cook.localhost');
    address = `http://cook.localhost:${(site.address() as AddressInfo).port}`;
  });
  test.afterAll(() => {
    hostsOfTests.delete('cook.localhost');
    site.close();
  });

  test('a recipe found on the web lies in the box with its times added up', async ({ open, backend }) => {
    const page = await open();
    await add(page, 'Recipe', 'Import from the web');
    const bar = page.getByPlaceholder('Search or enter website');
    const importButton = page.getByRole('button', { name: 'Import', exact: true });
    const web = page.frameLocator('iframe');
    await bar.fill('tomato soup');
    await bar.press('Enter');
    await expect(web.getByText('Results for tomato soup recipes')).toBeVisible();
    await expect(bar).toHaveValue('tomato soup');
    await expect(importButton).toBeDisabled();

    await bar.fill(`${address}/news`);
    await bar.press('Enter');
    await importButton.click();
    await expect(page.getByText("We've encountered an issue trying to import this recipe.")).toBeVisible();
    await page.getByText('Cancel').last().click();
    await web.getByText('A recipe').click();
    await expect(bar).toHaveValue(/^cook.localhost:\d+\/stew$/);
    await importButton.dblclick();
    await expect(page.getByLabel('Name')).toHaveValue("Grandma's stew");
    await expect(page.getByLabel('Directions')).toHaveValue('Soak.\n\nBoil.\n\nServe.');
    await next(page).click();
    await page.getByLabel('New category').fill('Stews');
    const { giveAnswer } = await holdAnswer(page, 'CreateSection');
    await next(page).click();
    await expect(page.getByRole('progressbar')).toBeVisible();
    giveAnswer();
    await isBackAtStart(page);
    const [stew] = itemsNamed(backend, "Grandma's stew");
    expect(stew?.recipe).toMatchObject({ totalTime: 'PT1H20M', recipeLink: `${address}/stew` });
    expect(backend.store.table('sections').get(stew?.sectionId)?.name).toBe('Stews');
  });
});
