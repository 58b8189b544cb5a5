import type { WatchQueryFetchPolicy } from '@apollo/client';
import { DEFAULT_PAGINATION_SIZE } from '@/app/config/constants';
import { useReconnected } from '@/app/data/reconnection';
import { useReactiveSettings } from '@/app/state/settings';
import { DiscussionState, useDiscussionListQuery } from '@/graphql/operations.generated';
import { useRefreshing } from './useRefreshing';

/** The user's active folders in the chosen order, page by page. */
export function useDiscussionList(sortBy?: string, fetchPolicy: WatchQueryFetchPolicy = 'cache-and-network') {
  const sorting = useReactiveSettings('dashboard').folders.sortBy;
  const { data, loading, networkStatus, fetchMore, refetch } = useDiscussionListQuery({
    variables: {
      query: `sort:${sortBy ?? sorting}`,
      first: DEFAULT_PAGINATION_SIZE,
      state: [DiscussionState.active],
    },
    fetchPolicy,
    notifyOnNetworkStatusChange: true,
  });
  useReconnected(() => refetch().catch(() => {}));
  return {
    sorting,
    discussions: data?.topics?.nodes ?? undefined,
    loading,
    hasNextPage: data?.topics?.pageInfo.hasNextPage ?? false,
    cursor: data?.topics?.pageInfo.endCursor,
    networkStatus,
    fetchMore,
    refetch,
    ...useRefreshing(refetch),
  };
}
