import { useEffect, useEffectEvent, useRef } from 'react';
import { currentTimeZone } from '@/core/dates/deviceTimeZone';
import { takeUpInvite } from '@/core/navigation/useDeeplinks';
import { Analytics } from '@/core/reporting/analytics';
import { setUser } from '@/core/reporting/crashReporter';
import { reactiveCurrentUser, reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { type AllConnectedUsersQuery, useAllConnectedUsersQuery } from '@/graphql/operations.generated';

function introduce({ currentUser, allConnectedUsers }: AllConnectedUsersQuery): void {
  if (!currentUser) return;
  const { id, uuid, email, firstName, lastName } = currentUser;
  const relatives = allConnectedUsers?.nodes?.filter(Boolean).length ?? 0;
  setUser({ id, uuid, device_timezone: currentTimeZone() });
  Analytics.identify(id, { email, firstName, lastName, totalHouseholdMembers: relatives + 1 });
  reactiveCurrentUserId(id);
  takeUpInvite().catch((error) => console.warn('The invitation is unreadable', error));
}

/** Loads the signed-in user and makes them known to the rest of the app, once for each sign-in. */
export function useSetupCurrentUser() {
  const { data, error } = useAllConnectedUsersQuery({
    // From then on, the screens themselves keep the user up to date, and the others are only counted here.
    refetchOn: () => !reactiveCurrentUser()?.onboarded,
  });
  const done = useRef(false);
  const setUp = useEffectEvent(() => {
    if (done.current || !data?.currentUser) return;
    done.current = true;
    introduce(data);
  });
  const known = Boolean(data?.currentUser);
  useEffect(() => {
    if (known) setUp();
  }, [known]);
  return { currentUser: data?.currentUser, error };
}
