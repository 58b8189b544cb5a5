import type { Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { expect, putForward, test } from './app.ts';
import { findBarriers } from './barriers.ts';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last();

function toolNamed({ store }: Backend, name: string) {
  const list = store
    .table('lists')
    .all()
    .find((other) => other.name === name);
  const folder = store.table('folders').get(list?.folderId);
  return {
    path: `/folder?externalChatId=${folder?.externalChatId}&listId=${list?.id}`,
    items: () => store.table('items').where('listId', list?.id ?? ''),
    sections: () =>
      [...store.table('sections').where('listId', list?.id ?? '')]
        .sort((one, other) => one.position - other.position)
        .map(({ name }) => name),
  };
}

test('a large recipe box shows its last recipe', async ({ open, backend }) => {
  const box = toolNamed(backend, 'Family recipes');
  const [recipe] = box.items();
  for (let count = 0; count < 250; count++) {
    const name = `Soup ${count}`;
    backend.store.table('items').put({ ...recipe!, id: name, name });
  }
  const page = await open(box.path);
  await expect(page.getByText('Soup 0')).toBeAttached();
  const row = page.getByText('Soup 0');
  await expect
    .poll(async () => {
      await page.mouse.move(200, ((await row.first().boundingBox())?.y ?? 200) + 10);
      await page.mouse.wheel(20_000, 0);
      return page.getByText('Soup 249').count();
    })
    .toBe(1);
});

/** Takes a category by its mark to the place of another. */
async function dragCategory(page: Page, from: number, to: number): Promise<void> {
  const rows = page.getByLabel('Category name');
  const [source, target] = [await rows.nth(from).boundingBox(), await rows.nth(to).boundingBox()];
  if (!source || !target) throw new Error('The categories are not on screen');
  await page.mouse.move(20, source.y + source.height / 2);
  await page.mouse.down();
  await expect(rows).toHaveCount(4);
  await page.mouse.move(20, target.y + target.height / 2, { steps: 8 });
  await page.mouse.up();
}

test('a recipe box is sorted by categories, and its recipes are bought with one list', async ({
  open,
  backend,
}) => {
  const box = toolNamed(backend, 'Family recipes');
  const page = await open(box.path);
  await button(page, 'Dinners').click();
  await expect(page.getByText('Beef tacos')).toBeHidden();
  await expect(button(page, /Dinners/)).toContainText('9');
  await button(page, /Dinners/).click();

  await button(page, 'Options').click();
  await button(page, 'Edit Categories').click();
  await page.getByPlaceholder('Type a new category name').fill('Soups');
  await button(page, 'Add').dblclick();
  await expect.poll(box.sections).toContain('Soups');
  await expect(page.getByLabel('Category name')).toHaveCount(4);
  await button(page, 'Delete').click();
  await button(page, 'Yes, delete this category and all associated recipes').click();
  await expect.poll(box.sections).toHaveLength(3);
  await expect(page.getByLabel('Category name')).toHaveCount(3);
  await expect(page.getByText('Not saved')).toBeHidden();
  const [, second, third] = box.sections();
  await dragCategory(page, 0, 2);
  // Named right after it was dropped, it stays where it is.
  await page.getByLabel('Category name').nth(2).fill('Last');
  await page.getByPlaceholder('Type a new category name').fill('First');
  await button(page, 'Done').click();
  await expect.poll(box.sections).toEqual(['First', second, third, 'Last']);

  await page.getByText('Beef tacos').click();
  await button(page, 'Add to a shopping list').click();
  await page.getByText('Select all').click();
  await page.getByRole('checkbox', { name: 'salsa' }).click();
  await page.context().setOffline(true);
  await button(page, 'Done').click();
  await expect(page.getByText('Not saved')).toBeVisible();
  await page.context().setOffline(false);
  // The server adds them, and its answer is lost.
  await page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes('CreateBulkTasks')) return route.fallback();
    await route.fetch();
    await route.abort();
  });
  await button(page, 'Done').click();
  await expect.poll(() => toolNamed(backend, 'Shopping list').items().length).toBe(5);
  await page.unrouteAll({ behavior: 'wait' });
  await button(page, 'Done').dblclick();
  await page.getByText('5 ingredients were successfully added to your').click();
  await expect(page.getByRole('checkbox')).toHaveCount(5);
  expect(toolNamed(backend, 'Shopping list').items()).toHaveLength(5);
});

