import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true');

test('films show people around a folder until somebody puts them away for all', async ({
  openAs,
  backend,
}) => {
  const page = await openAs('sam', '/householdplans');
  await button(page, 'Health').click();
  await button(page, 'Get Started').click();
  const film = page.locator('video').locator('visible=true').first();
  await expect.poll(() => film.evaluate((video: HTMLVideoElement) => video.currentTime)).toBeGreaterThan(0);
  const next = page.getByRole('button', { name: 'Next video' });
  await next.first().click();
  await page.setViewportSize({ width: 844, height: 390 });
  await expect(page.locator('video').locator('visible=true').nth(1)).toBeInViewport({ ratio: 0.9 });
  for (const index of [1, 2]) await next.nth(index).click();
  await button(page, 'Remove this video').click();
  await button(page, 'Delete').click();
  await expect(button(page, 'Settings')).toBeVisible();
  await expect(button(page, 'Get Started')).toBeHidden();
  await page.reload();
  await expect(page.getByText('Appointments', { exact: true })).toBeVisible();
  await expect(button(page, 'Get Started')).toBeHidden();

  const [folder] = backend.store
    .table('folders')
    .where('ownerId', 'person-sam')
    .filter(({ name }) => name.includes('Health'));
  expect(folder?.educationVideos).toEqual([]);
});
