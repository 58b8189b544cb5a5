import type { Page } from '@playwright/test';
import { newPerson } from '../backend/people.ts';
import type { Backend } from '../backend/server.ts';
import { expect, holdAnswer, loseAnswer, now, test } from './app.ts';

const FOLDERS = '/householdplans';
const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last();
const foldersNamed = ({ store }: Backend, name: string) =>
  store
    .table('folders')
    .all()
    .filter((folder) => folder.name.endsWith(` ${name}`));

async function startFolder(page: Page, name: string): Promise<void> {
  await button(page, 'Add').click();
  await button(page, 'Folder').dblclick();
  await page.getByText('Empty folder').click();
  await expect(button(page, 'Save')).toBeDisabled();
  await page.getByPlaceholder('Add a folder name').fill(name);
}

test('a new folder gets a checklist that is ready to type into', async ({ open, backend }) => {
  const page = await open(FOLDERS);
  await startFolder(page, 'Trip');
  await button(page, 'Save').dblclick();
  await expect(page.getByRole('heading', { name: 'Trip', exact: true }).last()).toBeVisible();
  const [trip, ...others] = foldersNamed(backend, 'Trip');
  expect(others).toEqual([]);
  expect(trip).toMatchObject({ ownerId: 'person-nora', chatEnabled: true, reminder: null });

  await button(page, '+ Add tool').click();
  await button(page, 'List').dblclick();
  await button(page, 'Checklist').dblclick();
  const input = page.getByPlaceholder('Add item...');
  await expect(input).toBeFocused();
  await page.keyboard.type('Milk');
  await page.keyboard.press('Enter');
  await page.keyboard.type('Eggs');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('checkbox', { name: 'Eggs' })).toBeVisible();
  await expect(input).toBeFocused();
  await button(page, 'Trip').click();
  await expect(page.getByRole('button', { name: 'Untitled, Checklist' })).toHaveCount(1);
  await expect(page.getByText('2 items')).toBeVisible();
});

test('a note whose first answers were lost is there once, and opens with the next press', async ({
  open,
  backend,
}) => {
  const count = backend.store.table('notes').size;
  const page = await open(FOLDERS);
  await button(page, 'School').click();
  await loseAnswer(page, 'CreateNote', 2);
  await button(page, '+ Add tool').click();
  await button(page, 'Note').click();
  await expect(page.getByText('Not added')).toBeVisible();
  await button(page, '+ Add tool').click();
  await button(page, 'Note').click();
  await expect(page.frameLocator('iframe[title="Note"]').locator('.ql-editor')).toBeVisible();
  expect(backend.store.table('notes').size).toBe(count + 1);
});

test('the family joins a folder while it is made, and leaves it later', async ({ open, backend }) => {
  const page = await open(FOLDERS);
  await startFolder(page, 'Trip');
  const family = page.getByRole('button', { name: /^Family/ }).locator('visible=true');
  await family.click();
  await button(page, 'Add Sam').click();
  await button(page, 'Add Rose').click();
  await button(page, 'Remove Rose').click();
  await button(page, 'Done').click();
  await button(page, 'Save').click();
  await expect(page.getByRole('heading', { name: 'Trip', exact: true }).last()).toBeVisible();
  const membersOf = () =>
    backend.store
      .table('memberships')
      .where('folderId', foldersNamed(backend, 'Trip')[0]?.id ?? '')
      .map(({ personId }) => personId)
      .sort();
  expect(membersOf()).toEqual(['person-nora', 'person-sam']);

  await button(page, 'Settings').click();
  await family.click();
  await button(page, 'Remove Sam').click();
  await button(page, 'Remove member from folder').click();
  await expect(button(page, 'Add Sam')).toBeVisible();
  expect(membersOf()).toEqual(['person-nora']);
  await button(page, 'Done').click();
  await button(page, 'Cancel').click();
  await expect(button(page, 'Settings')).toBeVisible();
});

test('whoever has nothing yet adds a first to-do, and the list for it is made', async ({
  openAs,
  backend,
}) => {
  const account = { email: 'pat@example.com', emailConfirmed: true, onboarded: true };
  backend.store.table('people').put(newPerson(now(), { id: 'pat', firstName: 'Pat', ...account }));
  const page = await openAs('pat', FOLDERS);
  await button(page, 'Add').click();
  await button(page, 'Task').dblclick();
  await expect(button(page, '📁 Untitled folder')).toBeVisible();
  await page.getByPlaceholder('Add a title').fill('Buy a list');
  await button(page, 'Add').click();
  await expect(page.getByText('Task was added')).toBeVisible();
  expect(backend.store.table('items').where('name', 'Buy a list')).toHaveLength(1);
  expect(foldersNamed(backend, 'Untitled folder')).toHaveLength(1);
});

