import { surely } from '@/core/data/surely';
import {
  useDestroyUserDiscussionMutation,
  useDiscussionUserQuery,
  useInviteGuestUsersMutation,
} from '@/graphql/operations.generated';

/** Somebody of the family, and what gives them a folder or takes it away. */
export function useDiscussionUser(id: string) {
  const { data, loading, refetch } = useDiscussionUserQuery({ variables: { id } });
  const [inviteGuestUsers] = useInviteGuestUsersMutation();
  const [destroyUserDiscussion] = useDestroyUserDiscussionMutation();
  const access = (discussionId: string) => ({ variables: { input: { discussionId, userIds: [id] } } });
  return {
    discussionUser: data?.discussionUser ?? undefined,
    /** Deleted, or out of reach by now. Kept from an earlier day, that says nothing: they may be back. */
    isMissing: !loading && data?.discussionUser === null,
    loading,
    refetch,
    addToFolder: (discussionId: string) => surely(() => inviteGuestUsers(access(discussionId))),
    /** Where the person would be lost by it, only for those who have been asked. */
    removeFromFolder: (discussionId: string, isAsked: boolean) =>
      destroyUserDiscussion({
        variables: { input: { ...access(discussionId).variables.input, unlessLost: !isAsked } },
      }),
  };
}