test.describe('far from the server', () => {
  test.use({ timezoneId: 'Asia/Tokyo' });

  test('a family plans its meals day by day, and buys for some of them', async ({
    open,
    openAs,
    backend,
  }) => {
    const plan = toolNamed(backend, 'Meal plan');
    const [nora, sam] = [await open(plan.path), await openAs('sam', plan.path)];
    await expect(nora.getByText('Tuna pasta salad')).toBeVisible();
    await button(nora, 'Options').click();
    await button(nora, 'Add meals to shopping list').click();
    await expect(nora.getByText("Select the recipes you'd like")).toBeVisible();
    await nora.getByRole('checkbox', { name: 'Beef tacos' }).click();
    await nora.getByRole('checkbox', { name: 'Spaghetti bolognese' }).click();
    await nora.getByRole('checkbox', { name: 'Tuna pasta salad' }).click();
    await expect(nora.getByText('Currently 3 recipes are selected')).toBeVisible();

    await button(sam, /^Tuna pasta salad/).click();
    await button(sam, 'Edit').click();
    await button(sam, 'Remove from this meal plan').click();
    await button(sam, 'Yes, delete this item').click();
    await button(sam, 'Add meal on Thursday, May 13th').click();
    await sam.getByPlaceholder('Simply type a meal name').fill('Waffles');
    await sam.keyboard.press('Enter');
    // What has no ingredients can't be chosen.
    await expect(nora.getByRole('checkbox', { name: 'Waffles' })).toBeDisabled();
    expect(plan.items().find(({ name }) => name === 'Waffles')?.startDate).toBe('2027-05-13');
    await expect(nora.getByText('Currently 2 recipes are selected')).toBeVisible();
    await button(nora, 'Next').click();
    await nora.getByText('Select all').click();
    await button(nora, 'Done').click();
    await expect(nora.getByText('11 ingredients were successfully added')).toBeVisible();
    expect(toolNamed(backend, 'Shopping list').items()).toHaveLength(11);

    await expect(button(nora, 'Options')).toBeVisible();
    await nora.getByText('See earlier dates').or(button(nora, 'May 2027, choose a day')).last().click();
    await button(nora, 'April 1, 2027').click();
    await expect(button(nora, 'April 2027, choose a day')).toBeVisible();
    await expect(nora.getByRole('heading', { name: 'Thursday, April 1st' })).toBeVisible();
    await button(nora, 'Jump to today').click();
    await expect(nora.getByRole('heading', { name: 'Wednesday, May 12th' })).toBeVisible();
  });
});

test('a meal is moved and taken off its plan, also after another recipe was looked at', async ({
  open,
  backend,
}) => {
  const plan = toolNamed(backend, 'Meal plan');
  const days = () => plan.items().flatMap(({ name, startDate }) => (/^Tuna/.test(name) ? [startDate] : []));
  const page = await open();
  await button(page, 'Add').click();
  await button(page, 'Recipe').click();
  await page.getByText('Enter manually').click();
  await page.getByLabel('Name').fill('Toast');
  await button(page, 'Next').click();
  await page.getByText('Other', { exact: true }).click();
  await button(page, 'Next').click();
  const notice = page.getByText('View recipe box');
  await expect(notice).toBeVisible();
  await button(page, 'Folders').press('Enter');
  await button(page, 'Meals').click();
  await button(page, /^Meal plan/).click();
  await button(page, /^Tuna pasta salad/).click();
  await expect(button(page, 'Edit')).toBeVisible();
  await notice.click();
  await button(page, /^Beef tacos/).click();
  await expect(button(page, 'Options')).toBeVisible();
  await page.goBack();
  await page.goBack();
  await button(page, 'Edit').click();
  await button(page, 'Switch date').click();
  await button(page, /^May 20/).click();
  await expect.poll(days).toEqual(['2027-05-20']);
  await button(page, 'Edit').click();
  await button(page, 'Remove from this meal plan').click();
  await button(page, 'Yes, delete this item').click();
  await expect.poll(days).toEqual([]);
});

