import { type AuthenticatedUserInfoFragment, Source } from '@/graphql/operations.generated';
import { getConnectedAccountsForUser } from './providers';

/** What somebody has done on the page of a calendar service. */
export interface ConnectionChange {
  action: 'connect' | 'modify' | 'disconnect';
  source: Source;
}

declare module '@/core/state/eventBus' {
  interface Events {
    connectedCalendarSubscriptionChanged: ConnectionChange;
  }
}

type Connections = Pick<
  AuthenticatedUserInfoFragment,
  'googleAccountConnected' | 'googleAccounts' | 'latestGoogleAccount' | 'externalCalendarAccounts'
>;

const googleCalendars = ({ googleAccounts }: Connections) => JSON.stringify(googleAccounts ?? []);

/** All but who may see them: people share in the app, not on those pages. */
const otherCalendars = ({ externalCalendarAccounts }: Connections) =>
  JSON.stringify(externalCalendarAccounts?.map(({ id, name, calendars }) => [id, name, calendars]) ?? []);

/** Of several changes at once, Google's counts, else that of the last provider. */
export function connectionChange(before: Connections, after: Connections): ConnectionChange | undefined {
  const [old, current] = [getConnectedAccountsForUser(before), getConnectedAccountsForUser(after)];
  const changed = (Object.keys(old) as Source[]).filter(
    (source) => old[source].connected !== current[source].connected,
  );
  const source = changed.includes(Source.google) ? Source.google : changed.at(-1);
  if (source !== Source.google && googleCalendars(before) !== googleCalendars(after))
    return { action: 'modify', source: Source.google };
  if (source) return { action: current[source].connected ? 'connect' : 'disconnect', source };
  return otherCalendars(before) === otherCalendars(after)
    ? undefined
    : { action: 'modify', source: Source.internal };
}
