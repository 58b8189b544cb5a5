import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useRef } from 'react';
import { tellChange } from '@/core/data/changes';
import { useCurrentUser } from '@/core/data/useCurrentUser';
import { emitEvent } from '@/core/state/eventBus';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { useConnectedCalendarsChangedSubscription } from '@/graphql/operations.generated';
import { connectionChange } from './connectionChange';

/** Hears, once for the whole app, which outside calendars are connected, and reports what changes. */
export function useConnectedCalendarsSubscription(): void {
  const userId = useReactiveVar(reactiveCurrentUserId);
  useConnectedCalendarsChangedSubscription({
    variables: { id: userId ?? '' },
    skip: !userId,
    onData: () => tellChange(),
  });

  const { currentUser } = useCurrentUser();
  const known = useRef(currentUser);
  useEffect(() => {
    const before = known.current;
    known.current = currentUser;
    if (!before || before.id !== currentUser?.id) return;
    const change = connectionChange(before, currentUser);
    if (change) emitEvent('connectedCalendarSubscriptionChanged', change);
  }, [currentUser]);
}
