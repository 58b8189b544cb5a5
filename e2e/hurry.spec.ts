// Somebody in a hurry, on a good line: taps where things just were, and types without waiting.
import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';

// The demo family lives where its backend runs: both agree on what today is.
test.use({ timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone });

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();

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
