import { refreshAsync, TokenError, TokenResponse as TokenState } from 'expo-auth-session';
import { changes, tellFailure } from '@/core/data/changes';
import { currentTimeZone } from '@/core/dates/deviceTimeZone';
import {
  reactiveAuthenticated,
  reactiveTokenResponse,
  type TokenResponse,
} from '@/core/state/reactiveVariables';
import { inTime } from '@/core/timing/inTime';
import { watchStored } from '@/platform/storage/watchStored';
import { logout, startAnew } from './logout';
import { authSessionConfig, authSessionDiscovery } from './oauth';
import { cacheAuthAsync, isStoredByOthers, readStoredToken, STORED_AS } from './tokenRecord';

let running: Promise<TokenResponse | undefined> | undefined;

/** Callers that come while a refresh runs share it. Without a result the user stays, or is being logged out. */
export function refreshCacheAuthAsync(): Promise<TokenResponse | undefined> {
  running ??= refresh().finally(() => {
    running = undefined;
  });
  return running;
}

/** Takes over what another tab has stored: newer tokens, the end of the session, or another person's. */
async function catchUp(): Promise<void> {
  const stored = await readStoredToken().catch(() => null);
  if (stored?.session !== reactiveTokenResponse().session) startAnew();
  else if (stored) reactiveTokenResponse(stored);
}

/** Once for each page. */
export const followOtherTabs = (): void =>
  watchStored((key) => {
    if (key === STORED_AS || key === '') catchUp();
  });

async function refresh(): Promise<TokenResponse | undefined> {
  if (await isStoredByOthers().catch(() => false)) {
    startAnew();
    return undefined;
  }
  const stored = await readStoredToken().catch(() => null);
  if (stored && stored.refreshToken !== reactiveTokenResponse().refreshToken) {
    reactiveTokenResponse(stored);
    reactiveAuthenticated(true);
    if (!isStale(stored)) return stored;
  }
  const { refreshToken, session } = reactiveTokenResponse();
  // Whoever has logged out or signed in anew meanwhile is left alone.
  const isCurrent = () => reactiveTokenResponse().refreshToken === refreshToken;
  try {
    // Travellers take their days with them.
    const extraParams = { timeZone: currentTimeZone() };
    const request = refreshAsync({ ...authSessionConfig, extraParams, refreshToken }, authSessionDiscovery);
    const answer = await inTime(request);
    if (!isCurrent()) return undefined;
    const record: TokenResponse = {
      ...answer.getRequestConfig(),
      refreshToken: answer.refreshToken ?? refreshToken,
      session,
    };
    await cacheAuthAsync(record);
    return record;
  } catch (error) {
    console.warn('The session could not be refreshed', error);
    // Only a refusal ends the session; a server that is down may take the same token later.
    const refused = !refreshToken || (error instanceof TokenError && error.code.startsWith('invalid_'));
    if (!refused) {
      // As long as the token works, nobody misses the next one.
      if (isStale(reactiveTokenResponse())) tellFailure();
    } else if (isCurrent()) logout()().catch((reason) => console.warn('The logout failed', reason));
    return undefined;
  }
}

/** At a start without a connection, the stored session may be too old to be used before it is renewed. */
const isSuspended = () => reactiveTokenResponse().accessToken !== '' && !reactiveAuthenticated();
changes.subscribe(() => {
  if (isSuspended()) refreshCacheAuthAsync();
});

const isStale = (record: TokenResponse): boolean => !TokenState.isTokenFresh(record as TokenState);

/** The time zone travels with the renewal. */
const RENEWED_AFTER_SECONDS = 2 * 60 * 60;
const isOld = ({ issuedAt = 0 }: TokenResponse): boolean =>
  Date.now() / 1000 - issuedAt > RENEWED_AFTER_SECONDS;

/**
 * Replaces a token in time, so that a tablet left on overnight goes on working. Only for one that has ended is there
 * something to wait for.
 */
export function freshenToken(): Promise<unknown> | undefined {
  const record = reactiveTokenResponse();
  if (!record.accessToken || !(isOld(record) || isStale(record))) return undefined;
  const renewal = refreshCacheAuthAsync();
  return isStale(record) ? renewal : undefined;
}

export async function getCachedAuthAsync(): Promise<TokenResponse | null> {
  const record = await readStoredToken();
  if (!record) return null;
  reactiveTokenResponse(record);
  if (isStale(record)) return (await refreshCacheAuthAsync()) ?? null;
  reactiveAuthenticated(true);
  return record;
}
