import { randomUUID } from 'node:crypto';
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
  people.update(viewer.id, { familyId });
}
