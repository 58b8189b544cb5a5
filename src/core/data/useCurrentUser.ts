import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { useEffect } from 'react';
import { reactiveAuthenticated, reactiveCurrentUser } from '@/core/state/reactiveVariables';
import { useCurrentUserQuery } from '@/graphql/operations.generated';

export function useCurrentUser(fetchPolicy: WatchQueryFetchPolicy = 'cache-first') {
  const authenticated = useReactiveVar(reactiveAuthenticated);
  const { data, loading, refetch } = useCurrentUserQuery({ fetchPolicy, skip: !authenticated });
  const currentUser = data?.currentUser ?? undefined;
  useEffect(() => void reactiveCurrentUser(currentUser), [currentUser]);
  return { currentUser, loading, refetch };
}
