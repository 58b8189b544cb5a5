import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import { useDiscussionQuery } from '@/graphql/operations.generated';

/** The people who can be chosen: the members of a folder, or the whole family. */
export function useCandidates(discussionId: string | undefined) {
  const { allDiscussionUsers } = useAllDiscussionUsers();
  const { data } = useDiscussionQuery({
    variables: { id: discussionId ?? '' },
    skip: !discussionId,
  });
  return discussionId ? (data?.discussion?.users ?? undefined) : allDiscussionUsers;
}
