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

test('a section that is dropped among the items of another leaves them there', async ({ open, backend }) => {
  const [list] = backend.store.table('lists').where('name', 'Packing list');
  const folder = backend.store.table('folders').get(list?.folderId);
  const page = await open(`/folder?externalChatId=${folder?.externalChatId}&listId=${list?.id}`);
  await expect(page.getByRole('checkbox', { name: 'Sunscreen' })).toBeVisible();
  const before = await rowNames(page);
  const bathroom = page.getByRole('slider', { name: 'Bathroom' });
  await bathroom.press('ArrowUp');
  await bathroom.press('ArrowUp');
  await expect.poll(() => rowNames(page)).not.toEqual(before);
  await bathroom.press('Enter');
  await expect.poll(() => rowNames(page)).toEqual(before);
});

test('an item lands where it is dropped, also among others that were ticked a moment ago', async ({
  open,
  backend,
}) => {
  const list = backend.store
    .table('lists')
    .all()
    .find(({ name }) => name === 'Guest list');
  const folder = backend.store.table('folders').get(list?.folderId);
  const page = await open(`/folder?externalChatId=${folder?.externalChatId}&listId=${list?.id}`);
  await page.getByRole('button', { name: 'Options', exact: true }).click();
  await page.getByText('Hide checked items').click();
  await expect(page.getByText('Hide checked items')).toBeHidden();
  for (const name of ['Ava', 'Noah', 'Mia']) await page.getByRole('checkbox', { name }).click();
  const pending = () =>
    backend.store
      .table('items')
      .where('listId', list?.id ?? '')
      .filter(({ status }) => status === 'pending')
      .sort((one, other) => one.sortOrder - other.sortOrder)
      .map(({ name }) => name);
  await expect.poll(pending).toEqual(['Theo', 'Lily', 'Omar', 'Cousin Ben']);
  await dragRow(page, 'Cousin Ben', 'Lily');
  await expect.poll(pending).toEqual(['Theo', 'Cousin Ben', 'Lily', 'Omar']);
});

test('a tile lands where the hand has come to rest', async ({ open, backend }) => {
  const [folder] = backend.store.table('folders').where('name', '🎒 School');
  const names = () =>
    [...backend.store.table('stacks').where('folderId', folder?.id ?? '')]
      .sort((one, other) => one.sortOrder - other.sortOrder)
      .map(({ id }) => backend.store.table('lists').where('stackId', id)[0]?.name);
  const [first, second, third] = names();
  const page = await open(`/folder?externalChatId=${folder?.externalChatId}`);
  await page.getByRole('button', { name: 'Folder options' }).click();
  await page.getByText('Add subfolder').click();
  await expect(page.getByText('Drag a tool onto another tool to create a subfolder')).toBeVisible();
  const boxOf = async (name = '') => {
    const box = await page.getByRole('listitem').filter({ hasText: name }).last().boundingBox();
    if (!box) throw new Error(`${name} isn't on screen`);
    return box;
  };
  const [from, to] = [await boxOf(third ?? ''), await boxOf(first ?? '')];
  await page.mouse.move(from.x + from.width / 2, from.y + from.height / 2);
  await page.mouse.down();
  await expect(page.getByText(third ?? '', { exact: true }).locator('visible=true')).toHaveCount(2);
  await page.mouse.move(to.x + 8, to.y + to.height / 2, { steps: 8 });
  // The others make room.
  await expect.poll(async () => (await boxOf(first ?? '')).x).toBeGreaterThan(to.x);
  await page.mouse.up();
  await expect.poll(names).toEqual([third, first, second]);
});
