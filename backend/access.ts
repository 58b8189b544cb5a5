// Who may see what: a folder and everything in it is open to its members, and to nobody else.
import type { Context } from './context.ts';
import type { Folder, ListRecord, Membership, NoteRecord, Person, Tool, WidgetRecord } from './records.ts';

const DENIED = 'You do not have access to this discussion.';

export function membershipOf(
  { store, viewer }: Context,
  folderId: string,
  personId = viewer.id,
): Membership | undefined {
  return store
    .table('memberships')
    .where('folderId', folderId)
    .find((entry) => entry.personId === personId);
}

/** The folder, when the signed-in person is a member of it; else the request fails. */
export function openFolder(context: Context, folderId: string | null | undefined): Folder {
  const folder = context.store.table('folders').get(folderId);
  if (!folder || !membershipOf(context, folder.id)) throw new Error(DENIED);
  return folder;
}

export function folderIdsOf({ store, viewer }: Context, personId = viewer.id): Set<string> {
  return new Set(
    store
      .table('memberships')
      .where('personId', personId)
      .map((entry) => entry.folderId),
  );
}

export function memberIdsOf({ store }: Pick<Context, 'store'>, folderId: string): string[] {
  return store
    .table('memberships')
    .where('folderId', folderId)
    .map((entry) => entry.personId);
}

export function openList(context: Context, listId: string | null | undefined): ListRecord {
  return opened(context, context.store.table('lists').get(listId));
}

export function openNote(context: Context, noteId: string | null | undefined): NoteRecord {
  return opened(context, context.store.table('notes').get(noteId));
}

export function openWidget(context: Context, widgetId: string | null | undefined): WidgetRecord {
  return opened(context, context.store.table('widgets').get(widgetId));
}

/** Any record that lies in a folder, when the signed-in person may see that folder. */
export function opened<R extends Pick<Tool, 'folderId'>>(context: Context, record: R | undefined): R {
  if (!record) throw new Error(DENIED);
  openFolder(context, record.folderId);
  return record;
}

/** Everybody who shares a folder or a family with a person, the person first. */
export function peopleAround({ store }: Pick<Context, 'store'>, person: Person): Person[] {
  const people = store.table('people');
  const folders = store.table('memberships').where('personId', person.id);
  const ids = new Set([
    person.id,
    ...(person.familyId ? people.where('familyId', person.familyId).map(({ id }) => id) : []),
    ...people.where('createdById', person.id).map(({ id }) => id),
    ...folders.flatMap(({ folderId }) => memberIdsOf({ store }, folderId)),
  ]);
  return [...ids].flatMap((id) => people.get(id) ?? []);
}
