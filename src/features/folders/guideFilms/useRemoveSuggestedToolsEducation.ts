import { useApolloClient } from '@apollo/client/react';
import { InstallSuggestedToolsDocument } from '@/graphql/operations.generated';

/** Takes the tile with the films out of a folder, for everybody. The screen that asks for it closes at once. */
export function useRemoveSuggestedToolsEducation() {
  const client = useApolloClient();
  const handleRemoveSuggestedToolsEducation = (folderId: string) =>
    client.mutate({
      mutation: InstallSuggestedToolsDocument,
      variables: { input: { discussionId: folderId, suggestedToolIds: [] } },
      update: (cache) =>
        cache.modify({
          id: cache.identify({ __typename: 'Discussion', id: folderId }),
          fields: { seenSuggestedTools: () => true },
        }),
    });
  return { handleRemoveSuggestedToolsEducation };
}
