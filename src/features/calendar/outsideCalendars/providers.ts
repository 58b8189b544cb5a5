import type { GlyphName } from '@/design/icons/Icon';
import { type AuthenticatedUserInfoFragment, Source } from '@/graphql/operations.generated';

export interface CalendarIntegration {
  providerName: Source;
  name: string;
  /** As its own people call it. */
  shortName: string;
  image: GlyphName;
}

export const allCalendarIntegrations: readonly CalendarIntegration[] = [
  { providerName: Source.google, name: 'Google', shortName: 'Google', image: 'GoogleCalendarActive' },
  { providerName: Source.apple, name: 'Apple', shortName: 'Apple iCloud', image: 'LoginAppleLogo' },
  {
    providerName: Source.live_connect,
    name: 'Microsoft Outlook',
    shortName: 'Outlook',
    image: 'OutlookLogo',
  },
  { providerName: Source.exchange, name: 'Microsoft Exchange', shortName: 'Exchange', image: 'ExchangeLogo' },
  {
    providerName: Source.office365,
    name: 'Microsoft Office 365',
    shortName: 'Office 365',
    image: 'Office365Logo',
  },
  { providerName: Source.teamsnap, name: 'TeamSnap', shortName: 'TeamSnap', image: 'TeamsnapLogo' },
];

export const calendarIntegrationByProviderName = Object.fromEntries(
  allCalendarIntegrations.map((integration) => [integration.providerName, integration]),
) as Partial<Record<Source, CalendarIntegration>>;

export type ConnectedAccounts = Record<Source, { connected: boolean; accountName?: string | undefined }>;

type Accounts = Pick<
  AuthenticatedUserInfoFragment,
  'googleAccountConnected' | 'latestGoogleAccount' | 'externalCalendarAccounts'
>;

/** From which providers the user's calendars come. The family's own calendar is always there. */
export function getConnectedAccountsForUser(user?: Accounts | null): ConnectedAccounts {
  const accounts: ConnectedAccounts = {
    internal: { connected: true },
    google: { connected: false },
    apple: { connected: false },
    live_connect: { connected: false },
    exchange: { connected: false },
    office365: { connected: false },
    teamsnap: { connected: false },
  };
  if (user?.googleAccountConnected || user?.latestGoogleAccount)
    accounts.google = { connected: true, accountName: user.latestGoogleAccount?.email ?? undefined };
  for (const { providerName, name } of user?.externalCalendarAccounts ?? [])
    if (providerName && Object.hasOwn(accounts, providerName))
      accounts[providerName as Source] = { connected: true, accountName: name ?? undefined };
  return accounts;
}
