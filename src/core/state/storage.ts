import AsyncStorage from '@react-native-async-storage/async-storage';
import { stripNonAlphanumeric } from '@/core/texts/formatting';
import * as secureStore from '@/platform/storage/secureStore';
import * as syncStore from '@/platform/storage/syncStore';
import { reactiveCurrentUserId } from './reactiveVariables';

const ownPrefix = () => `tarvo-${reactiveCurrentUserId()}-`;

/** The key under which the signed-in user's value lies. */
export const generateStorageKey = (key: string): string => `${ownPrefix()}${stripNonAlphanumeric(key, '-')}`;

const keyFor = (key: string, prefixed: boolean) => (prefixed ? generateStorageKey(key) : key);

export const getItem = (key: string, prefixed = true): Promise<string | null> =>
  AsyncStorage.getItem(keyFor(key, prefixed));
export const setItem = (key: string, value: string, prefixed = true): Promise<void> =>
  AsyncStorage.setItem(keyFor(key, prefixed), value);
export const deleteItem = (key: string, prefixed = true): Promise<void> =>
  AsyncStorage.removeItem(keyFor(key, prefixed));

export const getItemSync = (key: string, prefixed = true): string | undefined =>
  syncStore.getItem(keyFor(key, prefixed)) ?? undefined;
export const setItemSync = (key: string, value: string, prefixed = true): void =>
  syncStore.setItem(keyFor(key, prefixed), value);
export const deleteItemSync = (key: string, prefixed = true): void =>
  syncStore.deleteItem(keyFor(key, prefixed));

/** Deletes all that lies here under the keys of the user who was signed in last. */
export async function deleteOwnItems(): Promise<void> {
  const isOwn = (key: string) => key.startsWith(ownPrefix());
  for (const key of syncStore.allKeys().filter(isOwn)) syncStore.deleteItem(key);
  for (const key of (await AsyncStorage.getAllKeys()).filter(isOwn)) await AsyncStorage.removeItem(key);
}

const secureKey = (key: string) => stripNonAlphanumeric(key, '-');

export const getSecureItem = (key: string): Promise<string | null> => secureStore.getItem(secureKey(key));
export const setSecureItem = (key: string, value: string): Promise<void> =>
  secureStore.setItem(secureKey(key), value);
export const deleteSecureItem = (key: string): Promise<void> => secureStore.deleteItem(secureKey(key));
