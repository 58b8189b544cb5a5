// Pages that open beside the app know by a token who opens them.
import { randomUUID } from 'node:crypto';
import type { Person } from '../records.ts';
import type { Service } from '../service.ts';
import { hashToken, randomToken } from './secrets.ts';

const LASTS_MS = 30 * 60_000;

type Known = Pick<Service, 'store' | 'now'>;

export function issueWebviewToken({ store, now }: Known, personId: string): string {
  const token = randomToken();
  store.table('webviewTokens').put({
    id: randomUUID(),
    personId,
    tokenHash: hashToken(token),
    expiresAt: new Date(now().getTime() + LASTS_MS).toISOString(),
  });
  return token;
}

/** The person for whom a token was made. */
export function holderOf({ store, now }: Known, token: string): Person | undefined {
  const [known] = store.table('webviewTokens').where('tokenHash', hashToken(token));
  return known && known.expiresAt >= now().toISOString()
    ? store.table('people').get(known.personId)
    : undefined;
}

/** The same for the token in an address, which is good for one visit. */
export function spendWebviewToken({ store, now }: Known, { searchParams }: URL): Person | undefined {
  const token = searchParams.get('authenticated_webview_token') ?? '';
  const person = holderOf({ store, now }, token);
  for (const { id } of store.table('webviewTokens').where('tokenHash', hashToken(token)))
    store.table('webviewTokens').delete(id);
  return person;
}
