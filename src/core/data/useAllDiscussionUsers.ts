import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useAllDiscussionUsersQuery } from '@/graphql/operations.generated';
import { concernsPeople } from './changes';

/** Everybody who shares a folder with the user, each once; the user too, unless left out. */
export function useAllDiscussionUsers(includeCurrentUser = true, fetchPolicy?: WatchQueryFetchPolicy) {
  const { data, loading } = useAllDiscussionUsersQuery({ fetchPolicy, refetchOn: concernsPeople });
  const users = new Map((data?.allDiscussionUsers?.nodes ?? []).map((user) => [user.id, user]));
  if (!includeCurrentUser && data?.currentUser) users.delete(data.currentUser.id);
  return { allDiscussionUsers: [...users.values()], isLoading: loading && !data };
}
