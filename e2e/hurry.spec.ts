// Somebody in a hurry, on a good line: taps where things just were, and types without waiting.
import type { Locator, Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { expect, test } from './app.ts';
import { rowNames } from './rows.ts';

// The demo family lives where its backend runs: both agree on what today is.
test.use({ timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone });

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const title = (page: Page) => page.getByPlaceholder('Add a title');

function folderNamed({ store }: Backend, name: string): string {
  const folders = store.table('folders').all();
  return folders.find((folder) => folder.name.includes(name))?.externalChatId ?? '';
}

/** Until the menu is there. */
async function holdFinger(target: Locator, option: string): Promise<void> {
  const page = target.page();
  // Once it stands still.
  await target.click({ trial: true });
  const { x = 0, y = 0 } = (await target.boundingBox()) ?? {};
  const finger = await page.context().newCDPSession(page);
  const touchPoints = [{ x: x + 20, y: y + 10 }];
  await finger.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints });
  await button(page, option).waitFor();
  await finger.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

async function placeOf(page: Page, name: string) {
  const { x = 0, y = 0, width = 0, height = 0 } = (await button(page, name).boundingBox()) ?? {};
  return [x + width / 2, y + height / 2] as const;
}

test('a to-do has its new place already when its form has closed', async ({ open }) => {
  const page = await open('/todos/all');
  await page.getByText('Return the parcel').click();
  await press(page, 'Due date');
  await page.getByRole('button', { name: /^May 20,/ }).click();
  await press(page, 'OK');
  await press(page, 'Save');
  await title(page).waitFor({ state: 'hidden' });
  expect((await rowNames(page)).indexOf('Return the parcel')).toBe(3);
});

test('a meal is on its plan already when its screen has closed', async ({ open, backend }) => {
  const plan = backend.store.table('lists').where('kind', 'MealPlan')[0];
  const page = await open(`/folder?externalChatId=${folderNamed(backend, 'Meals')}&listId=${plan?.id}`);
  await press(page, 'Add meal on Wednesday, May 12th');
  const name = page.getByPlaceholder('Simply type a meal name');
  await name.fill('Soup');
  const isThere = page.evaluate(async () => {
    const isOpen = () => document.querySelector('[placeholder="Simply type a meal name"]');
    while (isOpen()) await new Promise(requestAnimationFrame);
    return document.body.textContent?.includes('Soup');
  });
  await name.press('Enter');
  expect(await isThere).toBe(true);
});

test('no notice lies over what can be added', async ({ open }) => {
  const page = await open('/todos/all');
  await page.getByRole('listitem').filter({ hasText: 'Return the parcel' }).getByRole('checkbox').click();
  const notice = page.getByRole('status').filter({ hasText: 'Marked complete:' });
  await expect(notice).toBeVisible();
  await press(page, 'Add');
  await expect(notice).toHaveCount(0);
  await press(page, 'Close');
  await expect(notice).toBeVisible();
});

test('the other folders close up as soon as one is archived, and make room again when that fails', async ({
  open,
}) => {
  const page = await open('/householdplans');
  await press(page, 'School options');
  await page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes('EditDiscussion')) return route.fallback();
    await expect(button(page, 'School')).toHaveCount(0);
    await route.fulfill({ json: { data: null, errors: [{ message: 'Not today.' }] } });
  });
  await press(page, 'Archive folder');
  await expect(page.getByText('Not today.')).toBeVisible();
  await expect(button(page, 'School')).toBeVisible();
});

test('a second tap on "Add" opens nothing that lay beneath the form', async ({ open }) => {
  const page = await open('/householdplans');
  await press(page, 'Add');
  await press(page, 'Task');
  await page.getByRole('button', { name: 'Chores' }).locator('visible=true').click();
  await title(page).fill('Buy stamps');
  const place = await placeOf(page, 'Add');
  await page.mouse.click(...place);
  await title(page).waitFor({ state: 'hidden' });
  await page.mouse.click(...place);
  await press(page, 'Beach week');
  await expect(button(page, '+ Add tool')).toBeVisible();
});

test('what is typed the moment that a new note or list is there goes into it', async ({ open, backend }) => {
  const page = await open(`/folder?externalChatId=${folderNamed(backend, 'School')}`);
  await press(page, '+ Add tool');
  await press(page, 'Note');
  await page.locator('iframe').waitFor();
  await page.keyboard.type('Apples and pears', { delay: 40 });
  await expect.poll(() => backend.store.table('notes').all().at(-1)?.body).toBe('<p>Apples and pears</p>');

  await page.goBack();
  await press(page, '+ Add tool');
  await press(page, 'List');
  await press(page, 'Checklist');
  await page.getByPlaceholder('Add item...').waitFor();
  for (const name of ['Apples', 'Pears']) {
    await page.keyboard.type(name);
    await page.keyboard.press('Enter');
  }
  for (const name of ['Apples', 'Pears']) await expect(page.getByRole('checkbox', { name })).toBeVisible();
});