test('what is typed for a folder survives a lost connection', async ({ open, backend }) => {
  const page = await open(FOLDERS);
  await startFolder(page, 'Trip');
  await page.context().setOffline(true);
  await button(page, 'Save').click();
  await expect(page.getByText('Error creating folder')).toBeVisible();
  await button(page, 'OK').click();
  await page.context().setOffline(false);
  await button(page, 'Save').click();
  await expect(page.getByRole('heading', { name: 'Trip', exact: true }).last()).toBeVisible();
  expect(foldersNamed(backend, 'Trip')).toHaveLength(1);
});

test('a folder reminds of itself every week until that is switched off', async ({ open, backend }) => {
  const page = await open(FOLDERS);
  const school = () => foldersNamed(backend, 'School')[0];
  await button(page, 'School').click();
  await button(page, 'Settings').click();
  const reminder = page.getByRole('switch', { name: 'Reminder' });
  await reminder.click();
  await page.getByRole('radio', { name: 'Monday' }).click();
  await page.getByLabel('Time').fill('19:30');
  await button(page, 'Save').dblclick();
  await expect(reminder).toBeChecked();
  expect(school()?.reminder?.rrule).toMatch(/T\d\d3000Z\nRRULE:FREQ=WEEKLY;BYDAY=MO$/);

  await reminder.click();
  await page.context().setOffline(true);
  await button(page, 'Save').click();
  await expect(page.getByText('Not saved')).toBeVisible();
  await page.context().setOffline(false);
  await button(page, 'Save').click();
  await expect(reminder).toBeHidden();
  expect(school()?.reminder).toBeNull();
});

test('a list that was chosen first waits for its folder', async ({ open }) => {
  const page = await open(FOLDERS);
  await button(page, 'Add').click();
  await button(page, 'List').click();
  await button(page, 'To-do list').click();
  await button(page, 'Add to new folder').click();
  await page.getByText('Start from a template').click();
  await button(page, 'Add folder Vacation').click();
  await expect(page.getByPlaceholder('Add item...')).toBeFocused();
  await button(page, 'Back').click();
  await expect(page.getByRole('heading', { name: 'Vacation', exact: true }).last()).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, 'Vacation')).toBeVisible();
});

test('a few words make a folder with its tools', async ({ open, backend }) => {
  const page = await open(FOLDERS);
  await button(page, 'Add').click();
  await button(page, 'Folder').click();
  await page.getByLabel('What the folder is for').fill('Plan a birthday party for Maya');
  await page.goBack();
  await expect(page.getByText('Once you leave this form')).toBeVisible();
  await page.getByRole('button', { name: 'Cancel', exact: true }).locator('visible=true').last().click();
  await page.keyboard.press('Enter');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Guest list', { exact: true })).toBeVisible();
  await button(page, 'OK').click();
  await expect(button(page, 'Birthday party for Maya')).toBeVisible();
  expect(foldersNamed(backend, 'Birthday party for Maya')).toHaveLength(1);
});

test('a list that is made late calls nobody back from what they type', async ({ open }) => {
  const page = await open(FOLDERS);
  const { giveAnswer } = await holdAnswer(page, 'CreateList');
  await button(page, 'Add').click();
  await button(page, 'List').click();
  await button(page, 'Checklist').click();
  await page
    .getByRole('button', { name: /School/ })
    .locator('visible=true')
    .click();
  await expect(page.getByRole('progressbar')).toBeVisible();
  await button(page, 'Cancel').click();
  await startFolder(page, 'Trip');
  const answered = page.waitForResponse(
    (answer) => answer.request().postData()?.includes('CreateList') ?? false,
  );
  giveAnswer();
  await answered;
  await page.waitForLoadState('networkidle');
  await expect(page.getByPlaceholder('Add a folder name')).toHaveValue('Trip');
});

test('somebody whom a folder has just begun to remind can be taken out again at once', async ({
  open,
  backend,
}) => {
  const page = await open(FOLDERS);
  const reminded = () => foldersNamed(backend, 'School')[0]?.reminder?.userIds;
  const tapSam = async () => {
    await button(page, 'For who').click();
    await page.getByText('Sam').locator('visible=true').last().click();
    await button(page, 'Done').click();
  };
  await button(page, 'School').click();
  await button(page, 'Settings').click();
  await page.getByRole('switch', { name: 'Reminder' }).click();
  await tapSam();
  const { isHeld, giveAnswer } = await holdAnswer(page, 'EditDiscussion');
  await button(page, 'Save').click();
  await isHeld;
  expect(reminded()).toEqual(['person-nora', 'person-sam']);
  await page.getByPlaceholder('Enter a message').fill('Pack the bags');
  await expect(button(page, 'Save')).toBeDisabled();
  giveAnswer();
  await expect(button(page, 'Save')).toBeEnabled();
  await tapSam();
  await button(page, 'Save').click();
  await expect.poll(reminded).toEqual(['person-nora']);
});
