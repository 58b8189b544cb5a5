import type { Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { expect, test } from './app.ts';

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
  await button(page, 'Add').click();
  await expect.poll(box.sections).toContain('Soups');
  await button(page, 'Delete').click();
  await button(page, 'Yes, delete this category and all associated recipes').click();
  await expect.poll(box.sections).toHaveLength(3);
  const [, second, third] = box.sections();
  await dragCategory(page, 0, 2);
  // Named right after it was dropped, it stays where it is.
  await page.getByLabel('Category name').nth(2).fill('Last');
  await button(page, 'Done').click();
  await expect.poll(box.sections).toEqual([second, third, 'Last']);

  await page.getByText('Beef tacos').click();
  await button(page, 'Add to a shopping list').click();
  await page.getByText('Select all').click();
  await page.getByRole('checkbox', { name: 'salsa' }).click();
  await page.context().setOffline(true);
  await button(page, 'Done').click();
  await expect(page.getByText('Not saved')).toBeVisible();
  await page.context().setOffline(false);
  await button(page, 'Done').dblclick();
  await page.getByText('5 ingredients were successfully added to your').click();
  await expect(page.getByRole('checkbox')).toHaveCount(5);
  expect(toolNamed(backend, 'Shopping list').items()).toHaveLength(5);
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
