import { randomUUID } from 'node:crypto';
import { isOwnProfile, memberIdsOf, openFolder, peopleAround } from '../../access.ts';
import { noteActivity } from '../../activity.ts';
import { askFirst } from '../../askFirst.ts';
import { familiesOf, passFolder, relativesIn } from '../../belonging.ts';
import { announceInChat } from '../../chat/messages.ts';
import type { Context } from '../../context.ts';
import type { Folder, Person } from '../../records.ts';
import { mergedList } from '../../sharedLists.ts';
import { firstPlace } from '../../storage/ordering.ts';
import { endInvitations } from '../events/eventAccess.ts';

/** Adds people whom the viewer knows; whoever is a member already stays as they are. */
export function addMembers(context: Context, folder: Folder, personIds: readonly string[]): void {
  const { store, viewer } = context;
  const reachableIds = new Set(peopleAround(context, viewer).map(({ id }) => id));
  const memberships = store.table('memberships');
  const members = new Set(memberships.where('folderId', folder.id).map(({ personId }) => personId));
  const isNew = members.size === 0;
  const now = context.now().toISOString();
  for (const personId of new Set(personIds)) {
    if (members.has(personId)) continue;
    if (!reachableIds.has(personId)) throw new Error('You can only add people you know.');
    memberships.put({
      id: randomUUID(),
      folderId: folder.id,
      personId,
      joinedAt: now,
      sortOrder: firstPlace(memberships.where('personId', personId)),
      usedAt: now,
      seenAddFamily: false,
      seenSuggestedTools: false,
      seenInvitePeople: false,
      readNumber: folder.chatNumber,
    });
    if (!isNew) tellOfJoining(context, folder, personId);
  }
  const present = memberIdsOf(context, folder.id);
  if (!personIds.every((id) => present.includes(id)))
    throw new Error('Only their own family can add children and pets.');
  endInvitations(context, folder.id);
  context.changed({ what: 'folder', folderId: folder.id });
}

/** Makes these the members, beside the viewer. */
export function setMembers(context: Context, folder: Folder, personIds: readonly string[]): void {
  const members = memberIdsOf(context, folder.id);
  const wanted = [context.viewer.id, ...(mergedList(context, 'userIds', personIds, members) ?? [])];
  const unwanted = members.filter((id) => !wanted.includes(id));
  if (unwanted.length > 0) removeMembers(context, folder.id, unwanted);
  addMembers(context, folder, wanted);
}

const nameOf = ({ store }: Context, personId: string) =>
  store.table('people').get(personId)?.firstName ?? 'Somebody';

function tellOfJoining(context: Context, folder: Folder, personId: string): void {
  const [name, { id }] = [nameOf(context, personId), context.viewer];
  announceInChat(
    context,
    folder,
    personId === id ? `${name} joined` : `${nameOf(context, id)} added ${name}`,
  );
  noteActivity(context, {
    folderId: folder.id,
    actionType: 'added',
    itemType: 'plan',
    itemName: folder.name,
    actorId: personId,
  });
}

/** Those who are in the viewer's family, and those whom the viewer can reach at all. */
function peopleByCloseness(context: Context): [family: Set<string>, reach: Set<string>] {
  const family = familiesOf(context, context.viewer).flatMap((one) => relativesIn(context, one));
  const idsOf = (people: Person[]) => new Set(people.map(({ id }) => id));
  return [idsOf(family), idsOf(peopleAround(context, context.viewer))];
}

/** Does what takes people out of a folder, but asks first where the viewer would lose somebody by it. */
export function keepingClose<T>(context: Context, personIds: readonly string[], remove: () => T): T {
  const before = peopleByCloseness(context);
  const result = remove();
  const after = peopleByCloseness(context);
  for (const id of personIds) {
    const [leavesFamily, isOutOfReach] = before.map(
      (people, index) => people.has(id) && !after[index]?.has(id),
    );
    const name = nameOf(context, id);
    if (leavesFamily) throw askFirst(`Without this folder, ${name} is no longer in your family.`);
    if (isOutOfReach) throw askFirst(`This is the last folder that you share with ${name}.`);
  }
  return result;
}

/**
 * Takes people out of a folder: oneself, the children and pets of one's family, and anybody by the owner. An owner
 * who leaves hands the folder on to whoever has been in it longest. Answers undefined when nobody is left who could
 * open it.
 */
export function removeMembers(context: Context, folderId: string, personIds: string[]): Folder | undefined {
  const { store, viewer } = context;
  const folder = openFolder(context, folderId);
  const isOwn = (id: string) => id === viewer.id || isOwnProfile(context, id);
  if (folder.ownerId !== viewer.id && !personIds.every(isOwn))
    throw new Error('Only the owner of a folder can remove others from it.');
  const memberships = store.table('memberships');
  const leaving = memberships
    .where('folderId', folderId)
    .filter(({ personId }) => personIds.includes(personId));
  for (const { id } of leaving) memberships.delete(id);
  const gone = leaving.map(({ personId }) => personId);
  if (gone.length > 0) context.changed({ what: 'folderGone', folderId, personIds: gone });

  const heirs = memberships
    .where('folderId', folderId)
    .filter(({ personId }) => store.table('people').get(personId)?.email)
    .sort((a, b) => a.joinedAt.localeCompare(b.joinedAt));
  if (!heirs[0]) return undefined;
  for (const id of gone) {
    const name = nameOf(context, id);
    announceInChat(
      context,
      folder,
      id === viewer.id ? `${name} left` : `${nameOf(context, viewer.id)} removed ${name}`,
    );
  }
  context.changed({ what: 'folder', folderId });
  // With a folder of its maker people may have left the family as well.
  for (const { id } of store.table('families').where('makerId', folder.ownerId))
    context.changed({ what: 'family', familyId: id });
  if (!gone.includes(folder.ownerId)) return folder;
  return passFolder(context, folderId, heirs[0].personId);
}
