import { NetworkStatus } from '@apollo/client';

/** Neither an answer nor a failure is there yet. Asked again after a failure, nobody waits for it anew. */
export const isAwaited = (query: { data?: unknown; networkStatus: NetworkStatus }): boolean =>
  query.data === undefined && query.networkStatus === NetworkStatus.loading;
