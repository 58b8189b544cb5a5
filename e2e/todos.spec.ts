import type { Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { expect, test } from './app.ts';
import { dragRow, rowNames } from './rows.ts';

// The demo family lives where its backend runs: both agree on what today is.
test.use({ timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone });

const pill = (page: Page, name: string) => page.getByRole('radio', { name });
const person = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
const rows = (page: Page) => page.getByRole('listitem').locator('visible=true');
const row = (page: Page, text = '') => rows(page).filter({ hasText: text });

const todoNamed = ({ store }: Backend, text: string) =>
  store
    .table('items')
    .all()
    .find(({ name }) => name?.includes(text));

test('what is ticked leaves list and count for everybody, and comes back when it is taken back', async ({
  open,
  openAs,
  backend,
}) => {
  const page = await open('/todos/all');
  const sams = await openAs('sam', '/todos/all');
  await person(sams, 'Nora').click();
  await expect(row(sams, 'Return the parcel')).toBeVisible();

  await expect(pill(page, 'Today')).toHaveText('Today2');
  await pill(page, 'Today').click();
  await expect(rows(page)).toHaveCount(2);

  await row(page, 'Return the parcel').getByRole('checkbox').click();
  await expect(page.getByText('Marked complete:')).toBeVisible();
  await expect(row(page, 'Return the parcel').getByRole('checkbox')).toBeChecked();
  await expect(pill(page, 'Today')).toHaveText('Today1');
  await expect(row(sams, 'Return the parcel')).toHaveCount(0);
  expect(todoNamed(backend, 'Return the parcel')?.status).toBe('complete');

  await page.getByRole('button', { name: 'Undo' }).click();
  for (const screen of [page, sams]) await expect(row(screen, 'Return the parcel')).toBeVisible();
  await expect(pill(page, 'Today')).toHaveText('Today2');
  expect(todoNamed(backend, 'Return the parcel')?.status).toBe('pending');

  await person(page, 'Sam').click();
  await pill(page, 'Overdue').click();
  await expect(rows(page)).toHaveCount(1);
  await row(page, 'hallway bulb').getByRole('checkbox').click();
  await expect(page.getByText('Nothing to do here.')).toBeVisible();
  await expect(pill(page, 'Overdue')).toHaveCount(0);
  await pill(page, 'Completed').click();
  await expect(rows(page).first()).toContainText('hallway bulb');
});

test('a to-do stays ticked when the page is left right after the tap', async ({ open, backend }) => {
  const page = await open('/todos/all');
  await row(page, 'Return the parcel').getByRole('checkbox').click();
  await page.reload();
  await expect.poll(() => todoNamed(backend, 'Return the parcel')?.status).toBe('complete');
  await expect(rows(page).first()).toBeVisible();
  await expect(row(page, 'Return the parcel')).toHaveCount(0);
});

test('to-dos that are ticked one after the other keep their places, and are taken back one by one', async ({
  open,
  backend,
}) => {
  const [list] = backend.store.table('lists').where('name', 'Chores');
  const folder = backend.store.table('folders').get(list?.folderId ?? '');
  const page = await open(`/folder?externalChatId=${folder?.externalChatId}&listId=${list?.id}`);
  await page.getByRole('button', { name: 'Options', exact: true }).click();
  await page.getByRole('button', { name: 'Show checked items' }).click();
  await page.goto(`${backend.url}/todos/all`);
  const [first, second] = [todoNamed(backend, 'Return the parcel'), todoNamed(backend, 'Sign the trip form')];
  const statuses = () => [first, second].map((todo) => todoNamed(backend, todo?.name ?? '')?.status);
  const circle = row(page, second?.name ?? '').getByRole('checkbox');
  const { x = 0, y = 0 } = (await circle.boundingBox()) ?? {};

  await row(page, first?.name ?? '')
    .getByRole('checkbox')
    .click();
  await expect(page.getByText('Marked complete:')).toBeVisible();
  await page.mouse.click(x + 20, y + 20);
  await expect.poll(statuses).toEqual(['complete', 'complete']);
  const undo = page.getByRole('button', { name: 'Undo' });
  await expect(page.getByRole('status')).toContainText(second?.name ?? '');
  await undo.click();
  await expect.poll(statuses).toEqual(['complete', 'pending']);
  await undo.click();
  await expect.poll(statuses).toEqual(['pending', 'pending']);
});

test('a dragged to-do stays where it was dropped', async ({ open, backend }) => {
  const page = await open('/todos/all');
  await pill(page, 'Custom sort').click();
  // By date another one would be between them.
  await expect
    .poll(async () => (await rowNames(page)).slice(0, 2))
    .toEqual(['Return the parcel', 'Pay the electricity bill']);
  const version = () => backend.store.table('people').get('person-nora')?.todoSort.version ?? 0;
  const before = version();

  const [first = '', second = '', third = '', fourth = ''] = await rowNames(page);
  await dragRow(page, first, third);
  await expect.poll(version).toBe(before + 1);
  await dragRow(page, fourth, second);
  await expect.poll(version).toBe(before + 2);
  const dropped = [fourth, second, third, first];
  for (const look of [async () => {}, () => page.reload()]) {
    await look();
    await expect.poll(async () => (await rowNames(page)).slice(0, 4)).toEqual(dropped);
  }
});

test('a to-do for nobody says where it went, and shows under "Unassigned"', async ({ open, backend }) => {
  const page = await open('/todos/all');
  const field = page.getByPlaceholder('Add task...');
  await expect(page.getByText('Tap to select your primary to-do list')).toBeVisible();
  // By keyboard people pass the field on their way to the to-dos; who presses it wants to type.
  await pill(page, 'Next 14 days').focus();
  await page.keyboard.press('Tab');
  await expect(field).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(field).not.toBeFocused();
  await field.click();
  await page.getByRole('button', { name: /^Chores/ }).click();
  await expect(field).toBeFocused();

  // The list is still loading.
  for (const name of ['Call Rose', 'Buy stamps']) {
    await page.keyboard.type(name);
    await page.keyboard.press('Enter');
  }
  await expect(page.getByText('Added to Chores')).toBeVisible();
  await expect(field).toHaveValue('');
  await expect
    .poll(() => todoNamed(backend, 'Buy stamps'))
    .toMatchObject({ name: 'Buy stamps', assigneeIds: [] });
  expect(todoNamed(backend, 'Call Rose')?.name).toBe('Call Rose');
  await expect(row(page, 'Buy stamps')).toHaveCount(0);

  await person(page, 'Unassigned').click();
  await expect(row(page, 'Buy stamps')).toBeVisible();
  await person(page, 'Nora').click();
  await expect(row(page, 'Return the parcel')).toHaveCount(0);
  await person(page, 'Unassigned').click();
  await expect(person(page, 'Unassigned')).toBeChecked();
  await page.reload();
  await expect(row(page, 'Buy stamps')).toBeVisible();
  await expect(person(page, 'Nora')).not.toBeChecked();
});

test('who has no to-do list gets one by adding a to-do', async ({ open, backend }) => {
  const lists = backend.store.table('lists');
  for (const { id, kind } of lists.all()) if (kind === 'TaskList') lists.delete(id);
  const page = await open('/todos/all');
  const field = page.getByPlaceholder('Add task...');
  await field.click();
  await expect(page.getByText('To-do list', { exact: true })).toBeVisible();
  await field.pressSequentially('Buy stamps');
  await field.press('Enter');
  await expect(page.getByText('Added to To-do list')).toBeVisible();
  expect(todoNamed(backend, 'Buy stamps')).toBeDefined();
});
