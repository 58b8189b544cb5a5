import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { useApolloClient } from '@apollo/client/react';
import { useCloseScreen } from '@/core/navigation/navigationHelpers';
import { useFolderUpdates } from '@/features/folders/data/useStacks';
import { PreferencesDocument } from '@/graphql/operations.generated';

/** Nobody stays in a list that somebody else deletes. */
export function useCloseWhenDeleted(listId: string, discussionId: string | undefined): void {
  const client = useApolloClient();
  const close = useCloseScreen();
  useFolderUpdates(discussionId, async (isToolNamed) => {
    if (isToolNamed) return;
    try {
      const context = { inBackground: true };
      await client.query({
        query: PreferencesDocument,
        variables: { listId },
        fetchPolicy: 'network-only',
        context,
      });
    } catch (error) {
      if (CombinedGraphQLErrors.is(error)) close();
    }
  });
}
