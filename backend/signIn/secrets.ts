import { createHash, createHmac, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';
import type { Secret } from '../records.ts';
import type { Store } from '../storage/store.ts';

export const randomToken = () => randomBytes(32).toString('base64url');

/** For random tokens, which need no slow hash. */
export const hashToken = (token: string) => createHash('sha256').update(token).digest('base64url');

export function hashPassword(password: string): string {
  const salt = randomBytes(16);
  return `${salt.toString('base64url')}.${scryptSync(password.normalize(), salt, 32).toString('base64url')}`;
}

export function isPassword(password: string, hash: string): boolean {
  const [salt = '', key = ''] = hash.split('.');
  const expected = Buffer.from(key, 'base64url');
  return timingSafeEqual(scryptSync(password.normalize(), Buffer.from(salt, 'base64url'), 32), expected);
}

/** A key of this installation, made when it is first needed. */
function secret(store: Store, id: Secret['id']): string {
  const secrets = store.table('secrets');
  return (secrets.get(id) ?? secrets.put({ id, value: randomToken() })).value;
}

export const sign = (store: Store, id: Secret['id'], text: string) =>
  createHmac('sha256', secret(store, id)).update(text).digest('hex');

export function isSignature(store: Store, id: Secret['id'], text: string, signature: string): boolean {
  const expected = Buffer.from(sign(store, id, text));
  const given = Buffer.from(signature);
  return expected.length === given.length && timingSafeEqual(expected, given);
}
