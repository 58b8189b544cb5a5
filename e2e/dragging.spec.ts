import type { Page } from '@playwright/test';
import { expect, test } from './app.ts';

/** What the list on screen shows, from top to bottom. */
const entriesOf = (page: Page) =>
  page.getByRole('list').evaluate((list) =>
    [...list.children]
      .map((entry) => ({ top: entry.getBoundingClientRect().top, text: entry.textContent }))
      .sort((one, other) => one.top - other.top)
      .map(({ text }) => text?.trim()),
  );

async function centreOf(page: Page, text: string) {
  const box = await page.getByRole('listitem').filter({ hasText: text }).boundingBox();
  if (!box) throw new Error(`"${text}" isn't on the screen`);
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

test('an item dragged into another section stands there for everybody', async ({ open, openAs, backend }) => {
  const folder = backend.store
    .table('folders')
    .all()
    .find(({ name }) => name.includes('Beach'));
  const path = `/folder?externalChatId=${folder?.externalChatId}`;
  const [nora, sam] = [await open(path), await openAs('sam', path)];
  for (const page of [nora, sam]) await page.getByText('Packing list', { exact: true }).click();
  await expect(nora.getByText('Rain jackets')).toBeVisible();

  const [from, to] = [await centreOf(nora, 'Rain jackets'), await centreOf(nora, 'Insurance cards')];
  await nora.mouse.move(from.x, from.y);
  await nora.mouse.down();
  // Lifted, it is drawn twice: in the hand and, faintly, where it would land.
  await expect(nora.getByText('Rain jackets')).toHaveCount(2);
  await nora.mouse.move(to.x, to.y, { steps: 8 });
  await nora.mouse.up();

  const documents = [
    'Documents',
    'Driving licences',
    'Rain jackets',
    'Insurance cards',
    'House key for Rose',
  ];
  for (const page of [nora, sam])
    await expect.poll(async () => (await entriesOf(page)).slice(0, 5)).toEqual(documents);
  await nora.reload();
  await expect.poll(async () => (await entriesOf(nora)).slice(0, 5)).toEqual(documents);
});
