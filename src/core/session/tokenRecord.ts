import { randomUUID } from 'expo-crypto';
import {
  reactiveAuthenticated,
  reactiveLoggingInStatus,
  reactiveTokenResponse,
  type TokenResponse,
} from '@/core/state/reactiveVariables';
import { deleteItem, deleteSecureItem, getSecureItem, setSecureItem } from '@/core/state/storage';
import { stripNonAlphanumeric } from '@/core/texts/formatting';
import { inTime } from '@/core/timing/inTime';
import { authSessionConfig, authSessionDiscovery } from './oauth';

const KEY = 'app/oauth/key';
/** As the store of a browser names it. */
export const STORED_AS = stripNonAlphanumeric(KEY, '-');

export async function readStoredToken(): Promise<TokenResponse | null> {
  const text = await getSecureItem(KEY);
  return text ? JSON.parse(text) : null;
}

/** Makes a new record current, which signs the user in at once, and then stores it. */
export async function cacheAuthAsync(answer: TokenResponse): Promise<void> {
  // Its age is judged by this device's clock, which may differ from the server's.
  const record = {
    ...answer,
    issuedAt: Math.floor(Date.now() / 1000),
    // A renewal goes on with the one there is, also with none, as in a record of an old build.
    session: 'session' in answer ? answer.session : randomUUID(),
  };
  deleteItem('planIdFromSignup', false).catch(() => {});
  reactiveLoggingInStatus('idle');
  reactiveTokenResponse(record);
  reactiveAuthenticated(record.accessToken !== '');
  await setSecureItem(KEY, JSON.stringify(record));
}

/** Tabs of a browser share the record: in another one, somebody else may have signed in since. */
export async function isStoredByOthers(): Promise<boolean> {
  const stored = await readStoredToken();
  return stored !== null && stored.session !== reactiveTokenResponse().session;
}

export async function revokeSessionToken(): Promise<void> {
  const { accessToken } = reactiveTokenResponse();
  if (!accessToken) return;
  const request = fetch(authSessionDiscovery.revocationEndpoint, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: new URLSearchParams({ token: accessToken, client_id: authSessionConfig.clientId }).toString(),
  });
  const { status, ok } = await inTime(request);
  if (!ok) throw new Error(`The session was not ended: status ${status}`);
  if (!(await isStoredByOthers())) await forgetToken();
}

export async function forgetToken(): Promise<void> {
  await deleteSecureItem(KEY);
  reactiveTokenResponse({ accessToken: '', refreshToken: '' });
  reactiveAuthenticated(false);
}
