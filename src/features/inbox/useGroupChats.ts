import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { useRefreshing } from '@/core/data/useRefreshing';
import { useGroupChatListQuery } from '@/graphql/operations.generated';

/** The folders that people can talk in, the liveliest first. */
export function useGroupChats() {
  const { data, error, loading, networkStatus, fetchMore, refetch } = useGroupChatListQuery({
    variables: { query: 'chat_enabled:true', first: DEFAULT_PAGINATION_SIZE },
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
  });
  return {
    discussions: data?.topics?.nodes ?? undefined,
    error,
    loading,
    hasNextPage: data?.topics?.pageInfo.hasNextPage ?? false,
    cursor: data?.topics?.pageInfo.endCursor,
    networkStatus,
    fetchMore,
    ...useRefreshing(refetch),
  };
}
