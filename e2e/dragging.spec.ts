import { expect, test } from './app.ts';
import { dragRow, rowNames } from './rows.ts';

test('an item dragged into another section stands there for everybody', async ({ open, openAs, backend }) => {
  const folder = backend.store
    .table('folders')
    .all()
    .find(({ name }) => name.includes('Beach'));
  const path = `/folder?externalChatId=${folder?.externalChatId}`;
  const [nora, sam] = [await open(path), await openAs('sam', path)];
  for (const page of [nora, sam]) await page.getByText('Packing list', { exact: true }).click();
  await expect(nora.getByText('Rain jackets')).toBeVisible();

  await dragRow(nora, 'Rain jackets', 'Insurance cards');
  const documents = [
    'Documents',
    'Driving licences',
    'Rain jackets',
    'Insurance cards',
    'House key for Rose',
  ];
  for (const page of [nora, sam])
    await expect.poll(async () => (await rowNames(page)).slice(0, 5)).toEqual(documents);
  await nora.reload();
  await expect.poll(async () => (await rowNames(nora)).slice(0, 5)).toEqual(documents);
});
