import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { useGroupChatListQuery } from '@/graphql/operations.generated';

/** The folders that people can talk in, the liveliest first. */
export function useGroupChats() {
  const { data, loading, networkStatus, fetchMore } = useGroupChatListQuery({
    variables: { query: 'chat_enabled:true', first: DEFAULT_PAGINATION_SIZE },
    fetchPolicy: 'cache-and-network',
    notifyOnNetworkStatusChange: true,
  });
  return {
    discussions: data?.topics?.nodes ?? [],
    loading,
    hasNextPage: data?.topics?.pageInfo.hasNextPage ?? false,
    cursor: data?.topics?.pageInfo.endCursor,
    networkStatus,
    fetchMore,
  };
}
