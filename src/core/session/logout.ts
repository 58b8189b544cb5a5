import { apolloCache } from '@/core/data/cachePersistence';
import { setUser } from '@/core/reporting/crashReporter';
import { showAlert } from '@/core/state/dialogs';
import { setUserSeenAt } from '@/core/state/firstSeen';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { deleteOwnItems } from '@/core/state/storage';
import { forgetToken, revokeSessionToken } from './tokenRecord';

type Task = () => unknown;

const tasks = new Set<Task>();

/** For whatever holds something of the signed-in user outside the GraphQL cache. Gives a way to take it back. */
export function onLogout(task: Task): () => void {
  tasks.add(task);
  return () => tasks.delete(task);
}

/** Gives the action that logs out. It fails, and changes nothing, when the server can't be told. */
export const logout = (callback?: () => void) => async (): Promise<void> => {
  await setUserSeenAt();
  await revokeSessionToken();
  await forgetUser();
  callback?.();
};

/** For an account that is gone: the server has no session left to end, and nothing of the user stays here. */
export async function leaveForGood(): Promise<void> {
  await forgetToken();
  await forgetUser();
  await deleteOwnItems();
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
}

/** For a button: logs out, or says that it didn't work. */
export function logOut(callback?: () => void): void {
  logout(callback)().catch((error) => {
    console.warn('The logout failed', error);
    showAlert('You are still logged in', "Tarvo can't be reached. Please try again when you are connected.");
  });
}
