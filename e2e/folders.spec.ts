import type { Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { expect, holdAnswer, loseAnswer, test } from './app.ts';

const FOLDERS = '/householdplans';
const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true');

async function showView(page: Page, name: string): Promise<void> {
  await button(page, 'Settings').click();
  await page.getByText(name, { exact: true }).locator('visible=true').last().click();
}

function folderNames({ store }: Backend, archived: boolean): string[] {
  const folders = store.table('folders').all();
  return folders.filter(({ archivedAt }) => Boolean(archivedAt) === archived).map(({ name }) => name);
}

test('a bookmarked note keeps the place that it was given', async ({ open }) => {
  const page = await open(FOLDERS);
  await showView(page, 'Tools');
  await button(page, 'Bookmark For the babysitter').click();
  await button(page, 'Bookmarked tools').click();
  const bookmarks = ['Family calendar, Event list', 'Groceries, Shopping list', 'For the babysitter, Note'];
  for (const name of bookmarks) await expect(button(page, name)).toBeVisible();

  await button(page, 'Options').click();
  await page.getByText('Edit custom sort').click();
  const note = page.getByRole('slider', { name: 'For the babysitter' });
  await expect(note).toHaveAttribute('aria-valuetext', /of 3/);
  await note.press('ArrowLeft');
  await note.press('ArrowLeft');
  await note.press('Enter');
  await expect(note).toHaveAttribute('aria-valuetext', '1 of 3');
  await button(page, 'Done').click();

  await page.reload();
  await button(page, 'Bookmarked tools').click();
  const first = page
    .getByRole('button', { name: /, (Note|Event list|Shopping list)$/ })
    .locator('visible=true');
  await expect(first.first()).toHaveAccessibleName('For the babysitter, Note');
  await button(page, 'Options').click();
  await expect(page.getByRole('radio', { name: 'Custom' })).toBeChecked();
});

test('a folder goes to the archive and comes back', async ({ open, backend }) => {
  const page = await open(FOLDERS);
  await button(page, 'School options').click();
  await button(page, 'Archive folder').click();
  await expect(button(page, 'School')).toHaveCount(0);
  expect(folderNames(backend, true)).toContain('🎒 School');

  await showView(page, 'Archived folders');
  const archived = page.getByText('School', { exact: true });
  await expect(archived).toBeVisible();
  await button(page, 'Manage').first().click();
  await expect(page.getByText('Manage "School"')).toBeVisible();
  await button(page, 'Unarchive folder').click();
  await expect(archived).toHaveCount(0);
  await showView(page, 'Folders');
  await expect(button(page, 'School')).toBeVisible();
});

test('whoever has gone on while a folder goes to the archive is not called back', async ({ open }) => {
  const page = await open(FOLDERS);
  await button(page, 'School').click();
  const { giveAnswer } = await holdAnswer(page, 'EditDiscussion');
  await button(page, 'Folder options').click();
  const archived = page.waitForResponse(
    (answer) => answer.request().postData()?.includes('EditDiscussion') ?? false,
  );
  await page.getByText('Archive folder').click();
  await expect(page.getByText('Archive folder')).toBeHidden();
  await button(page, 'Back').click();
  await button(page, 'Beach week').click();
  await expect(button(page, '+ Add tool')).toBeVisible();
  giveAnswer();
  await (await archived).finished();
  await button(page, 'Packing list, Checklist').click();
  await expect(page.getByRole('checkbox', { name: 'Sunscreen' })).toBeVisible();
});

test('a template becomes one folder, also when the first answers are lost', async ({ open, backend }) => {
  const page = await open(FOLDERS);
  const before = folderNames(backend, false).length;
  await loseAnswer(page, 'InstallPlan', 2);
  await button(page, 'Add folder Vacation').click();
  await button(page, 'OK').click();
  await button(page, 'Add folder Vacation').click();
  await expect(page.getByRole('heading', { name: 'Vacation', exact: true })).toBeVisible();
  expect(folderNames(backend, false)).toHaveLength(before + 1);
  await button(page, 'Back').click();
  await expect(button(page, 'Vacation')).toBeVisible();
});

test('only the owner of a folder can delete it, and then it is gone for everybody', async ({
  open,
  openAs,
  backend,
}) => {
  const school = backend.store
    .table('folders')
    .all()
    .find(({ name }) => name.includes('School'));
  const mayas = await openAs('maya', `/folder?externalChatId=${school?.externalChatId}`);
  await expect(button(mayas, '+ Add tool')).toBeVisible();
  const sams = await openAs('sam', FOLDERS);
  await button(sams, 'School options').click();
  await expect(button(sams, 'Archive folder')).toBeVisible();
  await expect(button(sams, 'Delete folder')).toHaveCount(0);
  await button(sams, 'Cancel').click();

  const page = await open(FOLDERS);
  await button(page, 'School options').click();
  await button(page, 'Delete folder').click();
  await expect(page.getByText('Deleting this folder can’t be undone.')).toBeVisible();
  await button(page, 'Delete folder').click();
  await expect(button(page, 'School')).toHaveCount(0);
  await expect(button(sams, 'School')).toHaveCount(0);
  await expect(button(sams, 'Home')).toBeVisible();
  await expect(mayas.getByRole('navigation')).toBeVisible();
});

test('whoever leaves a folder on a bad line has left it, and hears nothing else', async ({
  openAs,
  backend,
}) => {
  const school = backend.store
    .table('folders')
    .all()
    .find(({ name }) => name.includes('School'));
  const page = await openAs('sam', `/folder?externalChatId=${school?.externalChatId}`);
  await button(page, 'Settings').click();
  await loseAnswer(page, 'DestroyUserDiscussion');
  const left = page.waitForResponse((answer) =>
    /DestroyUserDiscussion/.test(answer.request().postData() ?? ''),
  );
  await button(page, 'Leave folder').click();
  await page.getByRole('dialog').getByRole('button', { name: 'Leave folder' }).click();
  await left;
  await expect(button(page, 'Home')).toBeVisible();
  await expect(button(page, 'School')).toHaveCount(0);
  await expect(page.getByText(/left the folder|No longer here|Warning|reached/)).toHaveCount(0);
});

test('many folders stay where they were scrolled to', async ({ open, backend }) => {
  const { access_token } = signIn(backend, 'person-nora');
  for (let index = 0; index < 40; index++)
    await ask(
      backend,
      access_token,
      'mutation ($input: CreateDiscussionInput!) { createDiscussion(input: $input) { __typename } }',
      { input: { name: `📦 Box ${index}`, userIds: ['person-nora'], idempotencyKey: `${index}` } },
    );
  const page = await open(FOLDERS);
  await button(page, 'Box 39').hover();
  const home = page.getByRole('button', { name: /^Home(, unread)?$/ });
  await expect(async () => {
    await page.mouse.wheel(0, 600);
    await expect(home).toBeInViewport({ timeout: 200 });
  }).toPass({ intervals: [50] });
  await home.click();
  await button(page, '+ Add tool').waitFor();
  const readAnew = page.waitForResponse(
    (answer) => answer.request().postData()?.includes('DiscussionList') ?? false,
  );
  await button(page, 'Back').click();
  await (await readAnew).finished();
  await expect(home).toBeInViewport();
  await button(page, 'Home options').click();
  await button(page, 'Archive folder').click();
  await expect(home).toHaveCount(0);
  await expect(button(page, 'Leo turns six')).toBeInViewport();
});
