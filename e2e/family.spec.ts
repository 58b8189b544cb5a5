import type { Locator, Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { expect, test } from './app.ts';

const FOLDERS = '/householdplans';
const PICTURE = 'backend/seed/pictures/family-snow.webp';

const button = (page: Page, name: string): Locator =>
  page.getByRole('button', { name, exact: true }).locator('visible=true');
const title = (page: Page, name: string): Locator =>
  page.getByRole('heading', { name, exact: true }).locator('visible=true');

async function rename(page: Page, name: string): Promise<void> {
  await button(page, 'Family options').click();
  await button(page, 'Edit family name').click();
  await page.getByLabel('Add a family name').last().fill(name);
  await page.keyboard.press('Enter');
}

const photos = ({ store }: Backend) => store.table('photos').all();
const covers = (backend: Backend) => photos(backend).filter(({ cover }) => cover);

/** The width of a PNG stands at the same place in each. */
async function storedWidth({ store, service }: Backend, key: string | null): Promise<number | undefined> {
  const upload = store
    .table('uploads')
    .all()
    .find((file) => file.key === key);
  const file = upload && (await service.files.read(upload.id));
  return file && new DataView(await file.arrayBuffer()).getUint32(16);
}

test('the name of the family stands over every tab until it is taken away', async ({ open, backend }) => {
  const page = await open(FOLDERS);
  const nameOf = () => {
    const { firstName, lastName } = backend.store.table('people').get('person-nora') ?? {};
    return [firstName, lastName];
  };
  const before = nameOf();
  await rename(page, 'The Oaks');
  await expect(title(page, 'The Oaks')).toBeVisible();
  await page.getByRole('button', { name: 'To-do', exact: true }).click();
  await expect(title(page, 'The Oaks')).toBeVisible();
  await page.reload();
  await expect(title(page, 'The Oaks')).toBeVisible();

  await rename(page, '');
  await expect(title(page, 'Add family name')).toBeVisible();
  expect(nameOf()).toEqual(before);
});

test('a photo that somebody adds becomes the cover, one that is given up on leaves nothing', async ({
  open,
  backend,
}) => {
  const page = await open(FOLDERS);
  const [count, uploads] = [photos(backend).length, backend.store.table('uploads').all().length];
  const pick = async () => {
    const chooser = page.waitForEvent('filechooser');
    await button(page, 'Family options').click();
    await button(page, 'Add family photo').click();
    await (await chooser).setFiles(PICTURE);
    await expect(page.getByText('Crop photo')).toBeVisible();
  };
  await pick();
  await button(page, 'Cancel').click();
  await expect(button(page, 'Family options')).toBeVisible();
  expect(backend.store.table('uploads').all()).toHaveLength(uploads);

  await pick();
  await expect(page.locator('img[src^="blob:"], img[src^="data:"]').first()).toBeVisible();
  await button(page, 'Save').click();
  await expect.poll(() => photos(backend).length).toBe(count + 1);
  const [cover, ...others] = covers(backend);
  expect(others).toEqual([]);
  expect(await storedWidth(backend, cover?.key ?? null)).toBe(1000);
  expect(await storedWidth(backend, cover?.mobileKey ?? null)).toBe(1000);
});

test.describe('on a tablet', () => {
  test.use({ viewport: { width: 1180, height: 820 } });

  test('another photo becomes the cover, and a deleted one is gone', async ({ open, backend }) => {
    const page = await open(FOLDERS);
    const count = photos(backend).length;
    const [before] = covers(backend);
    await button(page, 'Family photos').click();
    await expect(page.getByText(`1 of ${count}`)).toBeVisible();
    await page.mouse.move(600, 400);
    await page.mouse.wheel(1180, 0);
    await expect(page.getByText(`2 of ${count}`)).toBeVisible();
    await button(page, 'Options').click();
    await button(page, 'Make primary photo').click();
    await button(page, 'Save').click();
    await expect.poll(() => covers(backend).map(({ id }) => id !== before?.id)).toEqual([true]);

    await button(page, 'Family photos').click();
    await button(page, 'Options').click();
    await button(page, 'Delete photo').click();
    await expect(page.getByText(`1 of ${count - 1}`)).toBeVisible();
    expect(photos(backend)).toHaveLength(count - 1);
  });
});
