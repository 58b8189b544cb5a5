// What strangers, broken apps and other web pages can send.
import { randomUUID } from 'node:crypto';
import { afterEach, expect, test, vi } from 'vitest';
import { WebSocket } from 'ws';
import { type Backend, startBackend } from './server.ts';
import { LARGEST_SHARE } from './storage/shares.ts';
import { ask, heldBytes, signIn } from './testing.ts';

const CHANGED =
  'subscription ($userId: ID!) { userDiscussion(userId: $userId) { deletedObjects { discussionId } } }';

let backend: Backend;
afterEach(() => backend.close());

const me = (token: string) => ask(backend, token, '{ currentUser { id } }');
const post = (path: string, body: string, headers: Record<string, string> = {}) =>
  fetch(`${backend.url}${path}`, { method: 'POST', body, headers });

test('rubbish ends nothing, at no entrance', async () => {
  backend = await startBackend({ demo: true });
  const socket = new WebSocket(`${backend.url.replace('http', 'ws')}/app/tarvo-local`);
  await new Promise((open) => socket.on('open', open));
  const closed = new Promise((close) => socket.on('close', close));
  for (const data of [null, 1, 'x', [], { channel: { toString: 1 } }, { channel: [], auth: {} }])
    for (const event of ['pusher:subscribe', 'pusher:unsubscribe', null])
      socket.send(JSON.stringify({ event, data }));
  for (const text of ['', 'null', '{', '[[', '"']) socket.send(text);
  const authorization = `Bearer ${signIn(backend, 'person-nora').access_token}`;
  const entrances = [
    '/graphql',
    '/oauth/token',
    '/oauth/authorize',
    '/api/v1/pusher_auth',
    '/v3/partner_recipe',
  ];
  for (const path of entrances)
    for (const body of ['', '{', '[]', 'null', '{"query":1,"variables":3}', '%', '\0'])
      expect((await post(path, body, { authorization })).status).toBeLessThan(500);
  socket.close();
  await closed;
  const { access_token } = signIn(backend, 'person-nora');
  expect(await me(access_token)).toEqual({ data: { currentUser: { id: 'person-nora' } } });
});

test('long forms, deep questions and strangers get no work done', async () => {
  backend = await startBackend({ demo: true });
  expect((await post('/oauth/token', 'a='.padEnd(100_000, 'a&'))).status).toBe(413);
  expect(await (await post('/graphql', '{'.padEnd(100_000, ' '))).json()).toMatchObject({
    errors: [{ message: 'Authenticated user required' }],
  });
  const { access_token } = signIn(backend, 'person-nora');
  const nested = (levels: number): string =>
    levels
      ? `... on ListItem { list { ... on CheckList { items { nodes { ${nested(levels - 1)} } } } } }`
      : '__typename';
  const [list] = backend.store.table('lists').where('name', 'Packing list');
  const items = backend.store.table('items');
  const [item] = items.where('listId', list?.id ?? '');
  for (let copy = 0; copy < 200 && item; copy += 1) items.put({ ...item, id: `copy-${copy}` });
  const asked = (levels: number) =>
    ask(backend, access_token, `{ listItems(first: 1000) { nodes { ${nested(levels)} } } }`);
  expect((await asked(5)).errors).toEqual([{ message: expect.stringMatching(/deep/) }]);
  expect((await asked(3)).errors).toEqual([
    expect.objectContaining({ message: expect.stringMatching(/too much/) }),
  ]);
  expect((await asked(1)).errors).toBeUndefined();
  expect((await ask(backend, access_token, `{ currentUser { ${'id '.repeat(5000)} } }`)).errors).toEqual([
    expect.objectContaining({ message: expect.stringMatching(/tokens/) }),
  ]);
  const endless = new URLSearchParams({ do: 'signUp', email: `a@${'.'.repeat(60_000)} ` });
  const start = performance.now();
  await post('/oauth/authorize?client_id=tarvo-app', `${endless}`, {
    'content-type': 'application/x-www-form-urlencoded',
  });
  expect(performance.now() - start).toBeLessThan(2000);
});

