// Who may see what: a folder and everything in it is open to its members, and to nobody else. Only an event also shows to
// those who are invited from outside.
import type { Context } from './context.ts';
import { notThere } from './notThere.ts';
import type {
  Folder,
  ListRecord,
  Membership,
  NoteRecord,
  Person,
  Tool,
  Upload,
  WidgetRecord,
} from './records.ts';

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

/** The folder that something else mentions: a record may outlive its stay there, or the viewer's. */
export const visibleFolder = (context: Context, id: string | null | undefined): Folder | undefined =>
  id && membershipOf(context, id) ? context.store.table('folders').get(id) : undefined;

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
  if (!record) throw notThere();
  openFolder(context, record.folderId);
  return record;
}

/** The same for what may be gone or closed by now, and then is nothing. */
export const ifOpen = <R extends Pick<Tool, 'folderId'>>(context: Context, record: R | undefined) =>
  visibleFolder(context, record?.folderId) && record;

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
  return people.getAll(ids);
}

/** A profile without a sign-in belongs to whoever made it and to their family. */
export function isOwnProfile(
  { store, viewer }: Pick<Context, 'store' | 'viewer'>,
  personId: string,
): boolean {
  const person = store.table('people').get(personId);
  if (!person || person.email) return false;
  return (
    person.createdById === viewer.id || (person.familyId !== null && person.familyId === viewer.familyId)
  );
}

/** Those of the ids that belong to people whom the viewer knows. */
export function knownIds(context: Context, ids: readonly string[]): string[] {
  const known = new Set(peopleAround(context, context.viewer).map(({ id }) => id));
  return ids.filter((id) => known.has(id));
}

/** The stored file, when the signed-in person may see it. */
export function openUpload(
  { store, viewer }: Pick<Context, 'store' | 'viewer'>,
  key: string,
): Upload | undefined {
  const upload = store.table('uploads').where('key', key)[0];
  if (!upload || upload.public) return upload;
  const isOpen = upload.folderId
    ? memberIdsOf({ store }, upload.folderId).includes(viewer.id)
    : peopleAround({ store }, viewer).some(({ id }) => id === upload.personId);
  return isOpen ? upload : undefined;
}

/** The key of a picture that a record is to show from now on. */
export function pictureKey(context: Context, key: string | null | undefined): string | null {
  if (!key) return null;
  if (!openUpload(context, key)?.stored) throw new Error("The picture hasn't been uploaded.");
  return key;
}