test('a new note is named before its text has the focus, or while it is written, and goes on after that', async ({
  open,
  backend,
}) => {
  const page = await open(`/folder?externalChatId=${folderNamed(backend, 'School')}`);
  await press(page, '+ Add tool');
  await press(page, 'Note');
  await press(page, /^Add title/);
  await page.keyboard.type('Not this name', { delay: 80 });
  await page.keyboard.press('Escape');
  await page.keyboard.type('Apples');
  await press(page, /^Add title/);
  await page.keyboard.type('Fruit');
  await page.keyboard.press('Enter');
  await page.keyboard.type(' and pears');
  const note = () => backend.store.table('notes').all().at(-1);
  await expect.poll(note).toMatchObject({ name: 'Fruit', body: '<p>Apples and pears</p>' });
  await expect(button(page, 'Done')).toBeVisible();
  await expect(button(page, /^(Add title|Fruit)/)).toHaveCount(0);
});

test('a message is corrected and the next one written without a tap on the field', async ({
  open,
  backend,
}) => {
  const page = await open(`/discussion?externalChatId=${folderNamed(backend, 'School')}`);
  await page.getByRole('textbox', { name: 'Message' }).fill('Lunch at one');
  await page.keyboard.press('Enter');
  await page.getByRole('group', { name: /Lunch/ }).click({ button: 'right' });
  await press(page, 'Edit');
  await page.keyboard.type(' sharp');
  await page.keyboard.press('Enter');
  await page.keyboard.type('See you');
  await page.keyboard.press('Enter');
  const texts = () => backend.store.table('messages').all().slice(-2);
  await expect.poll(() => texts().map(({ text }) => text)).toEqual(['Lunch at one sharp', 'See you']);

  await holdFinger(page.getByRole('group', { name: /See you/ }), 'Edit');
  await press(page, 'Edit');
  await page.keyboard.type('!');
  await expect(page.getByRole('textbox', { name: 'Edit message' })).toHaveValue('See you!');
  await press(page, 'Cancel');
  await page.keyboard.type('Bye');
  await expect(page.getByRole('textbox', { name: 'Message' })).toHaveValue('Bye');
});

test('a typed number takes the place of the one in a reminder', async ({ open }) => {
  const page = await open();
  await press(page, /^Dentist/);
  await press(page, 'Edit');
  await press(page, /minutes before$/);
  const amount = page.getByRole('textbox', { name: 'How long before' });
  await expect(amount).toBeFocused();
  await page.keyboard.type('2');
  await expect(amount).toHaveValue('2');
});

test('the row for the next expense can be tapped at once', async ({ open, backend }) => {
  const [sheet] = backend.store.table('lists').where('kind', 'ExpenseList');
  const folder = backend.store.table('folders').get(sheet?.folderId);
  const page = await open(`/folder?externalChatId=${folder?.externalChatId}&listId=${sheet?.id}`);
  const descriptions = page.getByRole('textbox', { name: 'Description' });
  await descriptions.last().fill('Milk');
  const count = await descriptions.count();
  await page.getByText('Description', { exact: true }).click();
  await descriptions.nth(count).waitFor();
  const { x = 0, y = 0 } = (await descriptions.last().boundingBox()) ?? {};
  await page.mouse.click(x + 20, y + 10);
  await expect(descriptions.last()).toBeFocused();
});

test('Enter saves a folder, a profile and a category for a recipe', async ({ open, backend }) => {
  const page = await open('/householdplans');
  await press(page, 'Add');
  await press(page, 'Folder');
  await page.getByText('Empty folder').click();
  await page.getByPlaceholder('Add a folder name').fill('Trip');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'Trip', exact: true }).last()).toBeVisible();

  await page.goto(`${backend.url}/family`);
  await press(page, /^Leo Parker/);
  await page.getByLabel('First name').fill('Leon');
  await page.keyboard.press('Enter');
  await expect(button(page, /^Leon Parker/)).toBeVisible();

  await page.goto(backend.url);
  await press(page, 'Add');
  await press(page, 'Recipe');
  await page.getByText('Enter manually').click();
  await page.getByLabel('Name').fill('Broth');
  await press(page, 'Next');
  await page.getByLabel('New category').fill('Soups');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Recipe was added')).toBeVisible();
});

test('an event list comes to today, also for whoever adds an event while it still scrolls', async ({
  open,
  backend,
}) => {
  const page = await open(`/folder?externalChatId=${folderNamed(backend, 'School')}`);
  await press(page, /^School calendar/);
  const top = await page.getByText('Thursday, April 1st').elementHandle();
  await page.waitForFunction((heading) => (heading?.getBoundingClientRect().top ?? 0) < 100, top);
  await press(page, 'Add event...');
  await title(page).fill('Circus');
  await press(page, 'Add');
  await expect(button(page, /^Circus/)).toBeInViewport();
});
