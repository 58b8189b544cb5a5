// What is typed into a form, or on its way into it, while it is saved.
import type { Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { expect, now, test } from './app.ts';

// The demo family lives where its backend runs: both agree on what today is.
test.use({ timezoneId: Intl.DateTimeFormat().resolvedOptions().timeZone });

const PICTURE = 'backend/seed/pictures/family-snow.webp';
/** As some phones keep their photos, and no browser shows them. */
const UNREADABLE = { name: 'IMG_2031.HEIC', mimeType: 'image/heic', buffer: Buffer.from('ftypheic') };

const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true').last();
const press = (page: Page, name: string) => button(page, name).click();
const title = (page: Page) => page.getByPlaceholder('Add a title');

const named = ({ store }: Backend, table: 'events' | 'items', start: string) =>
  store
    .table(table)
    .all()
    .filter(({ name }) => name.startsWith(start));

/** Keeps back the answers to requests that hold a text, until the function that it gives is called. */
async function holdAnswers(page: Page, address: string, text = ''): Promise<() => void> {
  const { promise, resolve } = Promise.withResolvers<void>();
  let isHolding = true;
  await page.route(address, async (route) => {
    if (!isHolding || !route.request().postData()?.includes(text)) return route.fallback();
    const response = await route.fetch();
    await promise;
    await route.fulfill({ response });
  });
  return () => {
    isHolding = false;
    resolve();
  };
}

async function pick(page: Page, name: string, file: string | typeof UNREADABLE): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await page.getByText(name).or(page.getByLabel(name)).locator('visible=true').last().click();
  await (await chooser).setFiles(file);
}

const asksBeforeItCloses = (page: Page) =>
  page.evaluate(() => !dispatchEvent(new Event('beforeunload', { cancelable: true })));

for (const [what, list, table, operation] of [
  ['Event', 'Family calendar', 'events', 'createDailyPlanItem'],
  ['Task', 'Chores', 'items', 'createTask'],
] as const)
  test(`${what}: what is typed while it is added stays, and changes it`, async ({ open, backend }) => {
    const page = await open('/todos/all');
    await press(page, 'Add');
    await press(page, what);
    await expect(page.getByText('Choose your default list to save')).toBeVisible();
    await page.getByRole('button', { name: list }).locator('visible=true').click();
    await title(page).fill('Haircut');
    const answer = await holdAnswers(page, '**/graphql', operation);
    await press(page, 'Add');
    await expect.poll(() => named(backend, table, 'Haircut')).toHaveLength(1);
    await title(page).fill('Haircut for Leo');
    answer();
    await press(page, 'Add');
    await expect(title(page)).toBeHidden();
    expect(named(backend, table, 'Haircut')).toMatchObject([{ name: 'Haircut for Leo' }]);
  });

test('a to-do that is ticked in its form keeps the tick, and what was typed there', async ({
  open,
  backend,
}) => {
  const { store } = backend;
  const series = store
    .table('schedules')
    .all()
    .find(({ name }) => name === 'Empty the dishwasher');
  const folder = store.table('folders').get(series?.folderId);
  const page = await open(`/folder?externalChatId=${folder?.externalChatId}&listId=${series?.listId}`);
  await page.getByRole('listitem').filter({ hasText: series?.name }).first().getByText('Empty the').click();
  await title(page).fill('Empty it twice');
  await page.getByRole('checkbox', { name: 'Complete' }).click();
  await expect(page.getByText('Marked complete:')).toBeVisible();
  await expect(page.getByText('Marked complete:')).toBeHidden();
  await press(page, 'Save');
  await press(page, 'Only this task');
  await expect(title(page)).toBeHidden();
  const own = store.table('items').where('scheduleId', series?.id ?? '');
  expect(own.filter(({ status }) => status === 'complete')).toMatchObject([{ name: 'Empty it twice' }]);
});

test('a recipe waits for its photo, and for what is typed while it is saved', async ({ open, backend }) => {
  const page = await open();
  await press(page, 'Add');
  await press(page, 'Recipe');
  await page.getByText('Enter manually').click();
  await page.getByLabel('Name').fill('Broth');
  await pick(page, 'Add a cover photo', UNREADABLE);
  await expect(page.getByText("This photo can't be read.")).toBeVisible();
  await press(page, 'Ok');

  const arrive = await holdAnswers(page, '**/storage/**');
  await pick(page, 'Add a cover photo', PICTURE);
  await expect(button(page, 'Next')).toBeDisabled();
  arrive();
  await press(page, 'Next');
  await page.getByText('Dinners').click();
  const answer = await holdAnswers(page, '**/graphql', 'upsertListItem');
  await press(page, 'Next');
  await expect.poll(() => named(backend, 'items', 'Broth')).toHaveLength(1);
  await press(page, 'Back');
  await page.getByLabel('Name').fill('Broth of Rose');
  answer();
  await press(page, 'Next');
  await page.getByText('Dinners').click();
  await press(page, 'Next');
  await expect(page.getByRole('navigation', { name: 'Tabs' })).toBeVisible();
  expect(named(backend, 'items', 'Broth')).toMatchObject([
    { name: 'Broth of Rose', recipe: { photoUrl: expect.stringContaining('/storage/') } },
  ]);
});

