// Wrong guesses at passwords and codes, and new passwords, which are costly. They are counted in memory: a refused mutation
// leaves nothing in the store.
import type { Store } from '../storage/store.ts';
import { isSignature, sign } from './secrets.ts';

const MOST = 10;
const MINUTES = 15;

const counted = new WeakMap<Store, Map<string, number[]>>();

/** Whether somebody may once more do what is counted under this id. */
export function mayTry(store: Store, id: string, now: Date): boolean {
  const recent = counted.get(store)?.get(id) ?? [];
  return recent.filter((at) => now.getTime() - at < MINUTES * 60_000).length < MOST;
}

export function countTry(store: Store, id: string, now: Date): void {
  const tries = counted.get(store) ?? new Map<string, number[]>();
  counted.set(store, tries);
  tries.set(id, [...(tries.get(id) ?? []), now.getTime()].slice(-MOST));
}

const YEAR_SECONDS = 365 * 24 * 60 * 60;

/** The cookie of a browser in which a person has signed in. */
export const knownDevice = (store: Store, personId: string): string =>
  `known-${personId}=${sign(store, 'devices', personId)}; Path=/oauth; Max-Age=${YEAR_SECONDS}; HttpOnly; SameSite=Lax`;

function isKnownDevice(store: Store, personId: string, cookies: string): boolean {
  const start = `known-${personId}=`;
  const cookie = cookies.split('; ').find((entry) => entry.startsWith(start));
  return cookie !== undefined && isSignature(store, 'devices', personId, cookie.slice(start.length));
}

/** Under what tries to come in as a person count: a stranger's don't lock out a device on which they were signed in. */
export const guesserOf = (store: Store, personId: string, cookies = ''): string =>
  isKnownDevice(store, personId, cookies) ? `${personId} at home` : personId;
