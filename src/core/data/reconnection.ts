// Brings the screens up to date after a time without a connection.
import { CombinedGraphQLErrors } from '@apollo/client';
import { useEffect, useEffectEvent } from 'react';
import { keepTrying } from '@/core/state/keepTrying';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';

const listeners = new Set<() => void>();

/** For what live updates keep up to date: those sent during the break are lost. */
export function useReconnected(onReconnected: () => unknown): void {
  const react = useEffectEvent(() => void onReconnected());
  useEffect(() => {
    const listener = () => react();
    listeners.add(listener);
    return () => void listeners.delete(listener);
  }, []);
}

export function announceReconnection(): void {
  for (const listener of [...listeners]) listener();
}

/** What the screens ask for and got no answer to. */
const unanswered = () =>
  [...(reactiveApolloClient()?.getObservableQueries('active') ?? [])].filter((query) => {
    const { error } = query.getCurrentResult();
    return error && !CombinedGraphQLErrors.is(error);
  });

let asking = false;

/** Asks again for what the screens lack, until all of it is there. */
export function askForMissing(): void {
  if (asking) return;
  asking = true;
  keepTrying(async () => {
    await Promise.allSettled(unanswered().map((query) => query.refetch()));
    asking = unanswered().length > 0;
    return !asking;
  });
}
