import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { sendError } from '@/core/reporting/crashReporter';
import { DiscussionState, useDiscussionListQuery } from '@/graphql/operations.generated';
import { sizeToReadAnew } from './sizeToReadAnew';
import { useRefreshing } from './useRefreshing';

export const ARCHIVED_FOLDERS_VARIABLES = {
  first: DEFAULT_PAGINATION_SIZE,
  state: [DiscussionState.archived],
  query: 'sort:archived_at',
};

export function useArchivedFolders() {
  const { data, loading, networkStatus, fetchMore, ...query } = useDiscussionListQuery({
    variables: ARCHIVED_FOLDERS_VARIABLES,
    fetchPolicy: 'cache-and-network',
  });
  const refetch = () => query.refetch({ first: sizeToReadAnew(data?.topics) });
  const cursor = data?.topics?.pageInfo.endCursor;
  const hasNextPage = data?.topics?.pageInfo.hasNextPage ?? false;
  const handleFetchMore = () => {
    if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(sendError);
  };
  return {
    archivedFolders: data?.topics?.nodes ?? undefined,
    loading,
    networkStatus,
    cursor,
    hasNextPage,
    refetch,
    fetchMore,
    handleFetchMore,
    ...useRefreshing(refetch),
  };
}
