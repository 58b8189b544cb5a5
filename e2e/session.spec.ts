import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { Page, WebSocketRoute } from '@playwright/test';
import { startBackend } from '../backend/server.ts';
import { ask, signIn } from '../backend/testing.ts';
import { expect, logIn, logOut, now, returnTo, test } from './app.ts';
import { HOME_ADDRESS } from './homeAddress.ts';

const tabs = (page: Page) => page.getByRole('navigation');

/** What the browser keeps of the session. */
const stored = (page: Page) =>
  page.evaluate(() => ({
    token: JSON.parse(localStorage.getItem('app-oauth-key') ?? 'null')?.accessToken,
    cache: localStorage.getItem('apollo-cache-persist'),
    reminders: Reflect.get(globalThis, 'plannedNotifications')().length,
  }));

/** As after a night without the app. */
const endToken = (page: Page) =>
  page.evaluate(() => {
    const record = JSON.parse(localStorage.getItem('app-oauth-key') ?? '');
    localStorage.setItem('app-oauth-key', JSON.stringify({ ...record, issuedAt: 0 }));
  });

test('a member logs in, stays logged in, and leaves nothing behind', async ({ page, backend }) => {
  await page.goto(backend.url);
  await logIn(page, 'Nora');
  await expect(tabs(page)).toBeVisible();
  await expect.poll(async () => (await stored(page)).cache).toContain('Nora');
  await expect.poll(async () => (await stored(page)).reminders).toBeGreaterThan(0);

  const { token } = await stored(page);
  await endToken(page);
  await page.reload();
  await expect(tabs(page)).toBeVisible();
  expect((await stored(page)).token).not.toBe(token);

  await logOut(page);
  await expect.poll(() => stored(page)).toEqual({ token: undefined, cache: null, reminders: 0 });
  const live = page.waitForRequest((request) => request.postDataJSON()?.operationName === 'ToolChanged');
  await logIn(page, 'Sam');
  expect((await live).postDataJSON().variables).toEqual({ userId: 'person-sam' });

  await logOut(page);
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('button', { name: 'Log in' })).toBeVisible();
});

test('another device in the network opens the app, signs in and ticks something off', async ({
  page,
  backend,
}) => {
  const address = backend.url.replace('127.0.0.1', HOME_ADDRESS);
  await page.goto(address);
  expect(await page.evaluate(() => isSecureContext)).toBe(false);
  await logIn(page, 'Nora');
  await expect(tabs(page)).toBeVisible();
  const items = backend.store.table('items');
  const [bananas] = items.where('name', 'Bananas');
  const folder = backend.store.table('folders').get(bananas?.folderId);
  await page.goto(`${address}/folder?externalChatId=${folder?.externalChatId}&listId=${bananas?.listId}`);
  await page.getByRole('checkbox', { name: 'Bananas' }).click();
  await expect.poll(() => items.get(bananas?.id)?.completedAt).toBeTruthy();

  await page.goto(`${address}/todos`);
  await page.getByRole('button', { name: 'Settings', exact: true }).locator('visible=true').click();
  await page.getByRole('button', { name: 'Getting started with Tarvo' }).click();
  await page.getByRole('button', { name: /^Allow notifications/ }).click();
  await expect(page.getByText("Reminders can't ring here")).toBeVisible();
});

test('a session that is too old at a start without a connection goes on by itself', async ({ open }) => {
  const page = await open();
  await expect(tabs(page)).toBeVisible();
  await endToken(page);
  await page.route(/oauth|graphql/, (route) => route.abort());
  await page.reload();
  await expect(page.getByRole('status')).toContainText('You are still logged in');
  await page.unrouteAll({ behavior: 'wait' });
  await expect(tabs(page)).toBeVisible();
});

