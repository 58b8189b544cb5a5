import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { exhaustMap, first, takeWhile } from 'rxjs';
import { apolloCache } from '@/core/data/cachePersistence';
import { changes } from '@/core/data/changes';
import { setUser } from '@/core/reporting/crashReporter';
import { showAlert } from '@/core/state/dialogs';
import { setUserSeenAt } from '@/core/state/firstSeen';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { deleteOwnItems } from '@/core/state/storage';
import { startOver } from '@/platform/storage/watchStored';
import { forgetToken, isStoredByOthers, revokeSessionToken } from './tokenRecord';

type Task = () => unknown;

const tasks = new Set<Task>();

/** For whatever holds something of the signed-in user outside the GraphQL cache. Gives a way to take it back. */
export function onLogout(task: Task): () => void {
  tasks.add(task);
  return () => tasks.delete(task);
}

/** Reads the page anew once somebody else has signed in or out: what it knows isn't stored on the way any more. */
export function startAnew(): void {
  apolloCache.pause();
  startOver();
}

/** Gives the action that logs out. It fails, and changes nothing, when the server can't be told. */
export const logout = (callback?: () => void) => async (): Promise<void> => {
  const isOwnDevice = !(await isStoredByOthers());
  await setUserSeenAt();
  await revokeSessionToken();
  // What is stored belongs to whoever has signed in since, in another tab.
  if (!isOwnDevice) return startAnew();
  await forgetUser();
  callback?.();
};

let isLeavingForGood = false;

/**
 * Deletes the account, and then all that this device holds of it. When the answer is lost, whatever ends the session
 * does the same, unless the server turns out to know the user still.
 */
export async function leaveForGood(
  deleteAccount: () => Promise<unknown>,
  isStillThere: () => Promise<boolean>,
): Promise<void> {
  isLeavingForGood = true;
  try {
    await deleteAccount();
  } catch (error) {
    if (CombinedGraphQLErrors.is(error)) isLeavingForGood = false;
    else
      changes
        .pipe(
          takeWhile(() => isLeavingForGood),
          exhaustMap(isStillThere),
          first(Boolean, false),
        )
        .subscribe(() => {
          isLeavingForGood = false;
        });
    throw error;
  }
  // The server has no session left to end.
  await forgetToken();
  await forgetUser();
}

async function forgetUser(): Promise<void> {
  const results = await Promise.allSettled(
    [() => reactiveApolloClient()?.clearStore(), ...tasks].map(async (task) => task()),
  );
  for (const result of results) {
    if (result.status === 'rejected') console.warn('A step of the logout failed', result.reason);
  }
  setUser(null);
  apolloCache.pause();
  await apolloCache.purge();
  if (isLeavingForGood) deleteOwnItems();
  isLeavingForGood = false;
}

/** For a button: logs out, or says that it didn't work. */
export function logOut(callback?: () => void): void {
  logout(callback)().catch((error) => {
    console.warn('The logout failed', error);
    showAlert('You are still logged in', "Tarvo can't be reached. Please try again when you are connected.");
  });
}
