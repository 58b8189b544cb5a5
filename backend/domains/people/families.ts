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

/** Moves the viewer into another person's family, unless somebody else is signed up in the viewer's own. */
export function joinFamily({ store, viewer }: Context, personId: string): void {
  const people = store.table('people');
  const familyId = people.get(personId)?.familyId;
  const own = viewer.familyId
    ? people.where('familyId', viewer.familyId)
    : [viewer, ...people.where('createdById', viewer.id).filter((profile) => !profile.familyId)];
  if (!familyId || familyId === viewer.familyId) return;
  if (own.some(({ id, email }) => email && id !== viewer.id)) return;
  for (const { id } of own) people.update(id, { familyId });
  if (!viewer.familyId) return;
  const photos = store.table('photos');
  const hasCover = photos.where('familyId', familyId).some(({ cover }) => cover);
  for (const photo of photos.where('familyId', viewer.familyId))
    photos.update(photo.id, { familyId, cover: photo.cover && !hasCover });
  store.table('families').delete(viewer.familyId);
}
