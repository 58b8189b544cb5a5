import type { ApolloCache, StoreObject } from '@apollo/client';

/** Takes what is deleted out of every list that is known. */
export function evictRecord(cache: ApolloCache, record: StoreObject): void {
  cache.evict({ id: cache.identify(record) });
  cache.gc();
}
