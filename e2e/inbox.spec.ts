// What is new in the family, in one place.
import type { Page } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { expect, test } from './app.ts';

const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: typeof name === 'string' }).locator('visible=true');
const row = (page: Page, name: string) => button(page, new RegExp(`${name}.*`)).filter({ hasText: name });
const openInbox = (page: Page) => button(page, /^Inbox/).click();

const recordNamed = <K extends 'folders' | 'lists' | 'items'>({ store }: Backend, kind: K, name: string) => {
  const all = store.table(kind).all() as { id: string; name: string | null }[];
  return all.find((entry) => entry.name?.includes(name))?.id ?? '';
};

/** Sam does something on another device. */
async function asSam(backend: Backend, type: string, input: object): Promise<void> {
  const field = type.charAt(0).toLowerCase() + type.slice(1);
  const query = `mutation ($input: ${type}Input!) { ${field}(input: $input) { __typename } }`;
  await ask(backend, signIn(backend, 'person-sam').access_token, query, { input });
}

async function say(backend: Backend, folder: string, text: string): Promise<void> {
  const { externalChatId } = backend.store.table('folders').get(recordNamed(backend, 'folders', folder))!;
  await fetch(`${backend.url}/chat/${externalChatId}/messages`, {
    method: 'POST',
    headers: { authorization: `Bearer ${signIn(backend, 'person-sam').access_token}` },
    body: JSON.stringify({ id: crypto.randomUUID(), text }),
  });
}

test('a message shows at once in the Inbox, until it is read', async ({ open, backend }) => {
  const page = await open();
  await openInbox(page);
  await expect(row(page, 'Home')).toContainText('Sam: Who fetches Leo today?');
  await say(backend, 'School', 'Milk is out');
  await expect(row(page, 'School')).toContainText('Sam: Milk is out', { timeout: 1500 });
  await expect(row(page, 'School').getByRole('img', { name: 'Unread' })).toBeVisible();
  const topOf = async (name: string) => (await row(page, name).boundingBox())?.y ?? Number.NaN;
  await expect.poll(async () => (await topOf('School')) < (await topOf('Home'))).toBe(true);

  // A glance of less than a tenth of a second doesn't count.
  const read = page.waitForResponse(/\/read$/);
  await row(page, 'School').click();
  await expect(page.getByRole('group', { name: 'Sam: Milk is out' })).toBeVisible();
  await read;
  await button(page, 'Back').click();
  await expect(row(page, 'School').getByRole('img', { name: 'Unread' })).toHaveCount(0);

  await expect(button(page, 'Inbox, unread')).toBeVisible();
  await button(page, 'Settings').click();
  await button(page, 'Mark all as read').click();
  await expect(button(page, 'Inbox, unread')).toHaveCount(0);
  await expect(page.getByRole('img', { name: 'Unread' })).toHaveCount(0);
  await expect(button(page, /, new$/)).toHaveCount(0);
});

test('what somebody did can be liked, unfolded and opened, with the way back to the Inbox', async ({
  open,
  backend,
}) => {
  const chores = recordNamed(backend, 'lists', 'Chores');
  for (const name of ['Sweep', 'Mop', 'Dust', 'Iron', 'Cook'])
    await asSam(backend, 'CreateTask', { taskInput: { listId: chores, name } });
  const id = recordNamed(backend, 'items', 'Return the parcel');
  await asSam(backend, 'EditTaskPartial', {
    id,
    taskType: 'Task',
    taskPartialInput: { status: 'complete' },
  });
  const page = await open('/activityfeed');
  await expect(button(page, /Sam completed Return the parcel/)).toBeVisible();
  const heart = button(page, 'Heart, 0').first();
  await heart.click();
  await expect(button(page, 'Heart, 1')).toBeVisible();
  const reactions = () =>
    backend.store
      .table('activities')
      .all()
      .flatMap((activity) => activity.reactions);
  expect(reactions()).toHaveLength(1);

  await button(page, /Sam added 5 to-dos in Chores View/).click();
  await button(page, 'Dust').click();
  await expect(page.getByRole('checkbox', { name: 'Dust' })).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, 'Folder options')).toBeVisible();
  await button(page, 'Back').click();
  await expect(row(page, 'Activity').getByRole('img', { name: 'Unread' })).toHaveCount(0);
});

test('news is new until it is opened', async ({ open }) => {
  const page = await open();
  await openInbox(page);
  await button(page, 'Talk where the plans are, new').click();
  await expect(button(page, 'Watch How')).toBeVisible();
  await button(page, 'Back').click();
  await expect(button(page, 'Talk where the plans are')).toBeVisible();
  await button(page, 'Find it again, new').click();
  await button(page, 'See what your family did').click();
  await expect(page.getByRole('heading', { name: 'Activity' })).toBeVisible();
});

test('an Inbox that cannot be read says so, and comes once it can be', async ({ open }) => {
  const page = await open();
  await page.route('**/graphql', (route) =>
    route.request().postData()?.includes('GroupChatList') ? route.abort() : route.fallback(),
  );
  await openInbox(page);
  await expect(page.getByText("Your Inbox can't be read right now.")).toBeVisible();
  await page.unrouteAll({ behavior: 'wait' });
  await button(page, 'Try again').click();
  await expect(row(page, 'Home')).toBeVisible();
});
