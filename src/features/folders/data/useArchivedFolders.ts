import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { useRefreshing } from '@/core/data/useRefreshing';
import { sendError } from '@/core/reporting/crashReporter';
import { DiscussionState, useDiscussionListQuery } from '@/graphql/operations.generated';

export function useArchivedFolders() {
  const { data, loading, fetchMore, refetch } = useDiscussionListQuery({
    variables: {
      first: DEFAULT_PAGINATION_SIZE,
      state: [DiscussionState.archived],
      query: 'sort:archived_at',
    },
  });
  const cursor = data?.topics?.pageInfo.endCursor;
  const hasNextPage = data?.topics?.pageInfo.hasNextPage ?? false;
  const handleFetchMore = () => {
    if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(sendError);
  };
  return {
    archivedFolders: data?.topics?.nodes ?? undefined,
    loading,
    cursor,
    hasNextPage,
    refetch,
    fetchMore,
    handleFetchMore,
    ...useRefreshing(refetch),
  };
}
