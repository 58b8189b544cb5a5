// What is in view is up to date, however late, lost or refused the answers are.
import type { Page, Route, WebSocketRoute } from '@playwright/test';
import type { Backend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { expect, holdAnswer, putForward, returnTo, test } from './app.ts';

const FOLDERS = '/householdplans';

function listNamed({ store }: Backend, name: string) {
  const [list] = store.table('lists').where('name', name);
  const folder = store.table('folders').get(list?.folderId);
  return { listId: list?.id, path: `/folder?externalChatId=${folder?.externalChatId}&listId=${list?.id}` };
}

const groceries = (backend: Backend) => listNamed(backend, 'Groceries');

const circle = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true });
const button = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).locator('visible=true');
const operationOf = (route: Route): string => route.request().postDataJSON().operationName;

/** Lets the app give up on a request after three seconds instead of thirty. */
const shortenPatience = (page: Page) =>
  page.addInitScript(() => {
    const repeat = setInterval;
    const shortened = (run: () => void, pause = 0) => repeat(run, pause === 30_000 ? 3000 : pause);
    globalThis.setInterval = shortened as typeof setInterval;
  });

/** Somebody else does something, on another device. */
async function changeAs(backend: Backend, personId: string, type: string, input: object): Promise<void> {
  const field = type.charAt(0).toLowerCase() + type.slice(1);
  const query = `mutation ($input: ${type}Input!) { ${field}(input: $input) { __typename } }`;
  await ask(backend, signIn(backend, personId).access_token, query, { input });
}
const addAsSam = (backend: Backend, name: string) =>
  changeAs(backend, 'person-sam', 'CreateTask', { taskInput: { listId: groceries(backend).listId, name } });

test('a tick has its list read once', async ({ open, backend }) => {
  const page = await open(groceries(backend).path);
  await expect(circle(page, 'Bananas')).toBeVisible();
  await page.waitForLoadState('networkidle');
  const asked: string[] = [];
  page.on('request', (request) => asked.push(request.postDataJSON()?.operationName));
  await circle(page, 'Bananas').click();
  await expect.poll(() => asked).toContain('List');
  await page.waitForLoadState('networkidle');
  await page.waitForTimeout(500);
  expect(asked.filter((name) => name === 'List')).toHaveLength(1);
  expect(asked).not.toContain('Reminders');
});

/** As after some days without the app. */
test('a folder that is archived while the folders are read stays away', async ({ open }) => {
  const page = await open(FOLDERS);
  await expect(button(page, 'School')).toBeVisible();
  await button(page, 'School options').click();
  const { isHeld, giveAnswer } = await holdAnswer(page, 'DiscussionList');
  await returnTo(page);
  await isHeld;
  const saved = page.waitForResponse((answer) => answer.request().postData()?.includes('Edit') ?? false);
  await button(page, 'Archive folder').click();
  await saved;
  giveAnswer();
  await expect(button(page, 'School')).toHaveCount(0);
  await page.waitForLoadState('networkidle');
  await expect(button(page, 'School')).toHaveCount(0);
});

test('live updates that are refused at the start begin with a later attempt, and miss nothing', async ({
  page,
  open,
  backend,
}) => {
  let isRefused = true;
  let beginNow = () => {};
  const begin = new Promise<void>((resolve) => {
    beginNow = resolve;
  });
  await page.route('**/graphql', async (route) => {
    if (!operationOf(route).endsWith('Changed')) return route.continue();
    if (isRefused) return route.fulfill({ status: 500 });
    await begin;
    await route.continue();
  });
  await open(groceries(backend).path);
  await expect(circle(page, 'Bananas')).toBeVisible();
  isRefused = false;
  const read = await page.waitForRequest((request) => request.postDataJSON()?.operationName === 'List');
  await read.response();
  await addAsSam(backend, 'Cherries');
  beginNow();
  await expect(circle(page, 'Cherries')).toBeVisible();
  await page.waitForLoadState('networkidle');
  await addAsSam(backend, 'Dates');
  await expect(circle(page, 'Dates')).toBeVisible({ timeout: 1500 });
});

test('an app that starts without a connection shows what it knows and catches up', async ({
  open,
  backend,
}) => {
  const page = await open(groceries(backend).path);
  await expect(circle(page, 'Bananas')).toBeVisible();
  await expect
    .poll(() => page.evaluate(() => localStorage.getItem('apollo-cache-persist')))
    .toContain('Bananas');
  // A week later, in a shop.
  await page.addInitScript(putForward, 7 * 86_400_000);
  await page.route(/oauth|graphql/, (route) => route.abort());
  await page.reload();
  await expect(circle(page, 'Bananas')).toBeVisible();
  await button(page, 'Home').click();
  await button(page, 'Groceries, Shopping list').click();
  await expect(circle(page, 'Bananas')).toBeVisible();
  await addAsSam(backend, 'Cherries');
  await page.unrouteAll({ behavior: 'wait' });
  await expect(circle(page, 'Cherries')).toBeVisible();
  await page.waitForLoadState('networkidle');
  await addAsSam(backend, 'Dates');
  await expect(circle(page, 'Dates')).toBeVisible({ timeout: 1500 });
});

