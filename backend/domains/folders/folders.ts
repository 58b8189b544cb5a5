import { randomUUID } from 'node:crypto';
import { folderIdsOf, memberIdsOf, membershipOf, openFolder, pictureKey } from '../../access.ts';
import { noteActivity } from '../../activity.ts';
import { familiesOf, relativesIn } from '../../belonging.ts';
import { lastMessageOf } from '../../chat/messages.ts';
import type { Context } from '../../context.ts';
import { GUIDES } from '../../files/guides.ts';
import type { Filter } from '../../graphql/filter.ts';
import type { Folder, Membership } from '../../records.ts';
import { mergedPeople } from '../../sharedLists.ts';
import { bySortOrder, moveTo, savePlace } from '../../storage/ordering.ts';
import { nameFinder } from '../../typedWords.ts';
import type {
  CreateDiscussionInput,
  DiscussionState,
  EditDiscussionInput,
  FolderPhotoInput,
  ReminderInput,
} from '../../types.generated.ts';
import { endSeries } from '../events/events.ts';
import { dropTool } from '../tools/destroyTool.ts';
import { toolsOfFolder } from '../tools/tools.ts';
import { addMembers } from './members.ts';

type Place = { folder: Folder; membership: Membership };

/** The name without the emoji in front, for sorting. */
const plainName = ({ name }: Folder) => name.replace(/^[^\p{L}\p{N}]+/u, '').toLocaleLowerCase();
const latest = (a: string | null, b: string | null) => (b ?? '').localeCompare(a ?? '');

const orders: Record<string, (a: Place, b: Place) => number> = {
  alphabetical: (a, b) => plainName(a.folder).localeCompare(plainName(b.folder)),
  most_recent: (a, b) =>
    latest(a.membership.usedAt, b.membership.usedAt) || bySortOrder(a.membership, b.membership),
  created_at: (a, b) => latest(a.folder.createdAt, b.folder.createdAt),
  edited_at: (a, b) => latest(a.folder.editedAt, b.folder.editedAt),
  archived_at: (a, b) => latest(a.folder.archivedAt, b.folder.archivedAt),
  custom: (a, b) => bySortOrder(a.membership, b.membership),
};

/** The viewer's folders, in the order that is asked for, else in the viewer's own. */
export function foldersOf(
  context: Context,
  { sort = 'custom', states }: { sort?: string; states?: readonly DiscussionState[] | null } = {},
): Folder[] {
  const { store, viewer } = context;
  return store
    .table('memberships')
    .where('personId', viewer.id)
    .flatMap((membership) => {
      const folder = store.table('folders').get(membership.folderId);
      const fits = folder && (!states || states.includes(folder.archivedAt ? 'archived' : 'active'));
      return fits ? [{ folder, membership }] : [];
    })
    .sort(orders[sort] ?? orders.custom)
    .map(({ folder }) => folder);
}

/**
 * With the folder in front that most of the family shares: the first list of a kind is made there. Children and pets
 * without an account read no lists: they count where as many others share a folder.
 */
export function commonFirst(context: Context, folders: readonly Folder[]): Folder[] {
  const relatives = familiesOf(context, context.viewer).flatMap((family) => relativesIn(context, family));
  const weights = new Map(relatives.map(({ id, email }) => [id, email ? 100 : 1]));
  const shares = folders.map(({ id }) =>
    memberIdsOf(context, id).reduce((sum, member) => sum + (weights.get(member) ?? 0), 0),
  );
  const place = shares.indexOf(Math.max(...shares));
  return [...folders.slice(place, place + 1), ...folders.toSpliced(place, 1)];
}

/** The viewer's folders for a filter; of those with a chat, the liveliest first. */
export function searchFolders(
  context: Context,
  filter: Filter,
  states?: readonly DiscussionState[] | null,
): Folder[] {
  const isFound = nameFinder(filter.search);
  const withChat = filter.flag('chat_enabled');
  // The messages of archived folders are counted nowhere either.
  const shownStates = states ?? (withChat ? (['active'] as const) : undefined);
  const found = foldersOf(context, { sort: filter.text('sort'), states: shownStates }).filter(
    ({ name, chatEnabled }) => isFound(name) && (withChat === undefined || chatEnabled === withChat),
  );
  if (!withChat || filter.text('sort')) return found;
  const spokenAt = ({ id, createdAt }: Folder) => {
    const last = lastMessageOf(context, id);
    return last?.personId ? last.sentAt : createdAt;
  };
  return found.sort((a, b) => latest(spokenAt(a), spokenAt(b)));
}

function toReminder(context: Context, input: ReminderInput, before: Folder['reminder']): Folder['reminder'] {
  if (!input.reminderRrule) return null;
  return {
    rrule: input.reminderRrule,
    body: input.reminderBody ?? '',
    userIds: mergedPeople(context, 'reminderUserIds', input.reminderUserIds, before?.userIds) ?? [],
    timeZone: context.viewer.timeZone,
  };
}

