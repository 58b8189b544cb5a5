// Two people change the same things: what both have done stays, also when answers are lost or one was out of reach.
import type { Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { expect, loseAnswer, test } from './app.ts';

// The demo family lives where its backend runs: both agree on what today is.
test.use({ timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone });

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last();
const press = (page: Page, name: string | RegExp) => button(page, name).click();
const row = (page: Page, text: string) => page.getByText(text).locator('visible=true').first();
const details = (page: Page) => page.getByPlaceholder('Add details');

/** The folder beneath shows the next events too, until the list is there. */
const seesEvents = (page: Page) => expect(button(page, 'Add event...')).toBeVisible();

function toolNamed({ store }: Backend, name: string) {
  const [list] = store.table('lists').where('name', name);
  const folder = store.table('folders').get(list?.folderId);
  return { ...list!, path: `/folder?externalChatId=${folder?.externalChatId}&listId=${list?.id}` };
}

async function asSam(backend: Backend, type: string, input: object): Promise<void> {
  const field = type.charAt(0).toLowerCase() + type.slice(1);
  const query = `mutation ($input: ${type}Input!) { ${field}(input: $input) { __typename } }`;
  const { errors } = await ask(backend, signIn(backend, 'person-sam').access_token, query, { input });
  if (errors) throw new Error(JSON.stringify(errors));
}

test('one day of a series that two people change at once is there once, and stays off once it is called off', async ({
  open,
  openAs,
  backend,
}) => {
  const { store } = backend;
  const { path } = toolNamed(backend, 'Family calendar');
  const people = [await open(path), await openAs('sam', path)] as const;
  const [nora, sam] = people;
  for (const page of people) await seesEvents(page);
  const openMeeting = async () => {
    for (const page of people) {
      await row(page, '5:00 - 5:30 PM').click();
      await press(page, 'Edit');
    }
  };
  await openMeeting();
  await press(nora, 'Start time');
  await nora.getByLabel('Time', { exact: true }).fill('18:00');
  await press(nora, 'Save');
  await press(nora, /^Only edit recurring event on Sun, /);
  await expect(nora.getByPlaceholder('Add a title')).toHaveCount(0);
  await details(sam).fill('In the garden');
  await press(sam, 'Save');
  await press(sam, /^Only edit recurring event on Sun, /);
  await expect(sam.getByPlaceholder('Add a title')).toHaveCount(0);
  const own = () => store.table('events').where('name', 'Family meeting');
  expect(own()).toMatchObject([{ description: 'In the garden' }]);
  await expect(row(sam, '6:00 - 6:30 PM')).toBeVisible();

  await openMeeting();
  await press(nora, 'Delete event');
  await press(nora, /^Only delete recurring event on Sun, /);
  await expect(nora.getByPlaceholder('Add a title')).toHaveCount(0);
  await details(sam).fill('Bring cake');
  await press(sam, 'Save');
  await press(sam, /^Only edit recurring event on Sun, /);
  await expect(sam.getByText('This day has been called off in the meantime.')).toBeVisible();
  await expect(details(sam)).toHaveValue('Bring cake');
  expect(own()).toHaveLength(1);
});

test('a to-do that one ticks stays ticked while the other writes a note to it', async ({
  open,
  openAs,
  backend,
}) => {
  const { path } = toolNamed(backend, 'Chores');
  const [nora, sam] = [await open(path), await openAs('sam', path)];
  const dishes = (page: Page) =>
    page.getByRole('listitem').filter({ hasText: 'Empty the dishwasher' }).first();
  await dishes(sam).getByText('Empty the').click();
  await sam.getByPlaceholder('Add notes').fill('The glasses too');
  await dishes(nora).getByRole('checkbox').click();
  const own = () => backend.store.table('items').where('name', 'Empty the dishwasher');
  const count = own().length;
  await expect.poll(() => own().filter(({ status }) => status === 'complete').length).toBeGreaterThan(0);
  await press(sam, 'Save');
  await press(sam, 'Only this task');
  await expect
    .poll(() => own().filter(({ description }) => description === 'The glasses too'))
    .toMatchObject([{ status: 'complete' }]);
  expect(own().length - count).toBeLessThanOrEqual(1);
});

test('what is sent again because its answer was lost undoes nothing that others have done since', async ({
  open,
  backend,
}) => {
  const { path, id } = toolNamed(backend, 'Groceries');
  const page = await open(path);
  const items = () => backend.store.table('items').where('listId', id);
  const idOf = (name: string) => items().find((item) => item.name === name)?.id ?? '';
  /** Loses the first answer, and lets Sam do something before the second. */
  const sendTwice = async (operation: string, act: () => Promise<void>, meanwhile: () => Promise<void>) => {
    let tries = 0;
    await page.route('**/graphql', async (route) => {
      if (!route.request().postData()?.includes(operation)) return route.fallback();
      tries += 1;
      if (tries > 1) return route.continue();
      await route.fetch();
      await meanwhile();
      await route.abort();
    });
    await act();
    await expect.poll(() => tries).toBe(2);
    await page.waitForTimeout(1000);
    await page.unrouteAll({ behavior: 'wait' });
  };
  const add = (name: string, meanwhile: (taskId: string) => Promise<void>) => {
    const type = async () => {
      await page.getByPlaceholder(/Add/).last().fill(name);
      await page.keyboard.press('Enter');
    };
    return sendTwice('CreateTask', type, () => meanwhile(idOf(name)));
  };
  await add('Milk for Tom', (taskId) =>
    asSam(backend, 'EditTask', { taskId, taskInput: { name: 'Oat milk for Tom' } }),
  );
  await expect(page.getByText('Oat milk for Tom')).toBeVisible();
  await expect(page.getByText('Milk for Tom', { exact: true })).toHaveCount(0);
  await add('Jam', (taskId) => asSam(backend, 'DestroyTask', { taskId }));
  await expect(page.getByText('Jam', { exact: true })).toHaveCount(0);
  expect(items().map(({ name }) => name)).not.toContain('Jam');

  const milk = page.getByRole('checkbox', { name: 'Oat milk for Tom' });
  const opened = { id: idOf('Oat milk for Tom'), taskType: 'Task', taskPartialInput: { status: 'pending' } };
  await sendTwice(
    'EditTaskPartial',
    () => milk.click(),
    () => asSam(backend, 'EditTaskPartial', opened),
  );
  await expect(milk).not.toBeChecked();
  expect(items().find(({ id }) => id === opened.id)?.status).toBe('pending');
});

test('an expense that is only tapped changes nothing; corrected offline, it keeps what others have changed', async ({
  open,
  backend,
}) => {
  const sheet = backend.store.table('lists').where('kind', 'ExpenseList')[0]!;
  const { path } = toolNamed(backend, sheet.name ?? '');
  const rows = () =>
    backend.store
      .table('items')
      .where('listId', sheet.id)
      .sort((a, b) => a.sortOrder - b.sortOrder);
  const page = await open(path);
  const names = page.getByRole('textbox', { name: 'Description' });
  const amounts = page.getByRole('textbox', { name: 'Amount' });
  const [first, second] = rows() as unknown as [{ id: string }, { id: string }];
  await expect(names.first()).not.toHaveValue('');
  await page.context().setOffline(true);
  await names.first().click();
  await page.getByText('Total Expense').click();
  await names.nth(1).fill('Corrected');
  await page.getByText('Total Expense').click();
  const save = (listItemId: string, input: object) =>
    asSam(backend, 'UpsertListItem', { listId: sheet.id, listItemId, input });
  await save(first.id, { name: 'By Sam', amount: 77, sortOrder: 1 });
  await save(second.id, { amount: 88 });
  await page.context().setOffline(false);
  await expect.poll(() => rows().map(({ name }) => name)).toContain('Corrected');
  expect(rows().slice(0, 2)).toMatchObject([
    { id: second.id, name: 'Corrected', amount: 88 },
    { id: first.id, name: 'By Sam', amount: 77 },
  ]);

  // Dropped right after its amount was changed.
  await expect(names.nth(1)).toHaveValue('By Sam');
  await amounts.nth(1).fill('99');
  const handle = page.getByRole('button', { name: 'Options of By Sam' });
  const { x, y } = (await handle.boundingBox())!;
  await page.mouse.move(x + 10, y + 25);
  await page.mouse.down();
  await expect(page.getByLabel('Options of By Sam').locator('visible=true')).toHaveCount(2);
  await page.mouse.move(x + 10, y - 30, { steps: 5 });
  await page.mouse.up();
  await expect
    .poll(() => rows().slice(0, 2))
    .toMatchObject([{ name: 'By Sam', amount: 99 }, { name: 'Corrected' }]);
});

const editorOf = (page: Page) => page.frameLocator('iframe[title="Note"]').locator('.ql-editor');

function babysitterNote({ store }: Backend) {
  const note = store.table('notes').where('name', 'For the babysitter')[0]!;
  const chat = store.table('folders').get(note.folderId)?.externalChatId;
  return { id: note.id, folderId: note.folderId, path: `/folder?externalChatId=${chat}` };
}

async function openNote(page: Page): Promise<void> {
  await page.getByRole('button', { name: /Subfolder$/ }).click();
  await page.getByRole('button', { name: 'For the babysitter, Note' }).click();
  await expect(editorOf(page)).not.toBeEmpty();
}

test('an event, a note and a message stay with whoever writes them when their place is gone', async ({
  open,
  openAs,
  backend,
}) => {
  const { store } = backend;
  const { path, id: listId } = toolNamed(backend, 'Family calendar');
  const occurringOn = '2027-05-14T15:00:00Z';
  await asSam(backend, 'CreateDailyPlanItem', {
    dailyPlanItemInput: { listId, name: 'Picnic', occurringOn, endingOn: '2027-05-14T16:00:00Z' },
  });
  const page = await open(path);
  await seesEvents(page);
  await row(page, 'Picnic').click();
  await press(page, 'Edit');
  await details(page).fill('Bring the blue blanket');
  const [picnic] = store.table('events').where('name', 'Picnic');
  await asSam(backend, 'DestroyDailyPlanItem', { dailyPlanItemId: picnic?.id });
  await expect(page.getByText('No longer here')).toBeVisible();
  await expect(details(page)).toHaveValue('Bring the blue blanket');
  await press(page, 'Save');
  await press(page, 'Yes');
  await expect(page.getByText("It isn't there anymore.")).toBeVisible();
  await expect(details(page)).toHaveValue('Bring the blue blanket');

  const sams = await openAs('sam', babysitterNote(backend).path);
  await openNote(sams);
  await editorOf(sams).click();
  await sams.keyboard.press('Control+End');
  await sams.keyboard.type(' The blanket is blue.');
  await sams.context().setOffline(true);
  await sams.keyboard.type(' Ring twice.');
  const destroy = 'mutation ($input: DestroyNoteInput!) { destroyNote(input: $input) { noteId } }';
  const { id } = babysitterNote(backend);
  await ask(backend, signIn(backend, 'person-nora').access_token, destroy, { input: { id } });
  await sams.context().setOffline(false);
  await expect(sams.getByText('No longer here')).toBeVisible();
  await expect(editorOf(sams)).toContainText('Ring twice.');
  await sams.goBack();
  await expect(sams.getByText(/Ring twice\./).locator('visible=true')).toBeVisible();

  const [health] = store
    .table('folders')
    .all()
    .filter(({ name }) => name.includes('Health'));
  await page.goto(`${backend.url}/discussion?externalChatId=${health?.externalChatId}`);
  const field = page.getByRole('textbox', { name: 'Message' }).locator('visible=true');
  await expect(field).toBeVisible();
  await page.context().setOffline(true);
  await field.fill('The pills are in the bag');
  await page.keyboard.press('Enter');
  await asSam(backend, 'DestroyUserDiscussion', { discussionId: health?.id, userIds: ['person-nora'] });
  await page.context().setOffline(false);
  await expect(page.getByText(/The pills are in the bag/).locator('visible=true')).toBeVisible();
  await expect(page.getByText('Not sent:')).toBeVisible();
});

test('a category whose answers were lost is there once, as it was corrected', async ({ open, backend }) => {
  const box = toolNamed(backend, 'Family recipes');
  const sections = () =>
    backend.store
      .table('sections')
      .where('listId', box.id)
      .map(({ name }) => name);
  const count = sections().length;
  const page = await open(box.path);
  await press(page, 'Options');
  await press(page, 'Edit Categories');
  await loseAnswer(page, 'CreateSection', 2);
  const field = page.getByPlaceholder('Type a new category name');
  await field.fill('Desert');
  await press(page, 'Add');
  await expect(page.getByText('Not saved')).toBeVisible();
  await expect(field).toHaveValue('Desert');
  await field.fill('Dessert');
  await press(page, 'Add');
  await expect.poll(sections).toContain('Dessert');
  expect(sections()).toHaveLength(count + 1);
  await expect(page.getByLabel('Category name')).toHaveCount(count + 1);
});

test('an item or an expense for a list that is gone by then says which one it was', async ({
  open,
  backend,
}) => {
  const { id: listId, path } = toolNamed(backend, 'Gear');
  const page = await open(path);
  const field = page.getByPlaceholder('Add item...');
  await expect(page.getByRole('checkbox', { name: 'Tent' })).toBeVisible();
  await page.context().setOffline(true);
  await field.fill('Butter');
  await field.press('Enter');
  await expect(page.getByText('Butter', { exact: true }).first()).toBeVisible();
  await asSam(backend, 'DestroyList', { listId });
  await page.context().setOffline(false);
  await expect(page.getByText(/^Butter to Gear/)).toBeVisible();

  const sheet = toolNamed(backend, 'Budget');
  await page.goto(backend.url + sheet.path);
  const entry = page.getByRole('textbox', { name: 'Description' }).last();
  await expect(entry).toHaveValue('');
  await page.context().setOffline(true);
  await entry.fill('Petrol');
  await press(page, 'Done');
  await asSam(backend, 'DestroyList', { listId: sheet.id });
  await page.context().setOffline(false);
  await expect(page.getByText(/Petrol in Budget/)).toBeVisible();
});
