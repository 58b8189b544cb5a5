// People without a sign-in of their own: small children, grandparents, the dog.
import { isOwnProfile, openFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import { notThere } from '../../notThere.ts';
import { newPerson } from '../../people.ts';
import type { Person } from '../../records.ts';
import { mergedList } from '../../sharedLists.ts';
import type { CreateProfileUserInput, ProfileUserInput } from '../../types.generated.ts';
import { addMembers, removeMembers } from '../folders/members.ts';
import { checkDeletable, familyFor } from './families.ts';
import { removePerson } from './removePerson.ts';

const fieldsOf = ({ firstName, lastName, avatarUrl }: ProfileUserInput) => ({
  ...(firstName != null && { firstName: firstName.trim() }),
  ...(lastName != null && { lastName: lastName.trim() }),
  ...(avatarUrl !== undefined && { avatarUrl: avatarUrl || null }),
});

export function createProfile(context: Context, input: CreateProfileUserInput): Person {
  const { store, viewer, now } = context;
  const { id: familyId } = familyFor(context, input.discussionIds ?? []);
  const own = { createdById: viewer.id, familyId, timeZone: viewer.timeZone };
  const fields = fieldsOf(input.profileUserInput);
  const person = store.table('people').put(newPerson(now(), { ...own, ...fields }));
  setFolders(context, person.id, input.discussionIds ?? []);
  return person;
}

/** Makes somebody a member of these folders only. */
export function setFolders(context: Context, personId: string, folderIds: readonly string[]): void {
  const memberships = context.store.table('memberships').where('personId', personId);
  const present = memberships.map(({ folderId }) => folderId);
  const wanted = mergedList(context, 'discussionIds', folderIds, present) ?? [];
  for (const id of present) if (!wanted.includes(id)) removeMembers(context, id, [personId]);
  for (const id of wanted)
    if (!present.includes(id)) addMembers(context, openFolder(context, id), [personId]);
}

function openProfile(context: Context, id: string): Person {
  const profile = context.store.table('people').get(id);
  if (!profile) throw notThere();
  if (!isOwnProfile(context, id)) throw new Error('Only their own family can change this profile.');
  return profile;
}

export function editProfile(context: Context, id: string, input: ProfileUserInput): Person {
  openProfile(context, id);
  context.changed({ what: 'person', personId: id });
  return context.store.table('people').update(id, fieldsOf(input));
}

export function deleteProfile(context: Context, id: string): void {
  const { store } = context;
  const profile = openProfile(context, id);
  checkDeletable(context, profile, 'this profile');
  for (const { folderId } of store.table('memberships').where('personId', id))
    context.changed({ what: 'folder', folderId });
  // Their family lists them in whatever folders they are.
  context.changed({ what: 'person', personId: context.viewer.id });
  removePerson(context, id);
}