test('what waits is sent as soon as the line is back', async ({ open, backend }) => {
  const page = await open(groceries(backend).path);
  const field = page.getByPlaceholder('Add item...');
  await expect(circle(page, 'Bananas')).toBeVisible();
  let failures = 0;
  page.on('requestfailed', (request) => {
    if (request.postData()?.includes('CreateTask')) failures += 1;
  });
  await page.context().setOffline(true);
  await field.fill('Dates');
  await field.press('Enter');
  // The next try would come after eight seconds.
  await expect.poll(() => failures).toBe(4);
  // A device says that it has a network a moment before anything gets through.
  await page.route('**/graphql', (route) => route.abort());
  await page.context().setOffline(false);
  await expect.poll(() => failures).toBe(5);
  await page.unroute('**/graphql');
  const stored = () => backend.store.table('items').where('name', 'Dates');
  await expect.poll(stored, { timeout: 4000 }).toHaveLength(1);
});

test('pictures of the app that could not be fetched come when the line is back', async ({ page, open }) => {
  const connections: WebSocketRoute[] = [];
  await page.routeWebSocket(/app/, (connection) => {
    connection.connectToServer();
    connections.push(connection);
  });
  await page.route(/webp/, (route) => route.abort());
  const last = /weather-icons\/nodata/;
  const isMissed = page.waitForRequest(last);
  // On a good line, live updates begin before the first screen is there.
  const { giveAnswer } = await holdAnswer(page, 'CalendarItems');
  const isLive = page.waitForRequest(/pusher_auth/);
  await open();
  await isLive;
  giveAnswer();
  await isMissed;
  await page.unroute(/webp/);
  const arrival = page.waitForResponse(last);
  await connections[0]?.close({ code: 1011 });
  await arrival;
});

test('without a connection, what was read on one day is there on later ones', async ({ open, backend }) => {
  const school = listNamed(backend, 'School calendar');
  const page = await open();
  const stores = (text: string) =>
    expect.poll(() => page.evaluate(() => localStorage.getItem('apollo-cache-persist'))).toContain(text);
  await expect(button(page, 'Next: Thu')).toBeVisible();
  await stores('2027-05-22');
  await page.goto(backend.url + school.path);
  await expect(page.getByText('Kindergarten run').locator('visible=true').first()).toBeVisible();
  await stores('next_year');
  await page.route(/oauth|graphql/, (route) => route.abort());

  // The next week, on a day that nobody had looked at.
  await page.addInitScript(putForward, 5 * 86_400_000);
  await page.goto(backend.url);
  await expect(page.getByText('Wash the kitchen windows')).toBeVisible();
  await page.goto(`${backend.url}/todos/all`);
  await expect(page.getByRole('radio', { name: 'Today' })).toHaveText('Today');

  // The next month.
  await page.addInitScript(putForward, 15 * 86_400_000);
  await page.goto(backend.url);
  await expect(page.getByText("The calendar can't be read right now.")).toBeVisible();
  await page.goto(backend.url + school.path.replace(/&.*/, ''));
  await expect(button(page, 'School calendar, Event list')).toBeVisible();
  await expect(page.getByText('No upcoming events')).toHaveCount(0);
  await button(page, 'School calendar, Event list').click();
  await expect(page.getByText('Wednesday, June 2nd')).toBeInViewport();
});

test('a first request that hangs is asked again', async ({ page, open }) => {
  await shortenPatience(page);
  const hanging = new Set<string>();
  await page.route('**/graphql', (route) => {
    const operation = operationOf(route);
    if (hanging.has(operation)) return route.continue();
    hanging.add(operation);
  });
  await open(FOLDERS);
  await expect(button(page, 'School')).toBeVisible();
  expect(hanging).toContain('DiscussionList');
});

test('a form whose save hangs can be left, and says later that nothing was saved', async ({ page, open }) => {
  await shortenPatience(page);
  await open(FOLDERS);
  await button(page, 'School').click();
  await button(page, 'Settings').click();
  await page.getByPlaceholder('Add a folder name').fill('Schools');
  await page.route('**/graphql', (route) =>
    operationOf(route) === 'EditDiscussion' ? undefined : route.continue(),
  );
  const sent = page.waitForRequest((request) => request.postData()?.includes('EditDiscussion') ?? false);
  await button(page, 'Save').click();
  await sent;
  await button(page, 'Cancel').click();
  await button(page, 'Yes, leave this form').click();
  await expect(page.getByPlaceholder('Add a folder name')).toHaveCount(0);
  await expect(page.getByText('Not saved')).toBeVisible();
});

