import type { NormalizedCacheObject } from '@apollo/client';
import { CachePersistor } from 'apollo3-cache-persist';
import { reactiveTokenResponse } from '@/core/state/reactiveVariables';
import { deleteItem, getItem, setItem } from '@/platform/storage/keyValueStore';
import { cache } from './cache';
import { forgetFarDays } from './forgetFarDays';
import { withoutFarEvents } from './withoutFarEvents';

// A browser's store holds five megabytes, and the rest needs room there too.
const MAX_LENGTH = 1_900_000;

let saving = true;

/** Begins what is stored. Another tab may write its own still while the next person signs in. */
function mark(): string | undefined {
  const { accessToken, session } = reactiveTokenResponse();
  return accessToken ? `${session} ` : undefined;
}

const storage = {
  async getItem(key: string): Promise<NormalizedCacheObject | null> {
    const own = mark();
    const text = await getItem(key);
    return own && text?.startsWith(own) ? JSON.parse(text.slice(own.length)) : null;
  },
  removeItem: deleteItem,
  /** A cache that doesn't fit isn't kept: the next start then loads from the server. */
  async setItem(key: string, records: NormalizedCacheObject): Promise<void> {
    const own = mark();
    if (!saving || !own) return;
    try {
      const value = JSON.stringify(withoutFarEvents(records));
      if (value.length > MAX_LENGTH) await deleteItem(key);
      else await setItem(key, own + value);
    } catch (error) {
      console.warn('The cache could not be saved', error);
      await deleteItem(key).catch(() => {});
    }
  },
};

// Its type only knows stores of texts.
const persistor = new CachePersistor({ cache, storage, serialize: false, maxSize: false } as never);

export const apolloCache = {
  /** Once it is known who is signed in. */
  async restore(): Promise<void> {
    await persistor.restore();
    forgetFarDays(cache);
  },
  /** While answers come one after the other, nothing is stored by itself. */
  save: () => void persistor.persist(),
  resume(): void {
    saving = true;
    persistor.resume();
  },
  pause(): void {
    saving = false;
    persistor.pause();
  },
  purge: () => persistor.purge(),
};
