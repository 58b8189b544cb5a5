// People without a sign-in of their own: small children, grandparents, the dog.
import { isOwnProfile, openFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import { newPerson } from '../../people.ts';
import type { Person } from '../../records.ts';
import { madeBefore } from '../../storage/store.ts';
import type { CreateProfileUserInput, ProfileUserInput } from '../../types.generated.ts';
import { addMembers, removeMembers } from '../folders/members.ts';
import { removePerson } from './removePerson.ts';

const fieldsOf = ({ firstName, lastName, avatarUrl }: ProfileUserInput) => ({
  ...(firstName != null && { firstName: firstName.trim() }),
  ...(lastName != null && { lastName: lastName.trim() }),
  ...(avatarUrl !== undefined && { avatarUrl: avatarUrl || null }),
});

export function createProfile(context: Context, input: CreateProfileUserInput): Person {
  const { store, viewer, now } = context;
  const { profileUserInput, discussionIds, idempotencyKey = null } = input;
  const people = store.table('people');
  const own = { createdById: viewer.id, familyId: viewer.familyId, timeZone: viewer.timeZone };
  const made = madeBefore(people, idempotencyKey);
  // Its answer was lost, and it may have been filled in differently since.
  const person = made
    ? editProfile(context, made.id, profileUserInput)
    : people.put(newPerson(now(), { ...own, ...fieldsOf(profileUserInput), idempotencyKey }));
  if (!discussionIds) return person;
  for (const { folderId } of store.table('memberships').where('personId', person.id))
    if (!discussionIds.includes(folderId)) removeMembers(context, folderId, [person.id]);
  for (const id of discussionIds) addMembers(context, openFolder(context, id), [person.id]);
  return person;
}

function openProfile(context: Context, id: string): void {
  if (!isOwnProfile(context, id)) throw new Error('Only their own family can change this profile.');
}

export function editProfile(context: Context, id: string, input: ProfileUserInput): Person {
  openProfile(context, id);
  context.changed({ what: 'person', personId: id });
  return context.store.table('people').update(id, fieldsOf(input));
}

export function deleteProfile(context: Context, id: string): void {
  const { store } = context;
  openProfile(context, id);
  for (const { folderId } of store.table('memberships').where('personId', id))
    context.changed({ what: 'folder', folderId });
  // Their family lists them in whatever folders they are.
  context.changed({ what: 'person', personId: context.viewer.id });
  removePerson(context, id);
}
