// Who may see an event, and who may change it.
import { memberIdsOf, membershipOf } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { EventRecord, EventSeries } from '../../records.ts';
import { mayOpenCalendar } from '../calendars/accounts.ts';

export type AnyEvent = EventRecord | EventSeries;

/** An event of a folder belongs to its members, any other to whoever made it or takes part. */
export function isOwn(context: Context, { folderId, createdById, userIds }: AnyEvent): boolean {
  if (folderId) return membershipOf(context, folderId) !== undefined;
  return createdById === context.viewer.id || userIds.includes(context.viewer.id);
}

/** Who is invited from outside its folder sees an event and nothing else of the folder. */
export const isInvited = ({ store, viewer }: Context, { folderId, invitedIds }: AnyEvent): boolean =>
  invitedIds.includes(viewer.id) && store.table('folders').get(folderId)?.archivedAt === null;

export const mayOpen = (context: Context, event: AnyEvent): boolean =>
  event.calendarId
    ? mayOpenCalendar(context, event.calendarId)
    : isOwn(context, event) || isInvited(context, event);

/**
 * Whom an event invites from outside its folder, when it is stored with these people. Those who have left the folder
 * are still named by its events: whoever saves one of them again doesn't invite them by that.
 */
export function invitedTo(
  context: Context,
  { folderId, userIds }: Pick<AnyEvent, 'folderId' | 'userIds'>,
  before: AnyEvent | undefined,
): string[] {
  if (!folderId) return [];
  const members = memberIdsOf(context, folderId);
  const sawIt = (id: string) =>
    !before?.folderId || before.invitedIds.includes(id) || memberIdsOf(context, before.folderId).includes(id);
  return userIds.filter((id) => !members.includes(id) && (!before?.userIds.includes(id) || sawIt(id)));
}

/** Members need no invitation to single events of their folder, and keep none when they leave it. */
export function endInvitations({ store }: Context, folderId: string): void {
  const members = memberIdsOf({ store }, folderId);
  for (const kind of ['events', 'eventSeries'] as const)
    for (const { id, invitedIds } of store.table(kind).where('folderId', folderId))
      if (invitedIds.some((personId) => members.includes(personId)))
        store.table(kind).update(id, { invitedIds: invitedIds.filter((one) => !members.includes(one)) });
}
