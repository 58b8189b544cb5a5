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
    /** Deleted, or out of reach by now. */
    isMissing: data?.discussionUser === null,
    loading,
    refetch,
    addToFolder: (discussionId: string) => inviteGuestUsers(access(discussionId)),
    removeFromFolder: (discussionId: string) => destroyUserDiscussion(access(discussionId)),
  };
}
