import { createRequire } from 'node:module';
import type Pusher from 'pusher-js';
import { afterEach, expect, test } from 'vitest';
import { type Backend, startBackend } from '../server.ts';
import { ask, signIn } from '../testing.ts';

const Client: typeof Pusher = createRequire(import.meta.url)('pusher-js');

const CHANGED = `subscription DiscussionsChanged($userId: ID!) {
  userDiscussion(userId: $userId) { discussion { id name } deletedObjects { discussionId } }
}`;

let backend: Backend;
const clients: Pusher[] = [];
afterEach(async () => {
  for (const client of clients.splice(0)) client.disconnect();
  await backend.close();
});

async function subscribe(token: string, userId: string): Promise<string> {
  const response = await fetch(`${backend.url}/graphql`, {
    method: 'POST',
    headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json' },
    body: JSON.stringify({ query: CHANGED, variables: { userId } }),
  });
  expect(await response.json()).toHaveProperty('data');
  return response.headers.get('x-subscription-id') ?? '';
}

/** Joins a channel as the apps do, and gives what arrives on it one by one. */
function listen(token: string, channel: string) {
  const client = new Client('tarvo-local', {
    cluster: 'us3',
    wsHost: '127.0.0.1',
    wsPort: backend.port,
    forceTLS: false,
    enabledTransports: ['ws'],
    channelAuthorization: {
      transport: 'ajax',
      endpoint: `${backend.url}/api/v1/pusher_auth`,
      headers: { authorization: `Bearer ${token}` },
    },
  });
  clients.push(client);
  const joined = client.subscribe(channel);
  const events: unknown[] = [];
  const waiting: ((event: unknown) => void)[] = [];
  joined.bind('update', (event: unknown) => {
    const next = waiting.shift();
    if (next) next(event);
    else events.push(event);
  });
  return {
    client,
    ready: new Promise((resolve, reject) => {
      joined.bind('pusher:subscription_succeeded', resolve);
      joined.bind('pusher:subscription_error', reject);
    }),
    next: () =>
      events.length > 0 ? Promise.resolve(events.shift()) : new Promise((done) => waiting.push(done)),
  };
}

test("a change reaches every member's own channel, and nobody else's", async () => {
  backend = await startBackend({ demo: true });
  const [nora, sam] = ['person-nora', 'person-sam'].map((id) => signIn(backend, id).access_token) as [
    string,
    string,
  ];
  const channel = await subscribe(sam, 'person-sam');
  const late = await subscribe(sam, 'person-sam');
  await expect(listen(nora, channel).ready).rejects.toMatchObject({ status: 403 });

  const create =
    'mutation ($input: CreateDiscussionInput!) { createDiscussion(input: $input) { discussion { id } } }';
  const { data } = await ask<{ createDiscussion: { discussion: { id: string } } }>(backend, nora, create, {
    input: { name: '🏕️ Summer camp', userIds: ['person-sam'] },
  });
  const { id } = data.createDiscussion.discussion;

  // What happened before the channel was joined isn't lost.
  const events = listen(sam, channel);
  const seen = { discussion: { id, name: '🏕️ Summer camp' }, deletedObjects: null };
  expect(await events.next()).toEqual({ result: { data: { userDiscussion: seen } }, more: true });

  const remove =
    'mutation ($input: DestroyUserDiscussionInput!) { destroyUserDiscussion(input: $input) { deleted } }';
  await ask(backend, nora, remove, { input: { discussionId: id, userIds: ['person-sam'] } });
  const gone = { discussion: null, deletedObjects: { discussionId: id } };
  expect(await events.next()).toMatchObject({ result: { data: { userDiscussion: gone } } });
  // Whoever comes back only now learns no more of a folder that isn't theirs any longer.
  expect(await listen(sam, late).next()).toMatchObject({ result: { data: { userDiscussion: gone } } });

  events.client.unsubscribe(channel);
  await expect.poll(() => backend.store.table('subscriptions').get(channel)).toBeUndefined();
});

test('an app hears of its own changes by their answers only, and another device of its person at once', async () => {
  backend = await startBackend({ demo: true });
  const [nora, sam] = ['person-nora', 'person-sam'].map((id) => signIn(backend, id).access_token) as [
    string,
    string,
  ];
  const phone = listen(nora, await subscribe(nora, 'person-nora'));
  const tablet = listen(nora, await subscribe(nora, 'person-nora'));
  await Promise.all([phone.ready, tablet.ready]);
  const [folder] = backend.store.table('folders').where('name', '🎒 School');
  const rename = (token: string, name: string, extensions = {}) => {
    const edit = 'mutation ($input: EditDiscussionInput!) { editDiscussion(input: $input) { __typename } }';
    return ask(backend, token, edit, { input: { discussionId: folder?.id, name } }, extensions);
  };
  await rename(nora, 'By Nora', { socketId: phone.client.connection.socket_id });
  await rename(sam, 'By Sam');
  const named = (name: string) => ({ result: { data: { userDiscussion: { discussion: { name } } } } });
  expect(await tablet.next()).toMatchObject(named('By Nora'));
  expect(await phone.next()).toMatchObject(named('By Sam'));
});