test('what is taken back while it is saved is taken back, and an adjusted photo closes its form', async ({
  open,
  backend,
}) => {
  const folders = backend.store.table('folders');
  const id = folders.all().find(({ name }) => name === '🎒 School')?.id;
  const school = () => folders.get(id);
  const page = await open(`/folder?externalChatId=${school()?.externalChatId}`);
  const name = page.getByPlaceholder('Add a folder name');
  await press(page, 'Settings');
  await name.fill('Schools');
  const answer = await holdAnswers(page, '**/graphql', 'editDiscussion');
  await press(page, 'Save');
  await expect.poll(() => school()?.name).toBe('🎒 Schools');
  await name.fill('School');
  answer();
  await press(page, 'Save');
  await expect(name).toBeHidden();
  expect(school()?.name).toBe('🎒 School');

  await press(page, 'Settings');
  await page.getByText('Edit cover photo').click();
  await press(page, 'Adjust photo');
  await press(page, 'Save');
  await expect(page.getByText('Edit cover photo')).toBeVisible();
  await press(page, 'Save');
  await expect(name).toBeHidden();
});

test('a family photo says that it is on its way, and keeps the page open until then', async ({ open }) => {
  const page = await open('/householdplans');
  await press(page, 'Family options');
  await pick(page, 'Add family photo', UNREADABLE);
  await expect(page.getByText("This photo can't be read.")).toBeVisible();
  await press(page, 'Ok');

  await press(page, 'Family options');
  await pick(page, 'Add family photo', PICTURE);
  const answer = await holdAnswers(page, '**/graphql', 'createPhoto');
  await press(page, 'Save');
  await expect(page.getByText('Image Uploading...')).toBeVisible();
  expect(await asksBeforeItCloses(page)).toBe(true);
  answer();
  await expect(page.getByText('Image Uploading...')).toBeHidden();
  expect(await asksBeforeItCloses(page)).toBe(false);
});

test('a notice and a reminder ask before they take a form away', async ({ page, open, backend }) => {
  await page.addInitScript(() => {
    class Shown {
      static permission = 'granted';
      static requestPermission = async () => 'granted';
      constructor() {
        Object.assign(globalThis, { reminder: this });
      }
    }
    Object.assign(globalThis, { Notification: Shown });
  });
  const [list] = backend.store.table('lists').where('name', 'Chores');
  await open('/todos/all');
  await press(page, 'Add');
  await press(page, 'Event');
  await page.getByRole('button', { name: 'Family calendar' }).locator('visible=true').click();
  await title(page).fill('Picnic');
  await press(page, 'Add');
  await expect(page.getByText('Event was added')).toBeVisible();

  await page.getByText('Return the parcel').click();
  await title(page).fill('Haircut');
  await page.getByText('View calendar').click();
  await expect(page.getByText('Once you leave this form')).toBeVisible();
  await press(page, 'Cancel');
  await expect(title(page)).toHaveValue('Haircut');

  const taskInput = {
    listId: list?.id,
    name: 'Feed the cat',
    userIds: ['person-nora'],
    minutesBefore: [0],
    occurringOn: new Date(now().getTime() + 10_000).toISOString(),
  };
  const query = 'mutation ($input: CreateTaskInput!) { createTask(input: $input) { task { id } } }';
  await ask(backend, signIn(backend, 'person-nora').access_token, query, { input: { taskInput } });
  await page.waitForFunction(() => 'reminder' in globalThis);
  await page.evaluate(() => Reflect.get(globalThis, 'reminder').onclick());
  await press(page, 'Yes, leave this form');
  await expect(title(page)).toBeHidden();
  await expect(page.getByRole('heading', { name: 'Chores' })).toBeVisible();

  await press(page, 'Options');
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.evaluate(() => Reflect.get(globalThis, 'reminder').onclick());
  await expect(page.getByRole('dialog')).toBeHidden();
});
