import { createHash, createHmac, randomBytes, scrypt, scryptSync, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import type { Secret } from '../records.ts';
import type { Store } from '../storage/store.ts';

export const randomToken = () => randomBytes(32).toString('base64url');

/** For random tokens, which need no slow hash. */
export const hashToken = (token: string) => createHash('sha256').update(token).digest('base64url');

// A hash takes so long that guessing doesn't pay.
const KEY_BYTES = 32;
const derive = promisify<string, Buffer, number, Buffer>(scrypt);

const toHash = (salt: Buffer, key: Buffer) => `${salt.toString('base64url')}.${key.toString('base64url')}`;

export async function hashPassword(password: string): Promise<string> {
  const salt = randomBytes(16);
  return toHash(salt, await derive(password.normalize(), salt, KEY_BYTES));
}

/** Within a request, which runs to its end undisturbed: everybody else waits. */
export function hashPasswordNow(password: string): string {
  const salt = randomBytes(16);
  return toHash(salt, scryptSync(password.normalize(), salt, KEY_BYTES));
}

export async function isPassword(password: string, hash: string): Promise<boolean> {
  const [salt = '', key = ''] = hash.split('.');
  const actual = await derive(password.normalize(), Buffer.from(salt, 'base64url'), KEY_BYTES);
  return timingSafeEqual(actual, Buffer.from(key, 'base64url'));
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
  const actual = Buffer.from(signature);
  return expected.length === actual.length && timingSafeEqual(expected, actual);
}
