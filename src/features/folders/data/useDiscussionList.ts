import type { WatchQueryFetchPolicy } from '@apollo/client';
import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { useRefreshing } from '@/core/data/useRefreshing';
import { useReactiveSettings } from '@/core/state/settings';
import { DiscussionState, useDiscussionListQuery } from '@/graphql/operations.generated';

/** The user's active folders in the chosen order, page by page. */
export function useDiscussionList(sortBy?: string, fetchPolicy?: WatchQueryFetchPolicy) {
  const sorting = useReactiveSettings('dashboard').folders.sortBy;
  const { data, previousData, error, loading, fetchMore, refetch } = useDiscussionListQuery({
    variables: {
      query: `sort:${sortBy ?? sorting}`,
      first: DEFAULT_PAGINATION_SIZE,
      state: [DiscussionState.active],
    },
    fetchPolicy,
  });
  const folders = (data ?? previousData)?.topics;
  return {
    sorting,
    discussions: folders?.nodes ?? undefined,
    error,
    loading,
    hasNextPage: folders?.pageInfo.hasNextPage ?? false,
    cursor: folders?.pageInfo.endCursor,
    fetchMore,
    refetch,
    ...useRefreshing(refetch),
  };
}
