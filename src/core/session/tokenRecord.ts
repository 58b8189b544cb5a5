import { revokeAsync } from 'expo-auth-session';
import {
  reactiveAuthenticated,
  reactiveLoggingInStatus,
  reactiveTokenResponse,
  type TokenResponse,
} from '@/core/state/reactiveVariables';
import { deleteItem, deleteSecureItem, getSecureItem, setSecureItem } from '@/core/state/storage';
import { authSessionConfig, authSessionDiscovery } from './oauth';

const KEY = 'app/oauth/key';

export async function readStoredToken(): Promise<TokenResponse | null> {
  const text = await getSecureItem(KEY);
  return text ? JSON.parse(text) : null;
}

/** Makes a new record current, which signs the user in at once, and then stores it. */
export async function cacheAuthAsync(answer: TokenResponse): Promise<void> {
  // Its age is judged by this device's clock, which may differ from the server's.
  const record = { ...answer, issuedAt: Math.floor(Date.now() / 1000) };
  deleteItem('planIdFromSignup', false).catch(() => {});
  reactiveLoggingInStatus('idle');
  reactiveTokenResponse(record);
  reactiveAuthenticated(record.accessToken !== '');
  await setSecureItem(KEY, JSON.stringify(record));
}

export async function revokeSessionToken(): Promise<void> {
  const { accessToken } = reactiveTokenResponse();
  if (!accessToken) return;
  await revokeAsync({ token: accessToken, clientId: authSessionConfig.clientId }, authSessionDiscovery);
  await forgetToken();
}

export async function forgetToken(): Promise<void> {
  await deleteSecureItem(KEY);
  reactiveTokenResponse({ accessToken: '', refreshToken: '' });
  reactiveAuthenticated(false);
}