test('long texts and lists are refused before any work is done, wherever a request holds them', async () => {
  backend = await startBackend({ demo: true });
  const { access_token } = signIn(backend, 'person-nora');
  const refusal = async (query: string, variables = {}) =>
    (await ask(backend, access_token, query, variables)).errors?.map(({ message }) => message);
  const words = 'a '.repeat(501);
  const tooLong = [expect.stringMatching(/^"a a .*…" is too long. It may have 1,000 characters.$/)];
  expect(await refusal(`{ search(term: "${words}") { __typename } }`)).toEqual(tooLong);
  const schedule =
    'mutation ($input: CreateTaskScheduleInput!) { createTaskSchedule(input: $input) { __typename } }';
  const [list] = backend.store.table('lists').where('kind', 'TaskList');
  const taskScheduleInput = { listId: list?.id, name: 'x', rrule: words };
  expect(await refusal(schedule, { input: { taskScheduleInput } })).toEqual(tooLong);
  const add = 'mutation ($input: CreateBulkTasksInput!) { createBulkTasks(input: $input) { __typename } }';
  const itemsInput = Array(5001).fill({ name: 'x' });
  expect(await refusal(add, { input: { listId: list?.id, itemsInput } })).toEqual([
    '5,001 are too many at once. 5,000 are possible.',
  ]);
  const write = 'mutation ($input: CreateNoteInput!) { createNote(input: $input) { __typename } }';
  expect(await refusal(write, { input: { input: { discussionId: list?.folderId, body: words } } })).toBe(
    undefined,
  );
});

test('one long text fills no answer, and many long questions are not all remembered', async () => {
  backend = await startBackend({ demo: true });
  const { access_token } = signIn(backend, 'person-nora');
  const [note] = backend.store.table('notes').all();
  backend.store.table('notes').update(note?.id ?? '', { body: 'x'.repeat(1e6) });
  const times = (count: number) => Array.from({ length: count }, (_, index) => `a${index}: body`).join(' ');
  const read = (count: number) =>
    ask(backend, access_token, `{ note(id: "${note?.id}") { ${times(count)} } }`);
  expect((await read(3)).errors).toBeUndefined();
  expect((await read(30)).errors).toEqual([
    expect.objectContaining({ message: 'This asks for too much at once' }),
  ]);
  const before = heldBytes();
  for (let count = 0; count < 60; count += 1)
    await ask(backend, access_token, `{ currentUser { ${'id '.repeat(4900)} a${count}: id } }`);
  expect(heldBytes() - before).toBeLessThan(40e6);
});

test('a request makes a few changes, and all of them or none', async () => {
  backend = await startBackend({ demo: true });
  const { access_token } = signIn(backend, 'person-nora');
  const rename = (name: string) => `editUser(input: { user: { firstName: "${name}" } }) { user { id } }`;
  const change = async (text: string) => {
    const { errors } = await ask(backend, access_token, text);
    return [errors?.[0]?.message, backend.store.table('people').get('person-nora')?.firstName];
  };
  const many = ['a', 'b', 'c'].map((name) => `${name}: ${rename(name)}`).join(' ');
  const hidden = `mutation { ...Some ... { d: ${rename('d')} e: ${rename('e')} f: ${rename('f')} } }`;
  expect(await change(`${hidden} fragment Some on Mutation { ${many} }`)).toEqual([
    'A request may make 5 changes at most',
    'Nora',
  ]);
  const failing = 'destroyNote(input: { id: "nowhere" }) { noteId }';
  expect(await change(`mutation { ${rename('Eleanor')} ${failing} }`)).toEqual([expect.any(String), 'Nora']);
  expect(await change(`mutation { ${many} }`)).toEqual([undefined, 'c']);
});