/** A new picture gets a new id, by which apps see that it is another one. */
function toCover(
  context: Context,
  input: FolderPhotoInput,
  before: Folder['coverPhoto'],
): Folder['coverPhoto'] {
  const [key = null, mobileKey = null] = [input.key, input.mobileKey];
  if (!key && !mobileKey) return null;
  if (before?.key === key && before.mobileKey === mobileKey) return before;
  return {
    id: randomUUID(),
    // Whoever put the picture here may have left since.
    key: key === before?.key ? key : pictureKey(context, key),
    mobileKey: pictureKey(context, mobileKey),
  };
}

export function createFolder(context: Context, input: CreateDiscussionInput): Folder {
  const { store, viewer } = context;
  const folders = store.table('folders');
  const now = context.now().toISOString();
  const photo = input.discussionInput?.photoInput;
  const folder = folders.put({
    id: randomUUID(),
    identifier: randomUUID().slice(0, 8),
    type: 'GeneralDiscussion',
    name: input.name?.trim() || 'Untitled',
    externalChatId: randomUUID(),
    background: input.background ?? null,
    description: input.description ?? null,
    chatEnabled: input.chatEnabled ?? true,
    ownerId: viewer.id,
    createdAt: now,
    editedAt: now,
    archivedAt: null,
    coverPhoto: photo ? toCover(context, photo, null) : null,
    reminder: input.reminderInput ? toReminder(context, input.reminderInput, null) : null,
    todoSort: { order: [], version: 0, updatedAt: null, updatedById: null },
    aiToolsCreatedAt: null,
    aiChatDescription: null,
    educationVideos: folders.where('ownerId', viewer.id).length === 0 && !viewer.demo ? GUIDES : [],
    chatNumber: 0,
  });
  addMembers(context, folder, [viewer.id, ...(input.userIds ?? [])]);
  if (input.seenInvitePeople) {
    const own = membershipOf(context, folder.id) as Membership;
    store.table('memberships').update(own.id, { seenInvitePeople: true });
  }
  return folder;
}

export function editFolder(context: Context, input: EditDiscussionInput): Folder {
  const { store } = context;
  const folder = openFolder(context, input.discussionId);
  const membership = membershipOf(context, folder.id) as Membership;
  const memberships = store.table('memberships');
  const { seenAddFamily, seenInvitePeople } = input;
  if (seenAddFamily != null) memberships.update(membership.id, { seenAddFamily });
  if (seenInvitePeople != null) memberships.update(membership.id, { seenInvitePeople });
  if (input.sortOrder != null) placeFolder(context, membership, input.sortOrder);

  const change: Partial<Folder> = {};
  if (input.name?.trim()) change.name = input.name.trim();
  if (input.background !== undefined) change.background = input.background;
  if (input.description !== undefined) change.description = input.description;
  if (input.chatEnabled != null) change.chatEnabled = input.chatEnabled;
  if (input.reminderInput) change.reminder = toReminder(context, input.reminderInput, folder.reminder);
  const { archived, photoInput } = input.discussionInput ?? {};
  if (photoInput) change.coverPhoto = toCover(context, photoInput, folder.coverPhoto);
  if (archived != null && archived !== (folder.archivedAt !== null)) {
    change.archivedAt = archived ? context.now().toISOString() : null;
    if (archived) tellOfArchiving(context, folder);
  }
  if (Object.keys(change).length === 0) return folder;
  context.changed({ what: 'folder', folderId: folder.id });
  return store.table('folders').update(folder.id, { ...change, editedAt: context.now().toISOString() });
}

const tellOfArchiving = (context: Context, { id: folderId, name: itemName }: Folder) =>
  noteActivity(context, { actionType: 'updated', verb: 'archived', itemType: 'plan', itemName, folderId });

function placeFolder(context: Context, { id }: Membership, sortOrder: number): void {
  const memberships = context.store.table('memberships');
  const active = foldersOf(context, { states: ['active'] }).map(
    (folder) => membershipOf(context, folder.id) as Membership,
  );
  moveTo(active, id, sortOrder, savePlace(memberships));
}

/** Deletes a folder with everything in it. */
export function removeFolder(context: Context, folder: Folder): void {
  const { store } = context;
  const memberships = store.table('memberships').where('folderId', folder.id);
  for (const tool of toolsOfFolder(store, folder.id)) dropTool({ ...context, changed: () => {} }, tool);
  for (const { id } of store.table('eventSeries').where('folderId', folder.id)) endSeries(store, id);
  for (const { id } of store.table('events').where('folderId', folder.id)) store.table('events').delete(id);
  for (const kind of ['stacks', 'memberships', 'messages', 'activities', 'usedNames'] as const)
    for (const { id } of store.table(kind).where('folderId', folder.id)) store.table(kind).delete(id);
  store.table('folders').delete(folder.id);
  const personIds = memberships.map(({ personId }) => personId);
  context.changed({ what: 'folderGone', folderId: folder.id, personIds });
}

export function destroyFolder(context: Context, id: string): void {
  const folder = openFolder(context, id);
  if (folder.ownerId !== context.viewer.id) throw new Error('Only the owner of a folder can delete it.');
  removeFolder(context, folder);
}

export function foldersByChannel(context: Context, channels: readonly string[]): Folder[] {
  const mine = folderIdsOf(context, context.viewer.id);
  const folders = context.store.table('folders');
  return channels.flatMap((channel) =>
    folders.where('externalChatId', channel).filter(({ id }) => mine.has(id)),
  );
}
