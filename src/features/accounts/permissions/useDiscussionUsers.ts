import { useReactiveVar } from '@apollo/client/react';
import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { useDiscussionsQuery } from '@/graphql/operations.generated';

/** The members of a folder and the rest of the family. Without a folder, the whole family counts as members. */
export function useDiscussionUsers(externalChatId: string | undefined, includeCurrentUser = true) {
  const currentUserId = useReactiveVar(reactiveCurrentUserId);
  const { data } = useDiscussionsQuery({
    variables: { streamChannelIds: externalChatId ? [externalChatId] : [] },
    skip: !externalChatId,
  });
  const { allDiscussionUsers } = useAllDiscussionUsers(includeCurrentUser);
  const folder = data?.discussions?.[0];
  const members = folder?.users?.filter(({ id }) => includeCurrentUser || id !== currentUserId);
  const discussionUsers = members ?? allDiscussionUsers;
  return {
    folder,
    discussionUsers,
    allDiscussionUsers,
    connectedUsers: allDiscussionUsers.filter(({ id }) => !discussionUsers.some((user) => user.id === id)),
    owner: folder?.owner ?? undefined,
  };
}
