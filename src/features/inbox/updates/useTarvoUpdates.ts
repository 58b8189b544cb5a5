import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { isAwaited } from '@/core/data/isAwaited';
import { useTarvoUpdateQuery, useTarvoUpdatesQuery } from '@/graphql/operations.generated';

export function useTarvoUpdates() {
  const { data, loading, networkStatus, refetch, fetchMore } = useTarvoUpdatesQuery({
    variables: { query: '', first: DEFAULT_PAGINATION_SIZE },
    fetchPolicy: 'cache-and-network',
  });
  const connection = data?.tarvoUpdates;
  return {
    tarvoUpdates: connection?.nodes?.filter(Boolean) ?? [],
    data: connection,
    loading,
    isAwaited: isAwaited({ data, networkStatus }),
    cursor: connection?.pageInfo.endCursor,
    hasNextPage: connection?.pageInfo.hasNextPage ?? false,
    refetch,
    fetchMore,
  };
}

/** Opening an update is what reads it. */
export function useTarvoUpdate(id: string | undefined) {
  const { data } = useTarvoUpdateQuery({
    variables: { id: id ?? '' },
    skip: !id,
    fetchPolicy: 'cache-and-network',
  });
  return data?.tarvoUpdate ?? undefined;
}