test('keys alone lead through a plan to later months', async ({ open, backend }) => {
  const page = await open(toolNamed(backend, 'Meal plan').path);
  await button(page, /^Tuna pasta salad/).focus();
  await expect(async () => {
    await page.keyboard.press('End');
    await expect(button(page, 'July 2027, choose a day')).toBeVisible({ timeout: 100 });
  }).toPass();
});

test('the family calendar lies beside the plan, and stays where it was on its own tab', async ({ open }) => {
  const page = await open();
  const today = button(page, 'Wednesday, May 12th, change');
  await expect(today).toBeVisible();
  await button(page, 'Folders').click();
  await button(page, 'Meals').click();
  await button(page, /^Meal plan/).click();
  await button(page, 'Friday, May 14th').click();
  const day = (name: string) => page.getByRole('heading', { name }).locator('visible=true');
  await expect(day('Fri, May 14 2027')).toBeInViewport();
  await button(page, /Dinner at Grandma/).click();
  await button(page, 'Previous day').click();
  await expect(day('Thu, May 13 2027')).toBeInViewport();
  await button(page, 'Close').click();
  await expect(day('Thu, May 13 2027')).toBeHidden();
  await button(page, 'Open calendar').press('Enter');
  await expect(page.getByRole('dialog', { name: 'Calendar' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Open calendar')).toBeFocused();
  await button(page, 'Open calendar').click();
  await expect(day('Thu, May 13 2027')).toBeInViewport();
  expect(await findBarriers(page)).toEqual([]);
  await page.goBack();
  await expect(day('Thu, May 13 2027')).toBeHidden();
  await page.goBack();
  await expect(button(page, 'Folder options')).toBeVisible();
  await page.goBack();
  await button(page, 'Calendar').click();
  await expect(today).toBeVisible();
  await expect(page.getByText('Dinner at Grandma')).toBeHidden();
});

test('without a connection a meal plan goes on with the days, and reads on once there is one', async ({
  open,
  backend,
}) => {
  const page = await open(toolNamed(backend, 'Meal plan').path);
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('apollo-cache-persist')))
    .toContain('Black bean chili');
  await page.addInitScript(putForward, 3 * 86_400_000);
  await page.route(/oauth|graphql/, (route) => route.abort());
  await page.reload();
  await expect(page.getByText('Black bean chili')).toBeVisible();
  await expect(page.getByText('Tuna pasta salad')).toHaveCount(0);
  for (const { id } of backend.store.table('items').where('name', 'Black bean chili'))
    backend.store.table('items').update(id, { name: 'White bean chili' });
  await page.unrouteAll({ behavior: 'wait' });
  await expect(page.getByText('White bean chili')).toBeVisible();
});

test('a meal plan reminds those who are chosen, until that is switched off', async ({ open, backend }) => {
  const { path } = toolNamed(backend, 'Meal plan');
  const reminder = () =>
    backend.store
      .table('lists')
      .all()
      .find(({ name }) => name === 'Meal plan')?.metadata.reminder;
  const page = await open(path);
  const openReminder = async () => {
    await button(page, 'Options').click();
    await button(page, 'Set a reminder').click();
  };
  await openReminder();
  const done = button(page, 'Done');
  await expect(page.getByText('Sundays')).toBeVisible();
  await expect(done).toBeDisabled();
  await page.getByRole('radio', { name: 'Tuesday' }).click();
  await expect(page.getByText('Tuesdays')).toBeVisible();
  await done.click();
  await expect.poll(reminder).toMatch(/BYDAY=TU$/);
  await expect(done).toBeHidden();
  // So soon after "Done", a tap in the same corner counts as its second one.
  await page.waitForTimeout(600);
  await openReminder();
  await expect(page.getByText('Tuesdays')).toBeVisible();
  const mainSwitch = page.getByRole('switch', { name: 'Send a meal plan reminder' });
  await mainSwitch.click();
  await mainSwitch.click();
  await expect(done).toBeDisabled();
  await mainSwitch.click();
  await done.click();
  await expect.poll(reminder).toBeNull();
});

test('the assistant proposes meals; what is taken is planned and kept, the rest goes', async ({
  open,
  backend,
}) => {
  const [plan, box] = [toolNamed(backend, 'Meal plan'), toolNamed(backend, 'Family recipes')];
  const pending = () => backend.store.table('pendingRecipes').all();
  const [recipeCount, mealCount] = [box.items().length, plan.items().length];
  const page = await open(plan.path);
  const askForDinner = async () => {
    await button(page, 'Add meal on Friday, May 14th').click();
    await button(page, 'Suggest a meal').click();
    await button(page, 'Help me find Dinner ideas').click();
  };
  // Whoever leaves before the answer isn't taken to the suggestions.
  let answer = () => {};
  const hasLeft = new Promise<void>((resolve) => {
    answer = resolve;
  });
  await page.route('**/graphql', async (route) => {
    if (route.request().postData()?.includes('AIGenerate')) await hasLeft;
    await route.fallback();
  });
  await askForDinner();
  await button(page, 'Cancel').click();
  answer();
  await expect.poll(() => pending().length).toBe(4);
  await askForDinner();
  await expect.poll(() => pending().length).toBe(8);
  const [first] = pending();
  await button(page, new RegExp(`^${first?.name}`)).click();
  await button(page, 'Add meal').click();
  await expect(page.getByText('Added', { exact: true })).toBeVisible();
  await button(page, 'Load More').click();
  await expect(page.getByText('Gathering meal suggestions')).toBeVisible();
  await expect(button(page, 'Load More')).toBeVisible();
  expect(pending()).toHaveLength(12);
  await button(page, 'Done').click();
  await expect(button(page, 'Add meal on Friday, May 14th')).toBeVisible();
  await expect(
    page
      .getByText(first?.name ?? '')
      .locator('visible=true')
      .first(),
  ).toBeVisible();
  await expect.poll(pending).toEqual([]);
  const planned = plan.items().find(({ name }) => name === first?.name);
  expect(planned).toMatchObject({ startDate: '2027-05-14', meal: { category: 'dinner' } });
  expect([box.items().length, plan.items().length]).toEqual([recipeCount + 1, mealCount + 1]);
});

test('whoever has seen every meal that fits is told so', async ({ open, backend }) => {
  const [plan] = backend.store.table('lists').where('name', 'Meal plan');
  if (!plan?.preference) throw new Error('The meal plan has no preferences');
  const preference = { ...plan.preference, diet: ['vegan'], allergies: ['gluten'] };
  backend.store.table('lists').update(plan.id, { preference });
  const page = await open(toolNamed(backend, 'Meal plan').path);
  await button(page, 'Add meal on Friday, May 14th').click();
  await button(page, 'Suggest a meal').click();
  await button(page, 'Help me find Dinner ideas').click();
  await expect(button(page, /^Lentil salad/)).toBeVisible();
  await button(page, 'Load More').click();
  await expect(page.getByText('No more recipes fit your preferences.')).toBeVisible();
  await expect(button(page, 'Load More')).toBeHidden();
});

test('the assistant begins a new checklist, but only when it is asked', async ({ open, backend }) => {
  const page = await open();
  const requests = () => backend.store.table('aiRequests').all();
  await button(page, 'Add').click();
  await button(page, 'Create item for me').click();
  await button(page, 'Create list for me').click();
  await button(page, 'Checklist').click();
  await button(page, /Beach week/).click();

  const prompt = page.getByPlaceholder('Type anything here');
  await prompt.fill('packing');
  const tip = page.getByText(/^Try typing: /).first();
  const body = (await tip.textContent())?.replace('Try typing: ', '') ?? '';
  await tip.click();
  await expect(prompt).toHaveValue(body);
  await expect(prompt).toBeFocused();
  await button(page, 'Cancel').click();
  await expect(prompt).toBeHidden();
  expect(requests()).toEqual([]);

  await button(page, 'Start my Checklist for me').click();
  await prompt.fill('packing for the beach');
  await prompt.press('Enter');
  await expect(page.getByText('Hold tight...')).toBeVisible();
  await expect(page.getByRole('checkbox')).toHaveCount(8);
  await expect(page.getByText('Hold tight...')).toBeHidden();
});
