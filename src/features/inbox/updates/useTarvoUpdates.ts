import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { useTarvoUpdateQuery, useTarvoUpdatesQuery } from '@/graphql/operations.generated';

export function useTarvoUpdates() {
  const { data, loading, refetch, fetchMore } = useTarvoUpdatesQuery({
    variables: { query: '', first: DEFAULT_PAGINATION_SIZE },
    fetchPolicy: 'cache-and-network',
  });
  const connection = data?.tarvoUpdates;
  return {
    tarvoUpdates: connection?.nodes?.filter(Boolean) ?? [],
    data: connection,
    loading,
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
