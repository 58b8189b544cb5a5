// The outside calendars of people, and who sees them.
import { memberIdsOf } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { CalendarAccount, Person } from '../../records.ts';

type WithStore = Pick<Context, 'store'>;

export const accountsOf = ({ store }: WithStore, personId: string): CalendarAccount[] =>
  store.table('calendarAccounts').where('personId', personId);

/** Those with whom an account can be shared: whoever has a sign-in and a folder in common with its owner. */
export function peopleToShareWith({ store }: WithStore, { personId }: CalendarAccount): Person[] {
  const folders = store.table('memberships').where('personId', personId);
  const ids = new Set(folders.flatMap(({ folderId }) => memberIdsOf({ store }, folderId)));
  ids.delete(personId);
  return store
    .table('people')
    .getAll(ids)
    .filter(({ email }) => email !== null);
}

/** Whoever sees an account's events, its owner first. */
export function viewersOf(context: WithStore, account: CalendarAccount): string[] {
  const { personId, sharedWithIds } = account;
  if (sharedWithIds.length === 0) return [personId];
  const others = peopleToShareWith(context, account).map(({ id }) => id);
  return [personId, ...others.filter((id) => sharedWithIds.includes(id))];
}

/** The calendars whose events the viewer sees. */
export function openCalendarIds({ store, viewer }: Context): string[] {
  const accounts = store
    .table('calendarAccounts')
    .all()
    .filter((account) => viewersOf({ store }, account).includes(viewer.id));
  return accounts
    .flatMap(({ id }) => store.table('outsideCalendars').where('accountId', id))
    .flatMap(({ id, shown }) => (shown ? id : []));
}

export function mayOpenCalendar({ store, viewer }: Context, calendarId: string): boolean {
  const calendar = store.table('outsideCalendars').get(calendarId);
  const account = store.table('calendarAccounts').get(calendar?.accountId);
  return Boolean(calendar?.shown && account && viewersOf({ store }, account).includes(viewer.id));
}

/** Tells everybody who sees an account's events, or saw them until now. */
export function announceCalendars({ changed }: Pick<Context, 'changed'>, personIds: Iterable<string>): void {
  for (const personId of new Set(personIds)) changed({ what: 'calendars', personId });
}