test('who has written more than anybody needs reads so, in a note and in a chat, and others write on', async () => {
  backend = await startBackend({ demo: true });
  const { store } = backend;
  const [membership] = store.table('memberships').where('personId', 'person-nora');
  const folder = store.table('folders').get(membership?.folderId);
  const name = 'x'.repeat(LARGEST_SHARE - 10_000);
  store.transaction(
    () => store.table('families').put({ id: 'f', name, makerId: 'x' }),
    store.table('people').get('person-nora'),
  );
  const write = async (person: string) => {
    const { access_token } = signIn(backend, person);
    const input = { discussionId: folder?.id, name: 'x', body: 'x'.repeat(10_000) };
    const create = 'mutation ($input: NoteInput!) { createNote(input: { input: $input }) { __typename } }';
    const { errors } = await ask(backend, access_token, create, { input });
    const said = await post(
      `/chat/${folder?.externalChatId}/messages`,
      JSON.stringify({ id: randomUUID(), text: 'x'.repeat(10_000) }),
      { authorization: `Bearer ${access_token}` },
    );
    return [errors?.[0]?.message, said.status, ((await said.json()) as { error?: string }).error];
  };
  const full = expect.stringContaining('Please delete something first.');
  expect(await write('person-nora')).toEqual([full, 413, full]);
  expect(await write('person-sam')).toEqual([undefined, 200, undefined]);
});

test('a full disk refuses changes in a sentence, as a fault that passes, and leaves notes readable', async () => {
  backend = await startBackend({ demo: true });
  const { access_token } = signIn(backend, 'person-nora');
  const [note] = backend.store.table('notes').all();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(backend.store, 'wrote').mockImplementation((_table, _id, _row, undo) => {
    undo();
    throw Object.assign(new Error('database or disk is full'), { code: 'ERR_SQLITE_ERROR', errcode: 13 });
  });
  const send = async (query: string) => {
    const headers = { authorization: `Bearer ${access_token}` };
    const response = await post('/graphql', JSON.stringify({ query }), headers);
    return [response.status, await response.json()];
  };
  expect(await send(`mutation { destroyNote(input: { id: "${note?.id}" }) { noteId } }`)).toEqual([
    500,
    { error: expect.stringContaining('no room left') },
  ]);
  expect(await send(`{ note(id: "${note?.id}") { name } }`)).toEqual([
    200,
    { data: { note: { name: note?.name } } },
  ]);
  vi.restoreAllMocks();
});

test('another web page can neither sign in by a tap nor read letters', async () => {
  backend = await startBackend({ demo: true });
  for (const path of ['/oauth/authorize?response_type=code', '/mailbox', '/orders?id=1']) {
    const response = await fetch(`${backend.url}${path}`);
    expect([path, response.headers.get('access-control-allow-origin')]).toEqual([path, null]);
  }
});

test('a new password signs out all others, on their live connections and open pages too', async () => {
  backend = await startBackend({ demo: true });
  const [own, other] = [signIn(backend, 'person-nora'), signIn(backend, 'person-nora')];
  const subscribe = (token: string) => ask(backend, token, CHANGED, { userId: 'person-nora' });
  for (const { access_token } of [own, other]) await subscribe(access_token);
  const open = 'mutation { createAuthenticatedWebviewToken(input: {}) { authenticatedWebviewToken } }';
  const { data } = await ask<{ createAuthenticatedWebviewToken: object }>(backend, other.access_token, open);
  const [token] = Object.values(data.createAuthenticatedWebviewToken);
  const user = '{ password: "correct horse", passwordConfirmation: "correct horse" }';
  const change = `mutation { editUser(input: { user: ${user} }) { user { id } } }`;
  expect((await ask(backend, own.access_token, change)).errors).toBeUndefined();
  expect(await me(own.access_token)).toHaveProperty('data.currentUser');
  expect(await me(other.access_token)).toHaveProperty('errors');
  const page = await fetch(`${backend.url}/webview/auth?authenticated_webview_token=${token}`);
  expect(page.status).toBe(403);

  const [folder] = backend.store.table('memberships').where('personId', 'person-nora');
  const input = `{ discussionId: "${folder?.folderId}", name: "Home" }`;
  await ask(backend, own.access_token, `mutation { editDiscussion(input: ${input}) { __typename } }`);
  await expect.poll(() => backend.store.table('subscriptions').size).toBe(1);
});
