import { useApolloClient, useReactiveVar } from '@apollo/client/react';
import { sendError } from '@/core/reporting/crashReporter';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { refreshTodos } from '@/features/lists/todosTab/freshTodos';
import {
  DiscussionListItemDocument,
  useDiscussionsChangedSubscription,
} from '@/graphql/operations.generated';
import { useCurrentUserUnreadActivityCountQueryWithBadgeSet } from './useUnreadBadge';

/** What others change or delete reaches every screen that shows the folder. */
export function useFolderChanges() {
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
        // Its to-dos are gone with it.
        refreshTodos().catch(() => {});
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
