import { openFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import { EMAIL, MIN_PASSWORD } from '../../people.ts';
import type { Person } from '../../records.ts';
import { hashPassword } from '../../secrets.ts';
import type { UserInput } from '../../types.generated.ts';
import { removeFolder } from '../folders/folders.ts';
import { removeMembers } from '../folders/members.ts';

/** Changes what is sent; forms send an untouched password as an empty text. */
export function editAccount(context: Context, input: UserInput): Person {
  const { store, viewer } = context;
  const people = store.table('people');
  const change: Partial<Person> = {};
  if (input.avatarUrl !== undefined) change.avatarUrl = input.avatarUrl || null;
  if (input.firstName != null) change.firstName = input.firstName.trim() || null;
  if (input.lastName != null) change.lastName = input.lastName.trim() || null;
  if (input.onboarded != null) change.onboarded = input.onboarded;

  const email = input.email?.trim();
  if (email && email !== viewer.email) {
    if (!EMAIL.test(email)) throw new Error('Validation failed: Email is not valid');
    const taken = people
      .all()
      .some(({ id, email: other }) => id !== viewer.id && other?.toLowerCase() === email.toLowerCase());
    if (taken) throw new Error('Validation failed: Email has already been taken');
    Object.assign(change, { email, emailConfirmed: false });
  }
  if (input.password) {
    if (input.password !== input.passwordConfirmation)
      throw new Error("Validation failed: Password confirmation doesn't match Password");
    if (input.password.length < MIN_PASSWORD)
      throw new Error(`Validation failed: Password is too short (minimum is ${MIN_PASSWORD} characters)`);
    change.passwordHash = hashPassword(input.password);
  }

  const { foldersHeaderTitle, defaultTarvoZuntoDiscussionId: folderId } = input.appSetting ?? {};
  if (foldersHeaderTitle != null) change.foldersHeaderTitle = foldersHeaderTitle;
  if (folderId !== undefined)
    change.defaultTarvoZuntoDiscussionId = folderId ? openFolder(context, folderId).id : null;
  return people.update(viewer.id, change);
}

/** Deletes the viewer's account. Folders go on with their other members; those without any go as well. */
export function deleteAccount(context: Context): void {
  const { store, viewer } = context;
  for (const { folderId } of store.table('memberships').where('personId', viewer.id)) {
    const folder = openFolder(context, folderId);
    if (!removeMembers(context, folderId, [viewer.id])) removeFolder(context, folder);
  }
  for (const kind of [
    'sessions',
    'grants',
    'devices',
    'subscriptions',
    'webviewTokens',
    'toolMarks',
  ] as const)
    for (const { id } of store.table(kind).where('personId', viewer.id)) store.table(kind).delete(id);
  for (const { id } of store.table('confirmationCodes').where('personId', viewer.id))
    store.table('confirmationCodes').delete(id);
  for (const { id } of store.table('calendarAccounts').where('ownerId', viewer.id))
    store.table('calendarAccounts').delete(id);
  store.table('people').delete(viewer.id);
  if (viewer.familyId) deleteEmptyFamily(context, viewer.familyId);
}

function deleteEmptyFamily({ store }: Context, familyId: string): void {
  const left = store.table('people').where('familyId', familyId);
  if (left.some(({ email }) => email)) return;
  for (const { id } of left) {
    for (const membership of store.table('memberships').where('personId', id))
      store.table('memberships').delete(membership.id);
    store.table('people').delete(id);
  }
  for (const { id } of store.table('photos').where('familyId', familyId)) store.table('photos').delete(id);
  store.table('families').delete(familyId);
}
