import type { Context } from '../../context.ts';
import { disconnect } from '../calendars/connecting.ts';

/** Deletes a person with what was theirs alone, and takes them out of everything that names them. */
export function removePerson(context: Context, personId: string): void {
  const { store } = context;
  for (const kind of [
    'memberships',
    'sessions',
    'grants',
    'devices',
    'subscriptions',
    'webviewTokens',
    'confirmationCodes',
    'toolMarks',
    'noteVisits',
    'aiRequests',
  ] as const)
    for (const { id } of store.table(kind).where('personId', personId)) store.table(kind).delete(id);
  for (const { id } of store.table('invites').where('senderId', personId)) store.table('invites').delete(id);

  for (const account of store.table('calendarAccounts').where('personId', personId))
    disconnect(context, account);

  const without = (ids: string[]) => ids.filter((id) => id !== personId);
  for (const kind of ['items', 'schedules'] as const)
    for (const { id, assigneeIds } of store.table(kind).all())
      if (assigneeIds.includes(personId)) store.table(kind).update(id, { assigneeIds: without(assigneeIds) });
  for (const kind of ['events', 'eventSeries'] as const)
    for (const { id, userIds, createdById, folderId } of store.table(kind).all()) {
      const others = without(userIds);
      if (!folderId && createdById === personId && others.length === 0) store.table(kind).delete(id);
      else if (others.length < userIds.length) store.table(kind).update(id, { userIds: others });
    }
  for (const { id, sharedWithIds } of store.table('calendarAccounts').all())
    if (sharedWithIds.includes(personId))
      store.table('calendarAccounts').update(id, { sharedWithIds: without(sharedWithIds) });
  for (const { id, reminder } of store.table('folders').all())
    if (reminder?.userIds.includes(personId))
      store.table('folders').update(id, { reminder: { ...reminder, userIds: without(reminder.userIds) } });
  for (const { id, reminderUserIds } of store.table('lists').all())
    if (reminderUserIds.includes(personId))
      store.table('lists').update(id, { reminderUserIds: without(reminderUserIds) });

  forgetPhoto(context, personId);
  store.table('people').delete(personId);
  context.changed({ what: 'personGone', personId });
}

/** Its address leads nowhere at once; the file itself is cleared away with all that nothing shows any more. */
function forgetPhoto({ store, viewer }: Context, personId: string): void {
  const url = store.table('people').get(personId)?.avatarUrl;
  const [photo] = store.table('uploads').where('key', url?.split('/').at(-1) ?? '');
  // Anybody's address can be given to a profile: others may show the same picture.
  const isShared = store
    .table('people')
    .all()
    .some((other) => other.id !== personId && photo && other.avatarUrl?.endsWith(photo.key));
  if (photo?.public && !isShared && [personId, viewer.id].includes(photo.personId))
    store.table('uploads').update(photo.id, { stored: false });
}
