import AsyncStorage from '@react-native-async-storage/async-storage';
import { stripNonAlphanumeric } from '@/core/texts/formatting';
import * as secureStore from '@/platform/storage/secureStore';
import * as syncStore from '@/platform/storage/syncStore';
import { reactiveCurrentUserId } from './reactiveVariables';

/** The key under which the signed-in user's value lies. */
export const generateStorageKey = (key: string): string =>
  `tarvo-${reactiveCurrentUserId()}-${stripNonAlphanumeric(key, '-')}`;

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

const secureKey = (key: string) => stripNonAlphanumeric(key, '-');

export const getSecureItem = (key: string): Promise<string | null> => secureStore.getItem(secureKey(key));
export const setSecureItem = (key: string, value: string): Promise<void> =>
  secureStore.setItem(secureKey(key), value);
export const deleteSecureItem = (key: string): Promise<void> => secureStore.deleteItem(secureKey(key));