test('a list that somebody deletes rings no more, and nobody is warned', async ({ open, backend }) => {
  const { listId, path } = listNamed(backend, 'Chores');
  const page = await open(path);
  await expect(circle(page, 'Water the plants')).toBeVisible();
  const planned = () =>
    page.evaluate(() => JSON.stringify(Reflect.get(globalThis, 'plannedNotifications')()) as string);
  await changeAs(backend, 'person-nora', 'CreateTask', {
    taskInput: {
      listId,
      name: 'Order the cake',
      userIds: ['person-nora'],
      minutesBefore: [0],
      occurringOn: '2027-05-13T15:00:00Z',
    },
  });
  await expect.poll(planned).toContain('Order the cake');
  await changeAs(backend, 'person-sam', 'DestroyList', { listId });
  await expect.poll(planned).not.toContain('Order the cake');
  await expect(button(page, '+ Add tool')).toBeVisible();
  await expect(page.getByText('No longer here')).toBeVisible();
  await expect(page.getByText('Warning')).toHaveCount(0);
});

test('a folder that is deleted while somebody is in it closes, says why, and leaves nothing on the device', async ({
  openAs,
  backend,
}) => {
  const { listId, path } = listNamed(backend, 'Supplies');
  const page = await openAs('sam', path);
  await expect(circle(page, 'Graph paper')).toBeVisible();
  const stored = () => page.evaluate(() => localStorage.getItem('apollo-cache-persist'));
  await expect.poll(stored).toContain('Graph paper');
  const discussionId = backend.store.table('lists').get(listId)?.folderId;
  await changeAs(backend, 'person-nora', 'DestroyDiscussion', { discussionId });
  await expect(page.getByText('No longer here')).toBeVisible();
  await expect(button(page, 'Add')).toBeVisible();
  await expect.poll(stored).not.toContain('Graph paper');
});

test('what is closed to somebody while the app is away is gone from the device afterwards', async ({
  openAs,
  backend,
}) => {
  const [supplies, { listId, path }] = [listNamed(backend, 'Supplies'), groceries(backend)];
  const page = await openAs('sam', supplies.path);
  const stored = () =>
    page.evaluate(() => localStorage.getItem('apollo-cache-persist')?.match(/Graph paper|Groceries/g) ?? []);
  await expect.poll(stored).toContain('Graph paper');
  await page.goto(backend.url + path);
  await expect.poll(stored).toContain('Groceries');
  await page.goto('about:blank');
  const discussionId = backend.store.table('lists').get(supplies.listId)?.folderId;
  await changeAs(backend, 'person-nora', 'DestroyUserDiscussion', { discussionId, userIds: ['person-sam'] });
  await changeAs(backend, 'person-nora', 'CreateDiscussion', { name: 'Surprises', userIds: [] });
  const [surprises] = backend.store.table('folders').where('name', 'Surprises');
  await changeAs(backend, 'person-nora', 'EditList', { listId, input: { discussionId: surprises?.id } });
  await page.goto(backend.url);
  await expect.poll(stored).toEqual([]);
});

test('what somebody types stays while others change the same list', async ({ open, backend }) => {
  const page = await open(groceries(backend).path);
  await button(page, 'Bananas').click();
  const name = page.getByRole('textbox').locator('visible=true').first();
  await expect(name).toHaveValue('Bananas');
  await name.fill('Ripe bananas');
  const readAnew = page.waitForResponse(
    (answer) => answer.request().postDataJSON()?.operationName === 'ListItemForForm',
  );
  await addAsSam(backend, 'Cherries');
  await readAnew;
  await page.waitForLoadState('networkidle');
  await expect(name).toHaveValue('Ripe bananas');
});

test('the settings of a folder save only what was changed in them', async ({ open, backend }) => {
  const page = await open(FOLDERS);
  const school = () =>
    backend.store
      .table('folders')
      .all()
      .find(({ name }) => name.includes('School'));
  await button(page, 'School').click();
  await button(page, 'Settings').click();
  const name = page.getByPlaceholder('Add a folder name');
  await name.fill('Schools');
  await button(page, 'Edit cover photo').click();
  await button(page, 'Delete photo').click();
  await expect(button(page, 'Add cover photo')).toBeVisible();
  const discussionId = school()?.id;
  await changeAs(backend, 'person-sam', 'EditDiscussion', { discussionId, description: 'All our schools' });
  await expect(page.getByPlaceholder('Add folder description...')).toHaveValue('All our schools');
  await expect(name).toHaveValue('Schools');
  await changeAs(backend, 'person-sam', 'EditDiscussion', { discussionId, background: 'pastelPink' });
  await button(page, 'Save').click();
  await expect(name).toHaveCount(0);
  expect(school()).toMatchObject({
    name: '🎒 Schools',
    description: 'All our schools',
    background: 'pastelPink',
    coverPhoto: null,
  });
});
