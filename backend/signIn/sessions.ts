// Signed-in apps: an access token for the requests and a refresh token for the next pair.
import { randomUUID } from 'node:crypto';
import type { Person, Session } from '../records.ts';
import type { Store } from '../storage/store.ts';
import { hashToken, randomToken } from './secrets.ts';

/** A shopping list opens also where there is no reception. */
const ACCESS_SECONDS = 30 * 24 * 60 * 60;
/** Requests with a replaced pair may still be on their way, or come from another tab. */
const GRACE_SECONDS = 24 * 60 * 60;

export interface Tokens {
  access_token: string;
  refresh_token: string;
  token_type: 'bearer';
  expires_in: number;
  scope: string;
  issued_at: number;
}

export function openSession(
  store: Store,
  personId: string,
  now: Date,
  chainId: string = randomUUID(),
): Tokens {
  const [access, refresh] = [randomToken(), randomToken()];
  store.table('sessions').put({
    id: randomUUID(),
    chainId,
    personId,
    accessHash: hashToken(access),
    refreshHash: hashToken(refresh),
    issuedAt: now.toISOString(),
    replacedAt: null,
  });
  return {
    access_token: access,
    refresh_token: refresh,
    token_type: 'bearer',
    expires_in: ACCESS_SECONDS,
    scope: 'write update',
    issued_at: Math.floor(now.getTime() / 1000),
  };
}

export function refreshSession(store: Store, refreshToken: string, now: Date): Tokens | undefined {
  const sessions = store.table('sessions');
  const [session] = sessions.where('refreshHash', hashToken(refreshToken));
  if (!session || isOver(session, now)) return undefined;
  return store.transaction(() => {
    // The app holds the pair that it comes back with, and goes on holding it if the answer with the next one is lost.
    if (!session.replacedAt)
      for (const other of sessions.where('chainId', session.chainId))
        if (other.id !== session.id && !other.replacedAt)
          sessions.update(other.id, { replacedAt: now.toISOString() });
    return openSession(store, session.personId, now, session.chainId);
  });
}

/** Ends the whole chain that the access or refresh token belongs to. */
export function endSession(store: Store, token: string): void {
  const sessions = store.table('sessions');
  const hash = hashToken(token);
  const session = sessions.where('accessHash', hash)[0] ?? sessions.where('refreshHash', hash)[0];
  if (!session) return;
  store.transaction(() => {
    for (const { id } of sessions.where('chainId', session.chainId)) sessions.delete(id);
  });
}

/** For a new password: whoever knew the old one is signed out everywhere else. */
export function endOtherSessions(store: Store, personId: string, chainId: string | undefined): void {
  const sessions = store.table('sessions');
  for (const session of sessions.where('personId', personId))
    if (session.chainId !== chainId) sessions.delete(session.id);
  for (const { id } of store.table('grants').where('personId', personId)) store.table('grants').delete(id);
}

/** The sign-in that sends the request, by its "Bearer" header. */
export function sessionOf(store: Store, authorization: string | undefined, now: Date): Session | undefined {
  const token = /^Bearer (\S+)$/i.exec(authorization ?? '')?.[1];
  const [session] = token ? store.table('sessions').where('accessHash', hashToken(token)) : [];
  const isGood = session && !isOver(session, now) && secondsSince(session.issuedAt, now) < ACCESS_SECONDS;
  return isGood ? session : undefined;
}

export const personOf = (store: Store, authorization: string | undefined, now: Date): Person | undefined =>
  store.table('people').get(sessionOf(store, authorization, now)?.personId);

const secondsSince = (moment: string, now: Date) => (now.getTime() - Date.parse(moment)) / 1000;

export const isOver = ({ replacedAt }: Session, now: Date): boolean =>
  replacedAt !== null && secondsSince(replacedAt, now) >= GRACE_SECONDS;
