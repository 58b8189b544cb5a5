import { useCurrentUser } from '@/core/data/useCurrentUser';
import { getConnectedAccountsForUser } from './providers';

/** Which providers the user's calendars come from; the family's own calendar doesn't count. */
export function useCalendarIntegration() {
  const accounts = getConnectedAccountsForUser(useCurrentUser().currentUser);
  const numConnectedAccounts = Object.values(accounts).filter(({ connected }) => connected).length - 1;
  return { accounts, numConnectedAccounts };
}