test('the app recovers when the service is back, from a stop and from maintenance', async ({ page }) => {
  const folder = mkdtempSync(join(tmpdir(), 'tarvo-'));
  let inMaintenance = false;
  const start = (port?: number) =>
    startBackend({
      port,
      demo: true,
      now,
      file: join(folder, 'tarvo.sqlite'),
      staticDir: process.env.APP_DIR ?? 'dist/app',
      fault: ({ path }) => (inMaintenance && path === '/graphql' ? { status: 503 } : undefined),
    });
  let backend = await start();
  await page.goto(backend.url);
  await logIn(page, 'Nora');
  await expect(tabs(page)).toBeVisible();

  await backend.close();
  const failed = page.waitForEvent('requestfailed');
  await page.getByRole('button', { name: 'Folders', exact: true }).click();
  await failed;
  const school = page.getByRole('button', { name: 'School', exact: true });
  await expect(school).toBeHidden();
  backend = await start(backend.port);
  await expect(school).toBeVisible();

  await school.click();
  await page.getByRole('button', { name: 'Settings', exact: true }).locator('visible=true').click();
  const name = page.getByPlaceholder('Add a folder name');
  await name.fill('Schools');
  inMaintenance = true;
  await returnTo(page);
  const retry = page.getByRole('button', { name: 'Retry' });
  await expect(page.getByText('We are currently down for maintenance.')).toBeVisible();
  await retry.click();
  await expect(retry).toBeEnabled();
  // Nobody has to touch a tablet on the wall.
  inMaintenance = false;
  await expect(retry).toBeHidden();
  // Whoever was typing goes on.
  await expect(name).toBeFocused();
  await page.keyboard.type(' of ours');
  await expect(name).toHaveValue('Schools of ours');

  await backend.close();
  rmSync(folder, { recursive: true });
});

test('what others change while the live connection is broken appears by itself', async ({
  page,
  open,
  backend,
}) => {
  const connections: WebSocketRoute[] = [];
  await page.routeWebSocket(/app/, (connection) => {
    connection.connectToServer();
    connections.push(connection);
  });
  const [list] = backend.store.table('lists').where('name', 'Groceries');
  const folder = backend.store.table('folders').get(list?.folderId);
  await open(`/folder?externalChatId=${folder?.externalChatId}&listId=${list?.id}`);
  await expect(page.getByRole('checkbox', { name: 'Bananas' })).toBeVisible();
  await expect.poll(() => connections.length).toBe(1);

  await connections[0]?.close({ code: 1011 });
  const { access_token } = signIn(backend, 'person-sam');
  await ask(
    backend,
    access_token,
    'mutation ($input: CreateTaskInput!) { createTask(input: $input) { task { id } } }',
    { input: { taskInput: { listId: list?.id, name: 'Cherries' } } },
  );
  await expect(page.getByRole('checkbox', { name: 'Cherries' })).toBeVisible();
});

test('all tabs of a browser belong to whoever is signed in', async ({ page, context, backend }) => {
  await page.goto(backend.url);
  await logIn(page, 'Nora');
  await expect(tabs(page)).toBeVisible();
  const other = await context.newPage();
  await other.goto(backend.url);
  await expect(tabs(other)).toBeVisible();
  await expect.poll(async () => (await stored(page)).cache).toContain('Nora');
  const { cache } = await stored(page);
  await logOut(page);
  await expect(other.getByRole('button', { name: 'Log in' })).toBeVisible();
  await expect.poll(async () => (await stored(page)).cache).toBeNull();
  // A tab that had slept stores what it knew of Nora.
  await page.evaluate((text) => localStorage.setItem('apollo-cache-persist', text ?? ''), cache);
  await page.reload();
  await logIn(page, 'Sam');
  for (const tab of [page, other]) {
    await tab.getByRole('button', { name: 'Settings', exact: true }).locator('visible=true').click();
    await expect(tab.getByText('Sam', { exact: true }).first()).toBeVisible();
  }
  expect(await page.evaluate(() => Object.keys(localStorage).join())).toContain('tarvo-person-sam');
});

test('a browser that stores nothing says so, and still opens the app', async ({ page, context, backend }) => {
  await context.addInitScript(() => {
    const refuse = () => {
      throw new DOMException('Blocked', 'SecurityError');
    };
    Object.defineProperty(window, 'localStorage', { get: refuse, configurable: true });
  });
  await page.goto(backend.url);
  await expect(page.getByText('This browser keeps nothing for Tarvo')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).click();
  await logIn(page, 'Nora');
  await expect(tabs(page)).toBeVisible();
});
