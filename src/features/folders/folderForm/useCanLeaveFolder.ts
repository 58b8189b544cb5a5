import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';

/** Somebody must stay who can open the folder: people without a sign-in, as children are, can't. */
export function useCanLeaveFolder(members: readonly { id: string }[] | null | undefined): boolean {
  const { allDiscussionUsers } = useAllDiscussionUsers(false);
  return allDiscussionUsers.some(
    ({ id, profileOnly }) => !profileOnly && members?.some((member) => member.id === id),
  );
}
