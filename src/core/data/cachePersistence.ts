import { CachePersistor } from 'apollo3-cache-persist';
import { reactiveTokenResponse } from '@/core/state/reactiveVariables';
import { deleteItem, getItem, setItem } from '@/platform/storage/keyValueStore';
import { cache } from './cache';
import { forgetFarDays } from './forgetFarDays';

// A browser's store holds five megabytes, and the rest needs room there too.
const MAX_LENGTH = 1_900_000;

let saving = true;

/** Begins what is stored. Another tab may write its own still while the next person signs in. */
function mark(): string | undefined {
  const { accessToken, session } = reactiveTokenResponse();
  return accessToken ? `${session} ` : undefined;
}

const storage = {
  async getItem(key: string): Promise<string | null> {
    const own = mark();
    const text = await getItem(key);
    return own && text?.startsWith(own) ? text.slice(own.length) : null;
  },
  removeItem: deleteItem,
  /** A cache that doesn't fit isn't kept: the next start then loads from the server. */
  async setItem(key: string, value: string): Promise<void> {
    const own = mark();
    if (!saving || !own) return;
    try {
      // What nothing refers to any more takes room, too: in another time zone, all days of a series are new.
      if (value.length > MAX_LENGTH && cache.gc().length > 0) return persistor.persist();
      if (value.length > MAX_LENGTH) await deleteItem(key);
      else await setItem(key, own + value);
    } catch (error) {
      console.warn('The cache could not be saved', error);
      await deleteItem(key).catch(() => {});
    }
  },
};

const persistor = new CachePersistor({ cache, storage, maxSize: false });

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
