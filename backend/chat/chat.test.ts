import { createRequire } from 'node:module';
import type Pusher from 'pusher-js';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { type Backend, startBackend } from '../server.ts';
import { ask, signIn } from '../testing.ts';

const Client: typeof Pusher = createRequire(import.meta.url)('pusher-js');

let backend: Backend;
let tokens: Record<string, string>;
let chat: string;
let folderId: string;

beforeEach(async () => {
  backend = await startBackend({ demo: true });
  const { store } = backend;
  tokens = Object.fromEntries(
    ['nora', 'sam', 'rose'].map((name) => [name, signIn(backend, `person-${name}`).access_token]),
  );
  const folder = store
    .table('folders')
    .all()
    .find(({ name }) => name.includes('School'));
  [chat, folderId] = [folder?.externalChatId ?? '', folder?.id ?? ''];
  for (const { id } of store.table('messages').where('folderId', folderId))
    store.table('messages').delete(id);
});
afterEach(() => backend.close());

// biome-ignore lint/suspicious/noExplicitAny: answers are read field by field
async function call(name: string, method: string, path: string, body?: object): Promise<any> {
  const response = await fetch(`${backend.url}/chat/${chat}/${path}`, {
    method,
    headers: { authorization: `Bearer ${tokens[name]}` },
    body: body && JSON.stringify(body),
  });
  return response.ok ? response.json() : response.status;
}
const idOf = (name: string) => `message-${name}-0000000000`;
const send = (name: string, id: string, rest: object = {}) =>
  call(name, 'POST', 'messages', { id: idOf(id), text: id, ...rest });
const texts = (messages: { text: string }[]) => messages.map(({ text }) => text);

async function hear(name: string) {
  const client = new Client('tarvo-local', {
    ...{
      cluster: 'us3',
      wsHost: '127.0.0.1',
      wsPort: backend.port,
      forceTLS: false,
      enabledTransports: ['ws'],
    },
    channelAuthorization: {
      transport: 'ajax',
      endpoint: `${backend.url}/api/v1/pusher_auth`,
      headers: { authorization: `Bearer ${tokens[name]}` },
    },
  });
  const channel = client.subscribe(`private-chat-${chat}`);
  const heard: string[] = [];
  channel.bind('message', ({ text }: { text: string }) => heard.push(text));
  await new Promise((resolve, reject) => {
    channel.bind('pusher:subscription_succeeded', resolve);
    channel.bind('pusher:subscription_error', reject);
  }).catch((error) => {
    client.disconnect();
    throw error;
  });
  return { heard, leave: () => client.disconnect() };
}

test('a message that is sent twice is one; its place, changes and replies are told by number', async () => {
  const first = await send('nora', 'one');
  expect(await send('nora', 'one')).toEqual(first);
  expect(await send('sam', 'one')).toBe(400);
  await send('sam', 'two');
  const { messages, number } = await call('sam', 'GET', 'messages');
  expect(texts(messages)).toEqual(['one', 'two']);

  await send('sam', 'reply', { thread: idOf('one') });
  await call('sam', 'DELETE', `messages/${idOf('two')}`);
  for (const method of ['POST', 'POST', 'DELETE', 'POST'])
    await call('sam', method, `messages/${idOf('one')}/reactions/heart`);
  expect(await call('sam', 'PUT', `messages/${idOf('one')}`, { text: 'mine' })).toBe(403);
  await call('nora', 'PUT', `messages/${idOf('one')}`, { text: 'first' });
  const missed = await call('nora', 'GET', `messages?since=${number}`);
  expect(missed.messages).toMatchObject([
    { text: 'reply', thread: idOf('one') },
    { text: '', deleted: true },
    { text: 'first', edited: true, replies: 1, reactions: [{ personId: 'person-sam', kind: 'heart' }] },
  ]);
  expect(texts((await call('nora', 'GET', 'messages')).messages)).toEqual(['first', '']);
});

test('unread messages are counted until they are read, own ones and those of the chat itself never', async () => {
  const unread = async (name: string) => {
    const query = `{ discussion(id: "${folderId}") { unreadCount lastMessage } }`;
    return (await ask<{ discussion: object }>(backend, tokens[name] ?? '', query)).data.discussion;
  };
  const { number } = await send('sam', 'one');
  await send('sam', 'two');
  const invite =
    'mutation ($input: InviteGuestUsersInput!) { inviteGuestUsers(input: $input) { __typename } }';
  await ask(backend, tokens.nora ?? '', invite, {
    input: { discussionId: folderId, userIds: ['person-rose'] },
  });
  expect(await unread('nora')).toEqual({ unreadCount: 2, lastMessage: 'two' });
  expect(await unread('sam')).toMatchObject({ unreadCount: 0 });
  expect(await unread('rose')).toMatchObject({ unreadCount: 0 });
  await call('nora', 'POST', 'read', { number });
  expect(await unread('nora')).toMatchObject({ unreadCount: 1 });
});

test('whoever is not in a folder reads, writes and hears nothing there, from the moment of leaving', async () => {
  expect(await send('rose', 'hello')).toBe(404);
  expect(await call('rose', 'GET', 'messages')).toBe(404);
  await expect(hear('rose')).rejects.toMatchObject({ status: 403 });
  const [sam, nora] = [await hear('sam'), await hear('nora')];
  await send('nora', 'one');
  await expect.poll(() => sam.heard).toEqual(['one']);
  const remove =
    'mutation ($input: DestroyUserDiscussionInput!) { destroyUserDiscussion(input: $input) { deleted } }';
  await ask(backend, tokens.nora ?? '', remove, {
    input: { discussionId: folderId, userIds: ['person-sam'] },
  });
  await send('nora', 'two');
  await expect.poll(() => nora.heard).toEqual(['one', 'Nora removed Sam', 'two']);
  expect(sam.heard).toEqual(['one']);
  for (const listener of [sam, nora]) listener.leave();
});
