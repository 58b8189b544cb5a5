import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last();

test('keys alone tick, choose, add and undo', async ({ open, backend }) => {
  const [list] = backend.store.table('lists').where('name', 'Groceries');
  const folder = backend.store.table('folders').get(list?.folderId);
  const page = await open('/todos/all');
  const today = page.getByRole('radio', { name: 'Today' });
  await today.focus();
  await page.keyboard.press('Space');
  await expect(today).toBeChecked();
  await page.keyboard.press('ArrowRight');
  await expect(page.getByRole('radio', { name: 'Tomorrow' })).toBeChecked();
  await expect(page.getByRole('radio', { name: 'Tomorrow' })).toBeFocused();

  await button(page, 'Settings').press('Enter');
  await expect(page.getByRole('dialog', { name: 'Settings' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Settings')).toBeFocused();

  await page.goto(`${backend.url}/today?date=2027-05-12&view=month`);
  await button(page, 'Dentist, 12:30-1:15pm').press('Enter');
  await expect(page.getByRole('dialog', { name: 'Details' })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Dentist, 12:30-1:15pm')).toBeFocused();

  await page.goto(`${backend.url}/folder?externalChatId=${folder?.externalChatId}&listId=${list?.id}`);
  const bananas = page.getByRole('checkbox', { name: 'Bananas' });
  await bananas.focus();
  await page.keyboard.press('Space');
  await expect(bananas).toBeChecked();

  const field = page.getByPlaceholder('Add item...');
  await field.focus();
  await page.keyboard.type('mil');
  const suggestion = page.getByRole('button', { name: /^Whole Milk/ });
  await expect(suggestion).toBeVisible();
  while (!(await suggestion.evaluate((element) => element === document.activeElement)))
    await page.keyboard.press('Tab');
  await expect(field).toHaveValue('mil');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('checkbox', { name: 'Whole Milk' })).toBeVisible();
  await expect(field).toBeFocused();

  await button(page, 'Bananas').press('Enter');
  await expect(button(page, 'Save')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(button(page, 'Save')).toHaveCount(0);
  await expect(field).toBeVisible();
});

test('Tab stops once at choices and at days, and arrows lead between them', async ({ open, backend }) => {
  const page = await open('/todos/all');
  await button(page, 'Add').click();
  await button(page, 'Event').click();
  await page.getByRole('button', { name: 'Family calendar' }).click();
  await button(page, 'Does not repeat').press('Enter');
  await page.getByRole('radio', { name: 'Does not repeat' }).focus();
  for (const unit of ['Day', 'Week', 'Month']) {
    await page.keyboard.press('ArrowDown');
    await expect(page.getByRole('radio', { name: unit, exact: true })).toBeChecked();
  }
  await page.keyboard.press('Tab');
  await expect(page.getByRole('textbox', { name: 'Repeats every' })).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('radio', { name: 'Monthly on the 12th' })).toBeFocused();
  await page.keyboard.press('Tab');
  await expect(page.getByRole('switch', { name: 'Ends' })).toBeFocused();

  await page.goto(`${backend.url}/today?date=2027-05-12&view=month`);
  await button(page, 'Choose a day').press('Enter');
  // The month behind names its days alike.
  const focused = page.locator(':focus');
  await expect(focused).toHaveAccessibleName('May 12, 2027');
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('ArrowRight');
  await expect(focused).toHaveAccessibleName('May 20, 2027');
  await page.keyboard.press('Enter');
  await page.keyboard.press('Tab');
  await expect(button(page, 'Return to May 12')).toBeFocused();
});
