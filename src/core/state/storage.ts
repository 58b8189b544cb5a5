import { stripNonAlphanumeric } from '@/core/texts/formatting';
import * as store from '@/platform/storage/keyValueStore';
import * as secureStore from '@/platform/storage/secureStore';
import { reactiveCurrentUserId } from './reactiveVariables';

const ownPrefix = () => `tarvo-${reactiveCurrentUserId()}-`;

/** The key under which the signed-in user's value lies. */
export const generateStorageKey = (key: string): string => `${ownPrefix()}${stripNonAlphanumeric(key, '-')}`;

const keyFor = (key: string, prefixed: boolean) => (prefixed ? generateStorageKey(key) : key);

export const getItem = (key: string, prefixed = true): Promise<string | null> =>
  store.getItem(keyFor(key, prefixed));
export const setItem = (key: string, value: string, prefixed = true): Promise<void> =>
  store.setItem(keyFor(key, prefixed), value);
export const deleteItem = (key: string, prefixed = true): Promise<void> =>
  store.deleteItem(keyFor(key, prefixed));

export const getItemSync = (key: string, prefixed = true): string | undefined =>
  store.getItemSync(keyFor(key, prefixed)) ?? undefined;
export const setItemSync = (key: string, value: string, prefixed = true): void =>
  store.setItemSync(keyFor(key, prefixed), value);
export const deleteItemSync = (key: string, prefixed = true): void =>
  store.deleteItemSync(keyFor(key, prefixed));

/** Deletes all that lies here under the keys of the user who was signed in last. */
export function deleteOwnItems(): void {
  const own = store.allKeys().filter((key) => key.startsWith(ownPrefix()));
  own.forEach(store.deleteItemSync);
}

const secureKey = (key: string) => stripNonAlphanumeric(key, '-');

export const getSecureItem = (key: string): Promise<string | null> => secureStore.getItem(secureKey(key));
export const setSecureItem = (key: string, value: string): Promise<void> =>
  secureStore.setItem(secureKey(key), value);
export const deleteSecureItem = (key: string): Promise<void> => secureStore.deleteItem(secureKey(key));
