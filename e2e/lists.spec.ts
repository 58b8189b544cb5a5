import type { Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { expect, fillStore, holdAnswer, test } from './app.ts';
import { rowNames } from './rows.ts';

function listNamed({ store }: Backend, name: string) {
  const list = store
    .table('lists')
    .all()
    .find((other) => other.name === name);
  if (!list) throw new Error(`The demo family has no list "${name}"`);
  const folder = store.table('folders').get(list.folderId);
  const path = `/folder?externalChatId=${folder?.externalChatId}&listId=${list.id}`;
  const items = () => store.table('items').where('listId', list.id);
  const statusOf = (item: string) => items().find((other) => other.name === item)?.status;
  return { path, items, statusOf };
}

const circle = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
const field = (page: Page) => page.getByPlaceholder('Add item...');

async function add(page: Page, ...names: string[]): Promise<void> {
  await field(page).click();
  for (const name of names) {
    await page.keyboard.type(name);
    await page.keyboard.press('Enter');
  }
}

async function choose(page: Page, option: string): Promise<void> {
  await page.getByRole('button', { name: 'Options', exact: true }).click();
  await page.getByRole('button', { name: option }).click();
}

test('items are added one after the other, ticked, taken back and cleared away', async ({
  open,
  backend,
}) => {
  const { path, items, statusOf } = listNamed(backend, 'Gear');
  const page = await open(path);
  await add(page, 'Milk', 'Eggs');
  await expect(field(page)).toBeFocused();
  await expect(page.getByRole('checkbox').first()).toHaveAccessibleName('Eggs');
  await expect.poll(() => [statusOf('Milk'), statusOf('Eggs')]).toEqual(['pending', 'pending']);

  await page.getByRole('button', { name: 'Done' }).click();
  await circle(page, 'Tent').click();
  await expect(circle(page, 'Tent')).toBeChecked();
  await choose(page, 'Hide checked items');
  await expect(circle(page, 'Tent')).toBeHidden();
  await circle(page, 'Milk').click();
  const undo = page.getByRole('button', { name: 'Undo' });
  await expect(undo).toBeVisible();
  expect(statusOf('Milk')).toBe('complete');
  // It doesn't lie over the choices of a menu, and waits until that is closed.
  await page.getByRole('button', { name: 'Options', exact: true }).click();
  await expect(undo).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(circle(page, 'Milk')).toBeHidden();
  await undo.click();
  await expect(circle(page, 'Milk')).not.toBeChecked();
  expect(statusOf('Milk')).toBe('pending');

  await choose(page, 'Delete all checked items');
  await page.getByText('Yes, delete all checked items').click();
  await expect.poll(() => items().some(({ name }) => name === 'Tent')).toBe(false);
  expect(items()).toHaveLength(5);
});

test('what was typed moves onto its shelf only when nobody aims at a row any more', async ({
  open,
  backend,
}) => {
  const page = await open(listNamed(backend, 'Groceries').path);
  await expect(circle(page, 'Milk')).toBeVisible();
  const names = await rowNames(page);
  await add(page, 'Cheddar');
  await expect(circle(page, 'Cheddar')).toBeEnabled();
  expect((await rowNames(page)).slice(0, 5)).toEqual(['Cheddar', ...names.slice(0, 4)]);
  await expect.poll(async () => (await rowNames(page))[0]).toBe('Dairy');
});

test('a wrong tick is taken back by a second tap, however long the answer takes', async ({
  open,
  backend,
}) => {
  const { path, statusOf } = listNamed(backend, 'Groceries');
  const page = await open(path);
  await choose(page, 'Hide checked items');
  await expect(circle(page, 'Eggs')).toBeHidden();
  const { giveAnswer } = await holdAnswer(page, 'EditTaskPartial');
  await circle(page, 'Milk').click();
  await expect.poll(() => statusOf('Milk')).toBe('complete');
  await circle(page, 'Milk').click();
  await expect(circle(page, 'Milk')).not.toBeChecked();
  giveAnswer();
  await expect.poll(() => statusOf('Milk')).toBe('pending');
  await expect(circle(page, 'Milk')).not.toBeChecked();
});

test('what was opened again without a connection is not deleted with the checked items', async ({
  open,
  backend,
}) => {
  const { path, statusOf } = listNamed(backend, 'Groceries');
  const page = await open(path);
  const deleteChecked = async () => {
    await choose(page, 'Delete all checked items');
    await page.getByText('Yes, delete all checked items').click();
  };
  // The first request hangs, the others fail.
  let isHanging = false;
  await page.route('**/graphql', async (route) => {
    if (!route.request().postData()?.includes('EditTaskPartial')) return route.fallback();
    if (isHanging) return route.abort();
    isHanging = true;
  });
  await circle(page, 'Eggs').click();
  await deleteChecked();
  await expect(page.getByText('Not saved', { exact: true })).toBeVisible();
  await expect(circle(page, 'Eggs')).not.toBeChecked();
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await deleteChecked();
  await expect.poll(() => statusOf('Sourdough bread')).toBeUndefined();
  expect(statusOf('Eggs')).toBe('pending');
});

test('a suggested grocery comes into sight in its category, and the open items can be ordered', async ({
  open,
  backend,
}) => {
  const { path, items } = listNamed(backend, 'Groceries');
  const page = await open(path);
  await page.getByText('Reorder list by').scrollIntoViewIfNeeded();
  await field(page).click();
  await page.keyboard.type('mil');
  await page.getByRole('button', { name: /^Whole Milk/ }).click();
  await expect(field(page)).toBeFocused();
  await expect(circle(page, 'Whole Milk')).toBeInViewport();
  const dairy = backend.store.table('sections').where('name', 'Dairy');
  expect(items().find(({ name }) => name === 'Whole Milk')?.sectionId).toBe(dairy[0]?.id);

  const order = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Order with Instacart' }).click();
  const openItems = items().filter(({ status }) => status === 'pending');
  await expect((await order).getByRole('listitem')).toHaveCount(openItems.length);
  await expect((await order).getByText('Whole Milk')).toBeVisible();

  // On a phone held sideways the order button leaves room for the items.
  await page.setViewportSize({ width: 844, height: 390 });
  await expect(circle(page, 'Whole Milk')).toBeInViewport({ ratio: 1 });
});

test('a to-do list is sorted by date, until it is sorted by hand again', async ({ open, backend }) => {
  const { path } = listNamed(backend, 'Chores');
  const page = await open(path);
  const own = ['Empty the dishwasher', 'Water the plants', 'Take out the trash'];
  const byDate = ['Replace the hallway bulb', 'Take out the trash', 'Water the plants'];
  const firstThree = async () => (await rowNames(page)).slice(0, 3);
  await expect.poll(firstThree).toEqual(own);
  await choose(page, 'Sorted: Custom (Date or Custom)');
  await expect.poll(firstThree).toEqual(byDate);
  await expect(page.getByText('Unscheduled')).toBeVisible();
  await expect(page.getByRole('slider')).toHaveCount(0);
  await page.reload();
  await expect.poll(firstThree).toEqual(byDate);
  await choose(page, 'Sorted: Date (Date or Custom)');
  await expect.poll(firstThree).toEqual(own);
});

test('two people keep a list in step, and a late answer undoes nothing', async ({
  open,
  openAs,
  backend,
}) => {
  const { path } = listNamed(backend, 'Groceries');
  const [nora, sam] = [await open(path), await openAs('sam', path)];
  await expect(circle(sam, 'Bananas')).not.toBeChecked();
  await circle(nora, 'Bananas').click();
  await expect(circle(sam, 'Bananas')).toBeChecked({ timeout: 1000 });

  // What Nora's app asks for because of Sam's change is answered only after she has changed something herself.
  const { isHeld, giveAnswer } = await holdAnswer(nora, 'List');
  await circle(sam, 'Yogurt').click();
  await isHeld;
  await circle(nora, 'Apples').click();
  await expect(circle(nora, 'Apples')).toBeChecked();
  giveAnswer();
  await nora.waitForLoadState('networkidle');
  await expect(circle(nora, 'Yogurt')).toBeChecked();
  await expect(circle(nora, 'Apples')).toBeChecked();
});

test('a notice that stays covers no button and no last row', async ({ open, backend }) => {
  const page = await open(listNamed(backend, 'Groceries').path);
  await page.route('**/graphql', (route) =>
    route.request().postData()?.includes('CreateTask') ? route.abort() : route.fallback(),
  );
  await fillStore(page);
  await add(page, 'Rope');
  await expect(page.getByText('Not added yet')).toBeVisible();
  await expect(page.getByText('Your storage is full')).toBeVisible();
  const reach = (name: string | RegExp) =>
    page.getByRole('button', { name }).locator('visible=true').last().click({ trial: true });
  await reach('Order with Instacart');
  await page.goBack();
  await reach('+ Add tool');
  await page.goBack();
  await page.getByRole('button', { name: 'Inbox' }).click();
  await reach(/Health/);
});

test('nothing typed or ticked is lost while the service is away, and nothing claims to be saved', async ({
  open,
  backend,
}) => {
  const { path, statusOf } = listNamed(backend, 'Gear');
  const page = await open(path);
  await expect(circle(page, 'Tent')).toBeVisible();
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('apollo-cache-persist')))
    .toContain('Tent');
  await page.route('**/graphql', (route) => route.abort());
  await add(page, 'Rope', 'Matches');
  await expect(page.getByText('Rope, Matches')).toBeVisible();
  await expect(circle(page, 'Rope')).toBeDisabled();
  await circle(page, 'Tent').click();
  await expect(page.getByText('Not saved yet')).toBeVisible();
  await expect(circle(page, 'Tent')).toBeChecked();
  await circle(page, 'Stove').click();
  await expect(circle(page, 'Stove')).toBeChecked();
  // A second tap sooner would mean the same as the first.
  await page.waitForTimeout(300);
  await circle(page, 'Stove').click();
  await page.reload();
  await expect(page.getByText('Rope, Matches')).toBeVisible();
  await expect(circle(page, 'Tent')).toBeChecked();
  await expect(circle(page, 'Stove')).not.toBeChecked();
  await expect(circle(page, 'Matches')).toBeDisabled();

  await page.unrouteAll({ behavior: 'wait' });
  await expect(circle(page, 'Rope')).toBeEnabled();
  await expect.poll(() => [statusOf('Rope'), statusOf('Matches')]).toEqual(['pending', 'pending']);
  await expect.poll(() => [statusOf('Tent'), statusOf('Stove')]).toEqual(['complete', 'pending']);
  await expect(page.getByText(/^Not (added|saved) yet/)).toHaveCount(0);
});
