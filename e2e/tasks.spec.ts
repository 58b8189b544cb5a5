import type { Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { expect, test } from './app.ts';

// The demo family lives where its backend runs: both agree on what today is.
test.use({ timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone });

const title = (page: Page) => page.getByPlaceholder('Add a title');
const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last().click();

const tasksNamed = ({ store }: Backend, name: string) =>
  store
    .table('items')
    .all()
    .filter((item) => item.name === name);

test('a to-do gets a day and a person, survives a lost connection and is added once', async ({
  open,
  backend,
}) => {
  const page = await open('/todos/all');
  await press(page, 'Add');
  await press(page, 'Task');
  await expect(page.getByText('Choose your default list to save')).toBeVisible();
  await page.getByRole('button', { name: 'Chores' }).locator('visible=true').click();
  await title(page).fill('Buy stamps');
  await expect(page.getByText('Add a date to enable repeating options')).toBeVisible();
  await expect(page.getByText('Add a person & date to enable notifications')).toBeVisible();

  await press(page, 'Due date');
  await page.getByRole('button', { name: /^May 13,/ }).click();
  await press(page, 'OK');
  await press(page, 'For who');
  await page.getByRole('checkbox', { name: 'Sam' }).click();
  await press(page, 'Done');
  await expect(page.getByText('10 minutes before')).toBeVisible();

  await page.context().setOffline(true);
  await press(page, 'Add');
  await expect(page.getByText('Please check your connection')).toBeVisible();
  await expect(title(page)).toHaveValue('Buy stamps');
  await page.context().setOffline(false);
  await press(page, 'Add');
  await page.getByText('View all to-dos').click();
  await expect(page.getByRole('checkbox', { name: 'Buy stamps' })).toBeVisible();
  expect(tasksNamed(backend, 'Buy stamps')).toMatchObject([
    {
      startDate: '2027-05-13',
      endDate: '2027-05-14',
      minutesBefore: [10],
      assigneeIds: ['person-sam'],
    },
  ]);
});

test('one day of a repeating to-do is deleted, another renamed, and the rest moved', async ({
  open,
  backend,
}) => {
  const { store } = backend;
  const series = () =>
    store
      .table('schedules')
      .all()
      .filter(({ name }) => name.startsWith('Empty the'));
  const list = store.table('lists').get(series()[0]?.listId);
  const folder = store.table('folders').get(list?.folderId);
  const page = await open(`/folder?externalChatId=${folder?.externalChatId}&listId=${list?.id}`);
  const row = (text: string) => page.getByRole('listitem').filter({ hasText: text }).first();

  await row('Empty the dishwasher').getByText('Empty the').click();
  await press(page, 'Delete task');
  await press(page, 'Delete this task only');
  await expect(row('Empty the dishwasher')).toContainText('May 13');

  await row('Empty the dishwasher').getByText('Empty the').click();
  await title(page).fill('Empty it twice');
  await press(page, 'Save');
  await press(page, 'Only this task');
  await expect(row('Empty the dishwasher')).toContainText('May 14');

  await row('Empty the dishwasher').getByText('Empty the').click();
  await press(page, 'Due time');
  await page.getByLabel('Time', { exact: true }).fill('18:00');
  await press(page, 'Save');
  await press(page, 'All tasks');
  await expect(row('Empty the dishwasher')).toContainText('6:00pm');
  await expect(row('Empty it twice')).toContainText('6:00pm');

  await row('Empty it twice').getByText('Empty it').click();
  await title(page).fill('Empty it thrice');
  await press(page, 'Save');
  await expect(row('Empty it thrice')).toContainText('May 13');
  expect(series()).toHaveLength(1);
  expect(series()[0]?.exdates).toHaveLength(2);

  await row('Empty it thrice').getByText('Empty it').click();
  await page.getByRole('checkbox', { name: 'Complete' }).click();
  await expect(page.getByText('Marked complete:')).toBeVisible();
  const status = () => tasksNamed(backend, 'Empty it thrice')[0]?.status;
  await expect.poll(status).toBe('complete');
  await press(page, 'Undo');
  await expect.poll(status).toBe('pending');
});

test('an open to-do tells that somebody else has done it', async ({ open, openAs, backend }) => {
  const [list] = backend.store.table('lists').where('name', 'Chores');
  const folder = backend.store.table('folders').get(list?.folderId);
  const path = `/folder?externalChatId=${folder?.externalChatId}&listId=${list?.id}`;
  const [nora, sam] = [await open(path), await openAs('sam', path)];
  const row = (page: Page, name: string) => page.getByRole('listitem').filter({ hasText: name }).first();
  const complete = sam.getByRole('checkbox', { name: 'Complete' });

  // The folder beneath shows the next to-dos too, until the list is there.
  for (const page of [nora, sam]) await expect(page.getByPlaceholder('Add item...')).toBeVisible();
  await row(sam, 'Replace the hallway bulb').getByText('Replace').click();
  await expect(complete).not.toBeChecked();
  await row(nora, 'Replace the hallway bulb').getByRole('checkbox').click();
  await expect(complete).toBeChecked();
  await sam.goBack();

  // One day of a series may also have been called off.
  await row(sam, 'Empty the dishwasher').getByText('Empty').click();
  await expect(complete).not.toBeChecked();
  await row(nora, 'Empty the dishwasher').getByRole('checkbox').click();
  await expect(complete).toHaveCount(0);
  await expect(sam.getByPlaceholder('Add notes')).toBeVisible();
});
