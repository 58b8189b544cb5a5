// Pages that open beside the app know by a token who opens them.
import { randomUUID } from 'node:crypto';
import type { Context } from '../context.ts';
import type { Person, WebviewToken } from '../records.ts';
import type { Service } from '../service.ts';
import { hashToken, randomToken } from './secrets.ts';

const LASTS_MS = 30 * 60_000;

type TokenService = Pick<Service, 'store' | 'now'>;

function issue(
  { store }: Pick<TokenService, 'store'>,
  fields: Omit<WebviewToken, 'id' | 'tokenHash'>,
): string {
  const token = randomToken();
  store.table('webviewTokens').put({ ...fields, id: randomUUID(), tokenHash: hashToken(token) });
  return token;
}

export function issueWebviewToken({ store, viewer, chainId = '', now }: Context): string {
  const expiresAt = new Date(now().getTime() + LASTS_MS).toISOString();
  return issue({ store }, { personId: viewer.id, chainId, expiresAt });
}

function find({ store, now }: TokenService, token: string): WebviewToken | undefined {
  const [record] = store.table('webviewTokens').where('tokenHash', hashToken(token));
  const isSignedIn = record && store.table('sessions').where('chainId', record.chainId).length > 0;
  return isSignedIn && record.expiresAt >= now().toISOString() ? record : undefined;
}

/** The person for whom a token was made, until the sign-in ends that asked for it. */
export const holderOf = (service: TokenService, token: string): Person | undefined =>
  service.store.table('people').get(find(service, token)?.personId);

/**
 * Who opens a page. The token in its address is good for one visit; the forms of the page say a key instead, which
 * lasts no longer.
 */
export function openPage(
  service: TokenService,
  { searchParams }: URL,
): { person: Person; key: string } | undefined {
  const { store } = service;
  const record = find(service, searchParams.get('authenticated_webview_token') ?? '');
  const person = store.table('people').get(record?.personId);
  if (!record || !person) return undefined;
  store.table('webviewTokens').delete(record.id);
  return { person, key: issue(service, record) };
}
