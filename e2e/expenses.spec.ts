import type { Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { expect, loseAnswer, test } from './app.ts';
import { findBarriers } from './barriers.ts';

type Rows = [name: string, amount: number][];

/** A new sheet in the folder of the home, and what it says in the end. */
async function addSheet(backend: Backend, rows: Rows = [], metadata: object = {}) {
  const { store } = backend;
  const { access_token: token } = signIn(backend, 'person-nora');
  const folder = store
    .table('folders')
    .all()
    .find(({ name }) => name.includes('Home'));
  const made = await ask<{ createList: { list: { id: string } } }>(
    backend,
    token,
    'mutation ($input: CreateListInput!) { createList(input: $input) { list { ... on ExpenseList { id } } } }',
    {
      input: {
        discussionId: folder?.id,
        input: { type: 'ExpenseList', name: 'Costs', metadata: JSON.stringify(metadata) },
      },
    },
  );
  const { id: listId } = made.data.createList.list;
  for (const [sortOrder, [name, amount]] of rows.entries())
    await ask(
      backend,
      token,
      'mutation ($input: UpsertListItemInput!) { upsertListItem(input: $input) { unionListItem { __typename } } }',
      { input: { listId, input: { name, amount, sortOrder } } },
    );
  const stored = () =>
    store
      .table('items')
      .where('listId', listId)
      .sort((one, other) => one.sortOrder - other.sortOrder)
      .map(({ name, amount }) => [name, amount]);
  return { path: `/folder?externalChatId=${folder?.externalChatId}&listId=${listId}`, stored };
}

const descriptions = (page: Page) => page.getByRole('textbox', { name: 'Description' });
const amounts = (page: Page) => page.getByRole('textbox', { name: 'Amount' });
const total = (page: Page) => page.getByText('Total Expense').locator('..').locator('..');

async function addRow(page: Page, name: string, amount: string): Promise<void> {
  await descriptions(page).last().fill(name);
  await amounts(page).last().fill(amount);
  await amounts(page).last().blur();
  await expect(descriptions(page).last()).toHaveValue('');
}

test('a sheet adds up while rows are typed, changed, moved and deleted, and tells what is left of the budget', async ({
  open,
  backend,
}) => {
  const { path, stored } = await addSheet(backend);
  const page = await open(path);
  await addRow(page, 'Milk', '3.5');
  await addRow(page, 'Bread', '2');
  await expect(total(page)).toContainText('5.50');
  await amounts(page).first().fill('4');
  await descriptions(page).first().click();
  await expect(total(page)).toContainText('6.00');
  await expect(amounts(page).first()).toHaveValue('4.00');
  expect(await findBarriers(page)).toEqual([]);

  const bread = await page.getByRole('button', { name: 'Options of Bread' }).boundingBox();
  if (!bread) throw new Error('The bread is missing');
  await page.mouse.move(bread.x + 10, bread.y + 25);
  await page.mouse.down();
  // Lifted, it is drawn twice: in the hand and, faintly, where it would land.
  await expect(page.getByLabel('Options of Bread').locator('visible=true')).toHaveCount(2);
  await page.mouse.move(bread.x + 10, bread.y - 30, { steps: 5 });
  await page.mouse.up();
  await expect.poll(stored).toEqual([
    ['Bread', 2],
    ['Milk', 4],
  ]);
  // The dropped row is the active one: a tap beside it lets go.
  await page.getByText('Description', { exact: true }).click();
  await page.getByRole('button', { name: 'Options of Milk' }).click();
  await page.getByRole('button', { name: 'Delete this row' }).click();
  await page.getByText('Yes, delete this row').click();
  await expect(total(page)).toContainText('2.00');

  await page.getByRole('button', { name: 'Options', exact: true }).click();
  await page.getByText('Show a budget and balance').click();
  await page.getByRole('button', { name: 'ADD' }).click();
  const budget = page.getByRole('textbox', { name: 'Income / Budget' });
  await budget.press('Escape');
  await expect(budget).toHaveCount(0);
  await page.getByRole('button', { name: 'ADD' }).click();
  await budget.fill('100');
  await page.getByRole('button', { name: 'Done' }).last().click();
  await addRow(page, 'Cake', '118.10');
  await page.reload();
  await expect(page.getByText('20.10', { exact: true })).toHaveCSS('color', 'rgb(240, 58, 23)');
  await page.getByRole('button', { name: 'Home' }).click();
  await expect(page.getByRole('button', { name: 'Costs, Expenses' })).toContainText('Balance: $-20.10');
});

test('keys alone lead from one expense to the next, and on a desktop the first one can be deleted', async ({
  open,
  backend,
}) => {
  const { path, stored } = await addSheet(backend, [['Tent', 10]]);
  const page = await open(path);
  await page.setViewportSize({ width: 1180, height: 820 });
  await descriptions(page).last().click();
  for (const words of ['Stove', '20', 'Ice', '5']) {
    await page.keyboard.type(words);
    await page.keyboard.press('Enter');
  }
  await expect(total(page)).toContainText('35.00');
  const deletion = page.getByRole('button', { name: 'Delete this row' });
  await page.getByRole('button', { name: 'Options of Tent' }).click();
  await deletion.click();
  await page.getByText('Yes, delete this row').click();
  // The next one is chosen before the answer is there.
  await page.getByText('Description', { exact: true }).click();
  await page.getByRole('button', { name: 'Options of Ice' }).click();
  await expect(page.getByRole('button', { name: 'Options of Tent' })).toHaveCount(0);
  await expect(deletion).toBeVisible();
  await page.getByText('Description', { exact: true }).click();
  // Typed the moment its field is entered, an amount takes the place of the former one.
  await amounts(page)
    .first()
    .evaluate((field) => {
      field.focus();
      document.execCommand('insertText', false, '4');
    });
  await page.getByText('Description', { exact: true }).click();
  await expect.poll(stored).toEqual([
    ['Stove', 4],
    ['Ice', 5],
  ]);
});

test('two people type into one sheet, and no amount changes by itself', async ({ open, openAs, backend }) => {
  const rows: Rows = [
    ['Cottage', 1234.5],
    ['Train', 12.05],
  ];
  const { path, stored } = await addSheet(backend, rows, { currency: 'EUR' });
  const page = await open(path);
  const sams = await openAs('sam', path);
  await expect(amounts(page).first()).toHaveValue('1.234,50');
  for (const field of [...(await amounts(page).all()), ...(await descriptions(page).all())])
    await field.click();
  await page.getByText('Total Expense').click();
  await expect(total(page)).toContainText('1.246,55');
  expect(stored()).toEqual(rows);

  await descriptions(page).last().pressSequentially('Ice ');
  await addRow(sams, 'Boat', '20,5');
  await expect(amounts(page)).toHaveCount(4);
  await descriptions(page).last().pressSequentially('cream');
  await page.keyboard.press('Tab');
  await page.keyboard.type('3');
  await page.getByText('Total Expense').click();
  await expect.poll(stored).toEqual([...rows, ['Boat', 20.5], ['Ice cream', 3]]);
  for (const one of [page, sams]) await expect(total(one)).toContainText('1.270,05');
});

test('what is typed is stored once, whatever happens to the line and the page', async ({ open, backend }) => {
  const { path, stored } = await addSheet(backend, [['Tent', 10]]);
  const page = await open(path);
  await loseAnswer(page, 'UpsertListItem');
  await descriptions(page).last().fill('Stove');
  await descriptions(page).last().press('Enter');
  await page.keyboard.type('20');
  await page.getByRole('button', { name: 'Home' }).click();
  await page.getByRole('button', { name: 'Costs, Expenses' }).click();
  await expect(total(page)).toContainText('30.00');
  await expect(descriptions(page)).toHaveCount(3);

  await page.context().setOffline(true);
  await descriptions(page).last().fill('Petrol');
  await descriptions(page).last().blur();
  // The next one can be typed at once, and the one on its way corrected.
  await expect(descriptions(page).last()).toHaveValue('');
  await descriptions(page).last().fill('Ice');
  await amounts(page).nth(2).fill('5');
  await page.context().setOffline(false);
  await amounts(page).nth(2).blur();
  await expect.poll(stored).toEqual([
    ['Tent', 10],
    ['Stove', 20],
    ['Petrol', 5],
    ['Ice', 0],
  ]);

  await amounts(page).last().fill('3');
  await page.reload();
  await expect(amounts(page).last()).toHaveValue('3.00');
  await page.getByRole('button', { name: 'Options of Tent' }).click();
  const plus = page.getByRole('button', { name: 'Add a row below' });
  await plus.dblclick();
  await expect.poll(() => stored().length).toBe(6);
  await page.getByRole('button', { name: 'Home' }).click();
  await expect.poll(() => stored().at(-1)).toEqual(['', 3]);
});

test('a row added to a long sheet is the last one', async ({ open, backend }) => {
  const rows = Array.from({ length: 130 }, (_, index): Rows[number] => [`Row ${index}`, 1]);
  const { path, stored } = await addSheet(backend, rows);
  const page = await open(path);
  await expect(total(page)).toContainText('130.00');
  await descriptions(page).first().hover();
  await expect(async () => {
    await page.mouse.wheel(0, 10_000);
    await expect(descriptions(page).last()).toHaveValue('', { timeout: 300 });
    await expect(descriptions(page).nth(-2)).toHaveValue('Row 129', { timeout: 300 });
  }).toPass();
  await addRow(page, 'New', '1');
  await expect(descriptions(page).nth(-2)).toHaveValue('New');
  await expect(total(page)).toContainText('131.00');
  expect(stored().at(-1)).toEqual(['New', 1]);
});

test('the row for the next expense stays in sight above the total', async ({ open, backend }) => {
  const rows = Array.from({ length: 16 }, (_, index): Rows[number] => [`Row ${index}`, 1]);
  const { path } = await addSheet(backend, rows);
  const page = await open(path);
  const entry = descriptions(page).last();
  await expect(total(page)).toContainText('16.00');
  await descriptions(page).first().hover();
  await page.mouse.wheel(0, 10_000);
  await expect(entry).toHaveValue('');
  const isInSight = () =>
    entry.evaluate((field) => {
      const { x, y, height } = field.getBoundingClientRect();
      return document.elementFromPoint(x + 5, y + height / 2) === field;
    });
  await expect.poll(isInSight).toBe(true);
  await entry.click();
  for (const words of ['Milk', '3', 'Bread', '2', 'Eggs', '4']) {
    await page.keyboard.type(words);
    await page.keyboard.press('Enter');
  }
  await expect(total(page)).toContainText('25.00');
  await expect.poll(isInSight).toBe(true);
  for (const name of ['Tea', 'Jam']) {
    await entry.fill(name);
    await page.getByRole('button', { name: 'Done' }).click();
    await expect(entry).toHaveValue('');
    await expect.poll(isInSight).toBe(true);
  }
});
