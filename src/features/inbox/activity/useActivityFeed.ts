import { isAwaited } from '@/core/data/isAwaited';
import { useActivitiesQuery } from '@/graphql/operations.generated';

export const FEED_SIZE = 15;

/** What the family did. The Inbox reads the newest one, the feed page after page, both into one list. */
export function useActivityFeed(first = FEED_SIZE) {
  const { data, loading, networkStatus, fetchMore, refetch } = useActivitiesQuery({
    variables: { first },
    fetchPolicy: 'cache-and-network',
    // In the feed nothing moves and no mark goes while somebody reads.
    refetchOn: first === FEED_SIZE ? false : undefined,
  });
  const connection = data?.activities;
  return {
    data,
    activities: connection?.nodes?.filter(Boolean) ?? [],
    loading,
    isAwaited: isAwaited({ data, networkStatus }),
    hasNextPage: connection?.pageInfo.hasNextPage ?? false,
    cursor: connection?.pageInfo.endCursor,
    fetchMore,
    refetch,
  };
}
