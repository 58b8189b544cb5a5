// Who belongs to which family. Nobody keeps a list: it follows from who made the family, from whose invitations people
// have accepted, and from the folders that they share now. So leaving and coming back need no code of their own.
import type { Context } from './context.ts';
import type { FamilyRecord, Folder, Person } from './records.ts';

type WithStore = Pick<Context, 'store'>;

/** Whether somebody is in a folder of this person, archived ones included. */
const isInFolderOf = ({ store }: WithStore, ownerId: string, personId: string): boolean =>
  store
    .table('memberships')
    .where('personId', personId)
    .some(({ folderId }) => store.table('folders').get(folderId)?.ownerId === ownerId);

/** The families to which a person belongs, the one that they have made first. */
export function familiesOf(context: WithStore, { id, familyId, hostIds }: Person): FamilyRecord[] {
  const families = context.store.table('families');
  if (familyId) return families.getAll([familyId]);
  const hosts = hostIds.filter((hostId) => isInFolderOf(context, hostId, id));
  return [id, ...hosts].flatMap((makerId) => families.where('makerId', makerId));
}

/** Everybody who belongs to a family, its maker first. */
export function relativesIn(context: WithStore, { id, makerId }: FamilyRecord): Person[] {
  const people = context.store.table('people');
  const folders = context.store.table('folders').where('ownerId', makerId);
  const around = folders.flatMap(({ id: folderId }) =>
    context.store
      .table('memberships')
      .where('folderId', folderId)
      .map(({ personId }) => personId),
  );
  const guests = people.getAll(new Set(around)).filter(({ hostIds }) => hostIds.includes(makerId));
  return [...people.getAll([makerId]), ...guests, ...people.where('familyId', id)];
}

/**
 * Gives a folder to a new owner. It brings nobody into the family that they have made: whoever doesn't belong there by
 * now, such as a babysitter who was taken out, does so only by another invitation.
 */
export function passFolder(context: WithStore, folderId: string, ownerId: string): Folder {
  const people = context.store.table('people');
  const memberships = context.store.table('memberships').where('folderId', folderId);
  for (const { id, hostIds } of people.getAll(memberships.map(({ personId }) => personId)))
    if (hostIds.includes(ownerId) && !isInFolderOf(context, ownerId, id))
      people.update(id, { hostIds: hostIds.filter((hostId) => hostId !== ownerId) });
  return context.store.table('folders').update(folderId, { ownerId });
}
