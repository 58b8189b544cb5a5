import { randomUUID } from 'node:crypto';
import { memberIdsOf } from '../../access.ts';
import type { Context } from '../../context.ts';
import type { FamilyRecord } from '../../records.ts';

/** A person has one family: whoever has one already keeps it. */
export function createFamily({ store, viewer }: Context, name: string | null): FamilyRecord {
  const families = store.table('families');
  const people = store.table('people');
  const own = families.get(viewer.familyId);
  if (own) return own;
  const family = families.put({ id: randomUUID(), name });
  people.update(viewer.id, { familyId: family.id });
  for (const profile of people.where('createdById', viewer.id))
    if (!profile.familyId) people.update(profile.id, { familyId: family.id });
  return family;
}

/** Takes the viewer into another person's family, unless there is anybody or anything in the viewer's own. */
export function joinFamily({ store, viewer }: Context, personId: string): void {
  const people = store.table('people');
  const familyId = people.get(personId)?.familyId;
  if (!familyId || familyId === viewer.familyId || people.where('createdById', viewer.id).length > 0) return;
  if (viewer.familyId) {
    const isAlone = people.where('familyId', viewer.familyId).length === 1;
    if (!isAlone || store.table('photos').where('familyId', viewer.familyId).length > 0) return;
    store.table('families').delete(viewer.familyId);
  }
  people.update(viewer.id, { familyId, isGuest: true });
}

/** Who came into a family by a link goes again with the last folder that they shared with it. */
export function leaveFamily(context: Context, folderId: string, personIds: readonly string[]): void {
  const { store } = context;
  const people = store.table('people');
  for (const { id, familyId, isGuest } of people.getAll(personIds)) {
    if (!familyId || !isGuest) continue;
    // A child or a pet in a folder of one's own is nobody to share it with.
    const others = people.where('familyId', familyId).filter((person) => person.email && person.id !== id);
    const relatives = new Set(others.map((person) => person.id));
    const isShared = (folder: string) => memberIdsOf(context, folder).some((member) => relatives.has(member));
    const rest = store.table('memberships').where('personId', id);
    if (!isShared(folderId) || rest.some((one) => isShared(one.folderId))) continue;
    people.update(id, { familyId: null, isGuest: false });
    context.changed({ what: 'family', familyId });
  }
}
