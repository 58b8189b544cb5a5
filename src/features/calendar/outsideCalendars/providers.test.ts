import { expect, it } from 'vitest';
import { getConnectedAccountsForUser } from './providers';

it('knows connected calendars, and ignores providers that it has never heard of', () => {
  const account = (providerName: string, name: string) => ({ providerName, name });
  const accounts = getConnectedAccountsForUser({
    googleAccountConnected: false,
    latestGoogleAccount: { email: 'nora@example.com' },
    externalCalendarAccounts: [account('apple', 'iCloud'), account('other', 'Other')],
  } as never);
  expect(Object.entries(accounts).filter(([, { connected }]) => connected)).toEqual([
    ['internal', { connected: true }],
    ['google', { connected: true, accountName: 'nora@example.com' }],
    ['apple', { connected: true, accountName: 'iCloud' }],
  ]);
});
