import { randomUUID } from 'node:crypto';
import { memberIdsOf } from '../../access.ts';
import { familiesOf, passFolder, relativesIn } from '../../belonging.ts';
import type { Context } from '../../context.ts';
import type { FamilyRecord, Person } from '../../records.ts';
import { removePerson } from './removePerson.ts';

const make = ({ store, viewer }: Context, name: string | null): FamilyRecord =>
  store.table('families').put({ id: randomUUID(), name, makerId: viewer.id });

/** Whoever belongs to a family already keeps it. */
export const createFamily = (context: Context, name: string | null): FamilyRecord =>
  familiesOf(context, context.viewer)[0] ?? make(context, name);

/**
 * Where a photo or a profile belongs that the viewer adds. A child in folders that the family's maker isn't in is the
 * viewer's own: an aunt keeps hers when she leaves the trip to which she was invited.
 */
export function familyFor(context: Context, folderIds: readonly string[] = []): FamilyRecord {
  const family = createFamily(context, null);
  const isShared = folderIds.every((id) => memberIdsOf(context, id).includes(family.makerId));
  return isShared ? family : make(context, null);
}

/** The viewer has accepted an invitation of this person, and belongs to the family that they have made. */
export function joinFamily(context: Context, host: Person): void {
  const { store, viewer } = context;
  const families = store.table('families');
  const hostIds = [...new Set([...viewer.hostIds, host.id])];
  const joined = families.where('makerId', host.id);
  store.table('people').update(viewer.id, { hostIds });
  if (!joined[0]) return;
  context.changed({ what: 'family', familyId: joined[0].id });
  // Everybody starts with a family. Where nothing is in it yet, it gives way to the one that is shared.
  for (const own of families.where('makerId', viewer.id)) {
    const isAlone = relativesIn(context, own).length === 1;
    if (isAlone && store.table('photos').where('familyId', own.id).length === 0) families.delete(own.id);
  }
}

/** What a family shares is deleted by whoever added it, or by who made the family. */
export function checkDeletable(
  { store, viewer }: Context,
  { familyId, createdById }: Pick<Person, 'familyId' | 'createdById'>,
  what: string,
): void {
  const family = store.table('families').get(familyId);
  const people = store.table('people').getAll(new Set([createdById ?? '', family?.makerId ?? '']));
  if (people.some(({ id }) => id === viewer.id)) return;
  const entitled = people.filter((person) => familiesOf({ store }, person).some(({ id }) => id === familyId));
  const names = entitled.map(({ firstName }) => firstName ?? 'who made the family');
  throw new Error(`Only ${names.join(' or ')} can delete ${what}.`);
}

/** Who takes over from a maker: the relative who shares most of their folders, among several the one longest there. */
function heirOf({ store, viewer }: Context): Person | undefined {
  const folders = store.table('folders').where('ownerId', viewer.id);
  const places = folders.flatMap(({ id }) => store.table('memberships').where('folderId', id));
  const heirs = [...Map.groupBy(places, ({ personId }) => personId)].flatMap(([personId, shared]) => {
    const person = store.table('people').get(personId);
    const since = shared.map(({ joinedAt }) => joinedAt).sort()[0] ?? '';
    return person?.hostIds.includes(viewer.id) ? [{ person, shared, since }] : [];
  });
  heirs.sort((a, b) => b.shared.length - a.shared.length || a.since.localeCompare(b.since));
  return heirs[0]?.person;
}

/** What the viewer has made goes on with a relative, before the viewer's account is deleted; else it goes as well. */
export function passOnFamilies(context: Context): void {
  const { store, viewer } = context;
  const families = store.table('families').where('makerId', viewer.id);
  const heir = heirOf(context);
  if (!heir) {
    for (const { id: familyId } of families) {
      for (const { id } of store.table('people').where('familyId', familyId)) removePerson(context, id);
      for (const { id } of store.table('photos').where('familyId', familyId))
        store.table('photos').delete(id);
      store.table('families').delete(familyId);
    }
    return;
  }
  const relatives = families.flatMap((family) => relativesIn(context, family));
  for (const { id } of families) store.table('families').update(id, { makerId: heir.id });
  for (const { id } of store.table('folders').where('ownerId', viewer.id))
    if (memberIdsOf(context, id).includes(heir.id)) passFolder(context, id, heir.id);
  for (const { id, hostIds } of relatives)
    if (hostIds.includes(viewer.id) && id !== heir.id)
      store.table('people').update(id, { hostIds: [...new Set([...hostIds, heir.id])] });
}
