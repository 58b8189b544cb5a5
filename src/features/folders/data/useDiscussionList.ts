import type { WatchQueryFetchPolicy } from '@apollo/client';
import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { useReconnected } from '@/core/data/reconnection';
import { useReactiveSettings } from '@/core/state/settings';
import { DiscussionState, useDiscussionListQuery } from '@/graphql/operations.generated';
import { sizeToReadAnew } from './sizeToReadAnew';
import { useRefreshing } from './useRefreshing';

/** The user's active folders in the chosen order, page by page. */
export function useDiscussionList(sortBy?: string, fetchPolicy: WatchQueryFetchPolicy = 'cache-and-network') {
  const sorting = useReactiveSettings('dashboard').folders.sortBy;
  const { data, previousData, loading, networkStatus, fetchMore, ...query } = useDiscussionListQuery({
    variables: {
      query: `sort:${sortBy ?? sorting}`,
      first: DEFAULT_PAGINATION_SIZE,
      state: [DiscussionState.active],
    },
    fetchPolicy,
    notifyOnNetworkStatusChange: true,
  });
  const folders = (data ?? previousData)?.topics;
  const refetch = () => query.refetch({ first: sizeToReadAnew(folders) });
  useReconnected(() => refetch().catch(() => {}));
  return {
    sorting,
    discussions: folders?.nodes ?? undefined,
    error: query.error,
    loading,
    hasNextPage: folders?.pageInfo.hasNextPage ?? false,
    cursor: folders?.pageInfo.endCursor,
    networkStatus,
    fetchMore,
    refetch,
    ...useRefreshing(refetch),
  };
}
