import type { Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { expect, loseAnswer, test } from './app.ts';

function homeOf({ store }: Backend) {
  const folders = store.table('folders').all();
  const home = folders.find(({ name }) => name.includes('Home'));
  if (!home) throw new Error('The demo family has no home');
  return home;
}
const pathOf = (backend: Backend) => `/folder?externalChatId=${homeOf(backend).externalChatId}`;

/** The names of the tools behind each tile of the folder. */
function tilesOf(backend: Backend): (string | null)[][] {
  const { store } = backend;
  const byPlace = (one: { sortOrder: number }, other: { sortOrder: number }) =>
    one.sortOrder - other.sortOrder;
  const tools = [...store.table('lists').all(), ...store.table('notes').all()].sort(byPlace);
  const stacks = store.table('stacks').where('folderId', homeOf(backend).id).sort(byPlace);
  return stacks.map(({ id }) => tools.filter(({ stackId }) => stackId === id).map(({ name }) => name));
}

async function rearrange(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'Folder options' }).click();
  await page.getByText('Add subfolder').click();
  await expect(page.getByText('Drag a tool onto another tool to create a subfolder')).toBeVisible();
}

test('tools dropped together make a subfolder and leave it again, for everybody in the folder', async ({
  open,
  openAs,
  backend,
}) => {
  const subfolder = ['For the babysitter', 'Before we leave the house', 'Every week'];
  expect(tilesOf(backend)).toEqual([['Family calendar'], ['Groceries'], ['Chores'], subfolder]);
  const sams = await openAs('sam', pathOf(backend));
  const page = await open(pathOf(backend));
  await rearrange(page);

  const middleOf = async (name: string) => {
    const box = await page.getByRole('listitem').filter({ hasText: name }).last().boundingBox();
    if (!box) throw new Error(`${name} isn't on screen`);
    return [box.x + box.width / 2, box.y + box.height / 2] as const;
  };
  const target = await middleOf('Groceries');
  await page.mouse.move(...(await middleOf('Chores')));
  await page.mouse.down();
  // Lifted, it is there twice: in the hand and, pale, at its place.
  await expect(page.getByText('Chores', { exact: true }).locator('visible=true')).toHaveCount(2);
  await page.mouse.move(...target, { steps: 5 });
  await page.mouse.up();
  await expect
    .poll(() => tilesOf(backend))
    .toEqual([['Family calendar'], ['Chores', 'Groceries'], subfolder]);

  await page.getByRole('slider', { name: 'Family calendar' }).press('Shift+ArrowRight');
  const all = ['Family calendar', 'Chores', 'Groceries'];
  await expect.poll(() => tilesOf(backend)).toEqual([all, subfolder]);
  await page.getByRole('button', { name: 'Done' }).click();

  await sams.getByRole('button', { name: 'Untitled, Subfolder' }).click();
  await sams.getByRole('button', { name: 'Add title' }).click();
  await sams.getByRole('textbox').fill('Every day');
  await sams.getByRole('button', { name: 'Save' }).click();

  await page.getByRole('button', { name: 'Every day, Subfolder' }).click();
  await page.getByRole('button', { name: 'Options' }).last().click();
  await page.getByText('Remove tools from subfolder').click();
  await page.getByRole('button', { name: 'Select all' }).click();
  await page.getByRole('checkbox', { name: 'Chores' }).click();
  await expect(page.getByText('2 Items Selected')).toBeVisible();
  await page.getByRole('button', { name: 'Move to main folder' }).click();
  await expect
    .poll(() => tilesOf(backend))
    .toEqual([['Chores'], subfolder, ['Family calendar'], ['Groceries']]);
  await expect(sams.getByText('Groceries', { exact: true }).locator('visible=true')).toHaveCount(0);
  await expect(sams.getByText('Chores', { exact: true }).locator('visible=true')).toHaveCount(1);

  await page.getByRole('button', { name: 'Options' }).last().click();
  await page.getByText("Delete this subfolder and it's contents").click();
  await page.getByText('Yes, delete this subfolder').click();
  await expect(sams.getByRole('button', { name: 'Good to know, Subfolder' })).toBeVisible();
  await expect(sams.getByText('Warning')).toHaveCount(0);
});

test('a tool that somebody adds appears in the open folder', async ({ open, backend }) => {
  const page = await open(pathOf(backend));
  await expect(page.getByRole('button', { name: 'Groceries, Shopping list' })).toBeVisible();
  const { access_token } = signIn(backend, 'person-sam');
  const input = { discussionId: homeOf(backend).id, input: { type: 'CheckList', name: 'Packing' } };
  await ask(
    backend,
    access_token,
    'mutation ($input: CreateListInput!) { createList(input: $input) { list { __typename } } }',
    { input },
  );
  await expect(page.getByRole('button', { name: 'Packing, Checklist' })).toBeAttached();
});

test('a link to a list opens it above its folder, and the folder above the tabs', async ({
  open,
  backend,
}) => {
  const chores = backend.store
    .table('lists')
    .all()
    .find(({ name }) => name === 'Chores');
  const page = await open(`${pathOf(backend)}&listId=${chores?.id}`);
  await expect(page.getByRole('button', { name: 'Replace the hallway bulb' })).toBeVisible();
  await page.getByRole('button', { name: 'Home' }).click();
  await expect(page.getByRole('heading', { name: 'Home' }).last()).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page.getByRole('navigation')).toBeVisible();
});

test('a list moves to another folder', async ({ open, backend }) => {
  const listNamed = () =>
    backend.store
      .table('lists')
      .all()
      .find(({ name }) => name === 'Chores');
  const page = await open(`${pathOf(backend)}&listId=${listNamed()?.id}`);
  await page.getByRole('button', { name: 'Options', exact: true }).last().click();
  await loseAnswer(page, 'EditList');
  await page.getByText('Move to another folder').click();
  await expect(page.getByText('Select a folder you would like to move this To-do list to.')).toBeVisible();
  await page.getByRole('button', { name: 'School' }).last().click();
  await page.getByText('Yes, move this to-do list').click();
  await page.getByRole('button', { name: 'Your to-do list has been moved to your School folder.' }).click();
  await expect(page.getByRole('heading', { name: 'School' }).last()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Chores, To-do list' })).toBeVisible();
  const folder = backend.store.table('folders').get(listNamed()?.folderId);
  expect(folder?.name).toContain('School');
});
