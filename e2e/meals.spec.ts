import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last();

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
