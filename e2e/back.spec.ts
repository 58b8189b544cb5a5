// The browser's own button, which is the swipe back on a phone.
import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';

const FOLDERS = '/householdplans';
const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last();

test('going back leads through the screens, asks a changed form, and closes a sheet first', async ({
  open,
}) => {
  const page = await open(FOLDERS);
  await button(page, 'School').click();
  await button(page, 'Settings').click();
  const name = page.getByPlaceholder('Add a folder name');
  await name.fill('Schools');
  await page.goBack();
  await expect(page.getByText('Once you leave this form')).toBeVisible();
  await expect(name).toHaveValue('Schools');
  await page.goBack();
  await expect(page.getByText('Once you leave this form')).toBeHidden();
  await expect(name).toHaveValue('Schools');
  await page.goBack();
  await button(page, 'Yes, leave this form').click();
  await expect(name).toBeHidden();
  await expect(button(page, '+ Add tool')).toBeVisible();

  await page.goBack();
  await expect(button(page, 'School options')).toBeVisible();
  await button(page, 'School options').click();
  await page.goBack();
  await expect(button(page, 'Archive folder')).toBeHidden();
  await expect(button(page, 'School options')).toBeVisible();
  await page.goForward();
  await expect(button(page, '+ Add tool')).toBeVisible();
});

test('what was finished is no step back', async ({ open }) => {
  const page = await open(FOLDERS);
  await button(page, 'Add').click();
  await button(page, 'Folder').click();
  await page.getByText('Empty folder').click();
  await page.getByPlaceholder('Add a folder name').fill('Trip');
  await button(page, 'Save').click();
  await expect(page.getByRole('heading', { name: 'Trip', exact: true }).last()).toBeVisible();
  await page.goBack();
  await expect(button(page, 'Trip options')).toBeVisible();

  await button(page, 'Add folder Vacation').click();
  await expect(page.getByRole('heading', { name: 'Vacation', exact: true }).last()).toBeVisible();
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Vacation', exact: true }).last()).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('navigation').locator('[aria-current]')).toHaveAccessibleName('Folders');
});

test('a screen that cannot load without a connection has a way back', async ({ open, page }) => {
  await page.route('**/CompareView*', (route) => route.abort());
  await open();
  await button(page, 'Settings').click();
  await button(page, 'Compare').click();
  await button(page, 'Back').click();
  await expect(button(page, 'Choose a day')).toBeVisible();
});
