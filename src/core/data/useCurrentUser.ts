import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { useEffect } from 'react';
import {
  reactiveApolloClient,
  reactiveAuthenticated,
  reactiveCurrentUser,
} from '@/core/state/reactiveVariables';
import { CurrentUserDocument, useCurrentUserQuery } from '@/graphql/operations.generated';

export function useCurrentUser(fetchPolicy: WatchQueryFetchPolicy = 'cache-first') {
  const authenticated = useReactiveVar(reactiveAuthenticated);
  const { data, loading, refetch } = useCurrentUserQuery({ fetchPolicy, skip: !authenticated });
  const currentUser = data?.currentUser ?? undefined;
  useEffect(() => void reactiveCurrentUser(currentUser), [currentUser]);
  return { currentUser, loading, refetch };
}

/** Whether the server knows the user still; no answer says nothing. */
export async function isStillThere(): Promise<boolean> {
  const answer = await reactiveApolloClient()
    ?.query({ query: CurrentUserDocument, fetchPolicy: 'network-only' })
    .catch(() => undefined);
  return Boolean(answer?.data?.currentUser);
}
