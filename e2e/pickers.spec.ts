import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true');

async function addEmptyFolder(page: Page): Promise<void> {
  await button(page, 'Add').click();
  await button(page, 'Folder').click();
  await button(page, /^Empty folder/).click();
}

test('a folder gets an emoji and a colour of its own, and both are offered again', async ({
  open,
  backend,
}) => {
  const page = await open('/householdplans');
  await addEmptyFolder(page);
  await page.getByPlaceholder('Add a folder name').fill('Dinner');

  await button(page, 'Emoji').click();
  await page.getByLabel('Search emoji').fill('taco');
  await button(page, 'taco').click();
  await expect(button(page, 'Emoji')).toContainText('🌮');

  await page.getByRole('radio', { name: 'pastel pink' }).click();
  await button(page, 'Edit custom color').click();
  const panel = page.getByLabel(/brightness|saturation/i).first();
  await panel.click({ position: { x: 200, y: 60 } });
  // "Save" lies in the same place on the form beneath.
  await button(page, 'Done').dblclick();
  await expect(page.getByRole('radio', { name: 'Custom color' })).toBeChecked();
  await button(page, 'Save').click();

  const folder = () =>
    backend.store
      .table('folders')
      .all()
      .find(({ name }) => name === '🌮 Dinner');
  await expect.poll(() => folder()?.background).toMatch(/^#[\dA-F]{6}$/);
  await expect(page.getByPlaceholder('Add a folder name')).toHaveCount(0);

  await page.goto(`${backend.url}/householdplans`);
  await addEmptyFolder(page);
  await button(page, 'Emoji').click();
  await page.getByRole('tab', { name: 'Recently used' }).click();
  await expect(button(page, 'taco')).toBeVisible();
  await button(page, 'Back').click();
  await button(page, 'Edit custom color').click();
  await page.getByRole('radio', { name: folder()?.background ?? '' }).click();
  await expect(page.getByRole('radio', { name: 'Custom color' })).toBeChecked();
});
