import { HOST } from '@/core/config/constants';
import { freshenToken } from '@/core/session/session';
import { reactiveTokenResponse } from '@/core/state/reactiveVariables';
import { inTime } from '@/core/timing/inTime';

/** Asks the proxy service, which has the token checked by the backend that is named. */
export async function authenticatedFetch(url: string, options: RequestInit = {}): Promise<Response> {
  await freshenToken();
  const answer = fetch(url, {
    method: 'GET',
    ...options,
    headers: {
      ...(options.headers as Record<string, string> | undefined),
      AuthorizationUrl: HOST,
      Authorization: `Bearer ${reactiveTokenResponse().accessToken}`,
      'Content-Type': 'application/json',
    },
  });
  return inTime(answer);
}

export const authenticatedPost = (url: string, body: unknown, options: RequestInit = {}): Promise<Response> =>
  authenticatedFetch(url, { method: 'POST', body: JSON.stringify(body), ...options });
