import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { get, type IncomingMessage } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, afterEach, expect, test } from 'vitest';
import { type Backend, type Fault, startBackend } from './server.ts';
import { ask, signIn } from './testing.ts';

let backend: Backend;
const folder = mkdtempSync(join(tmpdir(), 'server-'));
afterEach(() => backend.close());
afterAll(() => rmSync(folder, { recursive: true }));

test('other origins can read every answer, also a failed one', async () => {
  backend = await startBackend();
  const asked = {
    method: 'OPTIONS',
    headers: { 'access-control-request-headers': 'authorization,tarvo-version' },
  };
  const preflight = await fetch(`${backend.url}/graphql`, asked);
  expect(preflight.headers.get('access-control-allow-headers')).toBe('authorization,tarvo-version');
  for (const path of ['/oauth/token', '/proxy/weather', '/nowhere', '/%zz']) {
    const response = await fetch(`${backend.url}${path}`, {
      method: path === '/oauth/token' ? 'POST' : 'GET',
    });
    expect([path, response.ok]).toEqual([path, false]);
    expect(response.headers.get('access-control-allow-origin')).toBe('*');
    expect(await response.json()).toHaveProperty('error');
  }
});

test('one address serves the app and the service, and data outlives a restart', async () => {
  const staticDir = join(folder, 'app');
  mkdirSync(staticDir);
  writeFileSync(join(staticDir, 'index.html'), 'the app');
  const start = () => startBackend({ file: join(folder, 'tarvo.db'), demo: true, staticDir });
  const text = async (path: string) => (await fetch(`${backend.url}${path}`)).text();
  backend = await start();
  expect(await text('/auth?code=1')).toBe('the app');
  expect(await text('/%2e%2e%2ftarvo.db')).toBe('the app');
  expect((await fetch(`${backend.url}/_expo/static/js/web/former.js`)).status).toBe(404);
  expect(await text('/privacy')).toContain('Privacy');
  const token = signIn(backend, 'person-nora').access_token;
  await ask(
    backend,
    token,
    'mutation { editUser(input: { user: { firstName: "Eleanor" } }) { user { id } } }',
  );
  await backend.close();
  backend = await start();
  expect((await ask(backend, token, '{ currentUser { firstName } }')).data).toEqual({
    currentUser: { firstName: 'Eleanor' },
  });
});

test('long answers travel packed to whoever can open them', async () => {
  backend = await startBackend();
  const read = async (encoding: string) => {
    const response = await fetch(`${backend.url}/terms`, { headers: { 'accept-encoding': encoding } });
    return [response.headers.get('content-encoding'), await response.text()];
  };
  const [[packed, text], [plain, same]] = [await read('gzip, br'), await read('identity')];
  expect([packed, plain]).toEqual(['gzip', null]);
  expect(text).toBe(same);
});

test("nobody reads a family's letters in a browser; unknown names lead to the service's address", async () => {
  backend = await startBackend();
  const ask = (path: string, headers: Record<string, string>) =>
    new Promise<IncomingMessage>((done) => get(`${backend.url}${path}`, { headers }, done));
  const { port } = backend;
  // As a proxy on the same computer asks for everybody.
  expect((await ask('/mailbox', { host: `localhost:${port}` })).statusCode).toBe(403);
  const stranger = await ask('/', { host: `<b>home.lan:${port}` });
  expect(stranger.statusCode).toBe(421);
  const page = Buffer.concat(await stranger.toArray()).toString();
  expect(page).toContain('TARVO_PUBLIC_URL');
  expect(page).not.toContain('<b>');
});

test('what the assistant was asked for is written after a restart', async () => {
  const start = () => startBackend({ file: join(folder, 'ai.db'), demo: true, open: true });
  backend = await start();
  const token = signIn(backend, 'person-nora').access_token;
  const create =
    'mutation ($input: CreateDiscussionInput!) { createDiscussion(input: $input) { discussion { id } } }';
  const input = { name: '💬 Preparing...', prompt: 'A weekend in a tent' };
  const { data } = await ask<{ createDiscussion: { discussion: { id: string } } }>(backend, token, create, {
    input,
  });
  await backend.close();
  backend = await start();
  const made = () => backend.store.table('folders').get(data.createDiscussion.discussion.id);
  await expect.poll(() => made()?.name).toMatch(/weekend in a tent/i);
  expect(backend.store.table('aiRequests').size).toBe(0);
});

test('a test can make answers fail, come late and in another order', async () => {
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  const faults: Record<string, Fault> = {
    Slow: { after: held },
    Wrong: { error: 'No such luck' },
    Closed: { status: 503 },
  };
  backend = await startBackend({ demo: true, fault: ({ operationName = '' }) => faults[operationName] });
  const token = signIn(backend, 'person-nora').access_token;
  const send = (operationName: string) =>
    fetch(`${backend.url}/graphql`, {
      method: 'POST',
      headers: { authorization: `Bearer ${token}` },
      body: JSON.stringify({ operationName, query: `query ${operationName} { currentUser { id } }` }),
    });
  const order: string[] = [];
  const slow = send('Slow').then(() => order.push('slow'));
  await send('Quick').then(() => order.push('quick'));
  release();
  await slow;
  expect(order).toEqual(['quick', 'slow']);
  expect(await (await send('Wrong')).json()).toMatchObject({ errors: [{ message: 'No such luck' }] });
  expect((await send('Closed')).status).toBe(503);
});
