import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useAllDiscussionUsersQuery } from '@/graphql/operations.generated';

/** Everybody who shares a folder with the user, each once; the user too, unless left out. */
export function useAllDiscussionUsers(includeCurrentUser = true, fetchPolicy?: WatchQueryFetchPolicy) {
  const { data, loading } = useAllDiscussionUsersQuery({ fetchPolicy });
  const users = new Map((data?.allDiscussionUsers?.nodes ?? []).map((user) => [user.id, user]));
  if (!includeCurrentUser && data?.currentUser) users.delete(data.currentUser.id);
  return { allDiscussionUsers: [...users.values()], isLoading: loading && !data };
}
