// A tablet turns, or a window changes its size, while something is open.
import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';

const [standing, lying] = [
  { width: 820, height: 1180 },
  { width: 1180, height: 820 },
];
test.use({ viewport: lying, screen: { width: 1920, height: 1200 } });

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last();

test('a photo stays the same one, and a new one is kept, however the tablet is held', async ({
  open,
  backend,
}) => {
  const page = await open('/householdplans');
  const photos = () =>
    backend.store
      .table('photos')
      .all()
      .sort((a, b) => b.createdAt.localeCompare(a.createdAt))
      .map(({ id }) => id);
  const [first, , ...others] = photos();
  await button(page, 'Family photos').click();
  await button(page, 'Next photo').click();
  await expect(page.getByText(/^2 of/)).toBeVisible();
  await page.setViewportSize(standing);
  await expect(button(page, 'Previous photo')).toBeVisible();
  await expect(page.getByText(/^2 of/)).toBeVisible();
  await button(page, 'Options').click();
  await button(page, 'Delete photo').click();
  await expect.poll(photos).toEqual([first, ...others]);
  await button(page, 'Close').click();

  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Family options').click();
  await button(page, 'Add family photo').click();
  await (await chooser).setFiles('backend/seed/pictures/family-snow.webp');
  await expect(page.getByText('Crop photo')).toBeVisible();
  await page.setViewportSize(lying);
  await button(page, 'Save').click();
  await expect.poll(() => photos().length).toBe(others.length + 2);
});

test('a menu follows its button, and a sheet keeps its answers', async ({ open }) => {
  const page = await open('/householdplans');
  await button(page, 'School').click();
  await button(page, 'Folder options').click();
  const menu = button(page, 'Add subfolder');
  const spaceBeside = async () => {
    const { x = 0, width = 0 } = (await menu.boundingBox()) ?? {};
    return (page.viewportSize()?.width ?? 0) - x - width;
  };
  await expect(menu).toBeVisible();
  const before = await spaceBeside();
  await page.setViewportSize(standing);
  await expect.poll(spaceBeside).toBe(before);
  await page.keyboard.press('Escape');

  await button(page, 'Settings').click();
  await page.getByPlaceholder('Add a folder name').fill('Schools');
  await button(page, 'Cancel').click();
  const leave = button(page, 'Yes, leave this form');
  await expect(leave).toBeInViewport();
  await page.setViewportSize(lying);
  await expect(leave).toBeInViewport();
  await expect(button(page, 'Cancel')).toBeInViewport();
  await leave.click();
  await expect(button(page, '+ Add tool')).toBeVisible();
});
