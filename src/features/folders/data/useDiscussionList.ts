import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useApolloClient, useReactiveVar } from '@apollo/client/react';
import { DEFAULT_PAGINATION_SIZE } from '@/app/config/constants';
import { useReconnected } from '@/app/data/reconnection';
import { sendError } from '@/app/reporting/crashReporter';
import { reactiveCurrentUserId } from '@/app/state/reactiveVariables';
import { useReactiveSettings } from '@/app/state/settings';
import {
  DiscussionListItemDocument,
  DiscussionState,
  useDiscussionListQuery,
  useDiscussionsChangedSubscription,
} from '@/graphql/operations.generated';
import { useRefreshing } from './useRefreshing';
import { useCurrentUserUnreadActivityCountQueryWithBadgeSet } from './useUnreadBadge';

/** What others change or delete reaches every screen that shows the folder. */
function useFolderChanges() {
  const client = useApolloClient();
  const countUnread = useCurrentUserUnreadActivityCountQueryWithBadgeSet();
  const userId = useReactiveVar(reactiveCurrentUserId);
  useDiscussionsChangedSubscription({
    variables: { userId: userId ?? '' },
    skip: !userId,
    onData({ data }) {
      const deletedId = data.data?.userDiscussion?.deletedObjects?.discussionId;
      const changedId = data.data?.userDiscussion?.discussion?.id;
      if (deletedId) {
        client.cache.evict({ id: client.cache.identify({ __typename: 'Discussion', id: deletedId }) });
        client.cache.gc();
      }
      if (changedId)
        client
          .query({
            query: DiscussionListItemDocument,
            variables: { id: changedId },
            fetchPolicy: 'network-only',
          })
          .catch(sendError);
      if (deletedId || changedId) countUnread().catch(sendError);
    },
  });
}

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
  useFolderChanges();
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
