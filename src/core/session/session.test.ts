import { firstValueFrom } from 'rxjs';
import { expect, it, vi } from 'vitest';
import { changes, tellChange } from '@/core/data/changes';
import { createClient } from '@/core/data/client';
import { isStillThere } from '@/core/data/useCurrentUser';
import {
  reactiveApolloClient,
  reactiveAuthenticated,
  reactiveTokenResponse,
} from '@/core/state/reactiveVariables';
import { getItemSync, setItemSync } from '@/core/state/storage';
import { CurrentUserDocument } from '@/graphql/operations.generated';
import { signInAs, startTestBackend } from '@/testing/testBackend';
import type { Fault } from '../../../backend/server.ts';
import { signIn } from '../../../backend/testing.ts';
import { leaveForGood, logout, onLogout } from './logout';
import { freshenToken, getCachedAuthAsync, refreshCacheAuthAsync } from './session';
import { cacheAuthAsync } from './tokenRecord';

async function signedIn(fault: () => Fault | undefined = () => undefined) {
  const asked: string[] = [];
  const backend = await startTestBackend({
    fault: ({ path }) => {
      asked.push(path);
      return path.startsWith('/oauth/') ? fault() : undefined;
    },
  });
  signInAs(backend, 'Nora');
  await cacheAuthAsync(reactiveTokenResponse());
  const client = createClient();
  reactiveApolloClient(client);
  return { asked, backend, client };
}

const grow = (hours: number) =>
  reactiveTokenResponse({ ...reactiveTokenResponse(), issuedAt: Date.now() / 1000 - hours * 3600 });
const MONTH = 30 * 24;

it('replaces a token that is about to end once, however many requests wait for it', async () => {
  const { asked, client } = await signedIn();
  const { accessToken } = reactiveTokenResponse();
  grow(MONTH);
  const ask = () => client.query({ query: CurrentUserDocument, fetchPolicy: 'network-only' });
  const answers = await Promise.all([ask(), refreshCacheAuthAsync(), ask()]);
  expect(answers[0]).toMatchObject({ data: { currentUser: { firstName: 'Nora' } } });
  expect(asked.filter((path) => path === '/oauth/token')).toHaveLength(1);
  expect(reactiveTokenResponse().accessToken).not.toBe(accessToken);
});

it('renews a token of yesterday beside the requests, which go on with it', async () => {
  const renewal = Promise.withResolvers<void>();
  const { client } = await signedIn(() => ({ after: renewal.promise }));
  const { accessToken } = reactiveTokenResponse();
  grow(24);
  const answer = await client.query({ query: CurrentUserDocument });
  expect(answer).toMatchObject({ data: { currentUser: { firstName: 'Nora' } } });
  expect(reactiveTokenResponse().accessToken).toBe(accessToken);
  renewal.resolve();
  await expect.poll(() => reactiveTokenResponse().accessToken).not.toBe(accessToken);
});

it('keeps the session while the server is down', async () => {
  const { asked, client } = await signedIn(() => ({ status: 503 }));
  expect(await refreshCacheAuthAsync()).toBeUndefined();
  await client.query({ query: CurrentUserDocument });
  expect(asked).not.toContain('/oauth/revoke');
  expect(reactiveAuthenticated()).toBe(true);
});

it('ends the session when the server refuses to renew it', async () => {
  const { backend } = await signedIn();
  const sessions = backend.store.table('sessions');
  for (const { id } of sessions.all()) sessions.delete(id);
  await refreshCacheAuthAsync();
  await expect.poll(() => reactiveAuthenticated()).toBe(false);
  expect(localStorage.getItem('app-oauth-key')).toBeNull();
});

it('logs out: no token, no record, and every task has run although one fails', async () => {
  const { client } = await signedIn();
  await client.query({ query: CurrentUserDocument });
  const done = vi.fn();
  const leave = [onLogout(() => Promise.reject(new Error('no chat'))), onLogout(done)];
  await logout(done)();
  for (const forget of leave) forget();
  expect(done).toHaveBeenCalledTimes(2);
  expect(client.extract()).toEqual({});
  expect(Object.keys(localStorage)).toEqual(['app/installed']);
  expect(await getCachedAuthAsync()).toBeNull();
});

it('takes the newer tokens of another tab instead of its own', async () => {
  const { asked, backend } = await signedIn();
  const [own, newer] = [reactiveTokenResponse(), signIn(backend, 'person-nora')];
  const record = { ...own, accessToken: newer.access_token, refreshToken: newer.refresh_token };
  localStorage.setItem('app-oauth-key', JSON.stringify(record));
  grow(MONTH);
  await freshenToken();
  expect(reactiveTokenResponse().accessToken).toBe(newer.access_token);
  expect(asked).not.toContain('/oauth/token');
});

it('leaves alone whoever has signed in since, in another tab', async () => {
  const { backend } = await signedIn();
  const sams = JSON.stringify({ accessToken: signIn(backend, 'person-sam').access_token, session: 'sams' });
  localStorage.setItem('app-oauth-key', sams);
  localStorage.setItem('apollo-cache-persist', 'of Sam');
  await logout()();
  expect(localStorage.getItem('app-oauth-key')).toBe(sams);
  expect(localStorage.getItem('apollo-cache-persist')).toBe('of Sam');
});

it('stays signed in when the server fails to end the session', async () => {
  await signedIn(() => ({ status: 503 }));
  await expect(logout()()).rejects.toThrow('503');
  expect(reactiveAuthenticated()).toBe(true);
});

it.each([
  ['keeps the settings of an account that could not be deleted', false],
  ['forgets those of a deleted one, although the answer was lost', true],
])('%s', async (_, isDeleted) => {
  const { backend, client } = await signedIn();
  setItemSync('settings', 'own');
  const look = vi.fn(isStillThere);
  const deletion = leaveForGood(async () => {
    if (isDeleted)
      for (const { id } of backend.store.table('sessions').all()) backend.store.table('sessions').delete(id);
    throw new TypeError('Failed to fetch');
  }, look);
  await expect(deletion).rejects.toThrow('fetch');
  tellChange();
  if (!isDeleted) {
    await expect.poll(() => client.extract()).toHaveProperty('ROOT_QUERY.currentUser');
    await new Promise((resolve) => setTimeout(resolve));
    await logout()();
  }
  await expect.poll(() => localStorage.getItem('app-oauth-key')).toBeNull();
  await expect.poll(() => getItemSync('settings')).toBe(isDeleted ? undefined : 'own');

  // Whoever signs in next isn't taken for them.
  look.mockClear();
  const told = firstValueFrom(changes);
  tellChange();
  await told;
  expect(look).not.toHaveBeenCalled();
});
