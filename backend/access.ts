// Who may see what: a folder and everything in it is open to its members, and to nobody else. Only an event also shows to
// those who are invited from outside.
import { familiesOf, relativesIn } from './belonging.ts';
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

export function folderIdsOf({ store }: Pick<Context, 'store'>, personId: string): Set<string> {
  return new Set(
    store
      .table('memberships')
      .where('personId', personId)
      .map((entry) => entry.folderId),
  );
}

/** Who is in a folder. A child or a pet is there by way of its family or of whoever added it, as long as they are. */
export function memberIdsOf({ store }: Pick<Context, 'store'>, folderId: string): string[] {
  const memberships = store.table('memberships').where('folderId', folderId);
  const members = store.table('people').getAll(memberships.map(({ personId }) => personId));
  const accounts = members.filter(({ email }) => email);
  if (accounts.length === members.length) return members.map(({ id }) => id);
  const families = new Set(accounts.flatMap((person) => familiesOf({ store }, person).map(({ id }) => id)));
  const isThere = ({ email, familyId, createdById }: Person) =>
    email || families.has(familyId ?? '') || accounts.some(({ id }) => id === createdById);
  return members.filter(isThere).map(({ id }) => id);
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

/** A record that the viewer may see; nothing when it is gone or closed by now. */
export const ifOpen = <R extends Pick<Tool, 'folderId'>>(context: Context, record: R | undefined) =>
  visibleFolder(context, record?.folderId) && record;

/** Everybody who shares a folder or a family with a person, the person first. */
export function peopleAround({ store }: Pick<Context, 'store'>, person: Person): Person[] {
  const folders = store.table('memberships').where('personId', person.id);
  const ids = new Set([
    person.id,
    ...familiesOf({ store }, person).flatMap((family) => relativesIn({ store }, family).map(({ id }) => id)),
    ...folders.flatMap(({ folderId }) => memberIdsOf({ store }, folderId)),
  ]);
  return store.table('people').getAll(ids);
}

const belongsTo = ({ store, viewer }: Pick<Context, 'store' | 'viewer'>, familyId: string | null): boolean =>
  familiesOf({ store }, viewer).some(({ id }) => id === familyId);

/** A profile without a sign-in belongs to its family. */
export function isOwnProfile(context: Context, personId: string): boolean {
  const person = context.store.table('people').get(personId);
  return person?.email === null && belongsTo(context, person.familyId);
}

/** Those of the ids that belong to people whom the viewer knows. */
export function knownIds(context: Context, ids: readonly string[]): string[] {
  const reachableIds = new Set(peopleAround(context, context.viewer).map(({ id }) => id));
  return ids.filter((id) => reachableIds.has(id));
}

/** The stored file, when the signed-in person may see it: whoever sent it, and those who see what shows it. */
export function openUpload(context: Pick<Context, 'store' | 'viewer'>, key: string): Upload | undefined {
  const { store, viewer } = context;
  const upload = store.table('uploads').where('key', key)[0];
  if (!upload || upload.public) return upload;
  if (upload.folderIds.length > 0) return isInFolders(context, viewer.id, upload) ? upload : undefined;
  const photos = [
    ...store.table('photos').where('key', key),
    ...store.table('photos').where('mobileKey', key),
  ];
  const isOpen = upload.personId === viewer.id || photos.some(({ familyId }) => belongsTo(context, familyId));
  return isOpen ? upload : undefined;
}

export function isInFolders(
  context: Pick<Context, 'store'>,
  personId: string,
  { folderIds }: Upload,
): boolean {
  const own = folderIdsOf(context, personId);
  return folderIds.some((id) => own.has(id));
}

/** The key of a picture that a record is to show from now on. */
export function pictureKey(context: Context, key: string | null | undefined): string | null {
  if (!key) return null;
  if (!openUpload(context, key)?.stored) throw new Error("The picture hasn't been uploaded.");
  return key;
}
