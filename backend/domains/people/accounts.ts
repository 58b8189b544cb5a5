import { openFolder } from '../../access.ts';
import type { Context } from '../../context.ts';
import { findByEmail, isEmail, MIN_PASSWORD } from '../../people.ts';
import type { Person } from '../../records.ts';
import { countTry, mayTry } from '../../signIn/guesses.ts';
import { hashPasswordNow } from '../../signIn/secrets.ts';
import { endOtherSessions } from '../../signIn/sessions.ts';
import type { UserInput } from '../../types.generated.ts';
import { removeFolder } from '../folders/folders.ts';
import { removeMembers } from '../folders/members.ts';
import { passOnFamilies } from './families.ts';
import { removePerson } from './removePerson.ts';

function freeEmail({ store, viewer }: Context, email: string): string {
  if (!isEmail(email)) throw new Error('Validation failed: Email is not valid');
  const holder = findByEmail(store, email);
  if (holder && holder.id !== viewer.id) throw new Error('Validation failed: Email has already been taken');
  return email;
}

function newPassword(password: string, confirmation: string | null | undefined): string {
  if (password !== confirmation)
    throw new Error("Validation failed: Password confirmation doesn't match Password");
  if (password.length < MIN_PASSWORD)
    throw new Error(`Validation failed: Password is too short (minimum is ${MIN_PASSWORD} characters)`);
  return password;
}

/** Changes what is sent; forms send an untouched password as an empty text. */
export function editAccount(context: Context, input: UserInput): Person {
  const { store, viewer } = context;
  const change: Partial<Person> = {};
  if (input.avatarUrl !== undefined) change.avatarUrl = input.avatarUrl || null;
  if (input.firstName != null) change.firstName = input.firstName.trim() || null;
  if (input.lastName != null) change.lastName = input.lastName.trim() || null;
  if (input.onboarded != null) change.onboarded = input.onboarded;

  const email = input.email?.trim();
  if (email && email !== viewer.email)
    Object.assign(change, { email: freeEmail(context, email), emailConfirmed: false });
  if (input.password) {
    const password = newPassword(input.password, input.passwordConfirmation);
    const tries = `new password of ${viewer.id}`;
    if (!mayTry(store, tries, context.now()))
      throw new Error('You have changed your password too often. Please try again in a quarter of an hour.');
    countTry(store, tries, context.now());
    change.passwordHash = hashPasswordNow(password);
    endOtherSessions(store, viewer.id, context.chainId);
  }

  const { foldersHeaderTitle, defaultTarvoZuntoDiscussionId: folderId } = input.appSetting ?? {};
  if (foldersHeaderTitle != null) change.foldersHeaderTitle = foldersHeaderTitle;
  if (folderId !== undefined)
    change.defaultTarvoZuntoDiscussionId = folderId ? openFolder(context, folderId).id : null;
  context.changed({ what: 'person', personId: viewer.id });
  return store.table('people').update(viewer.id, change);
}

/** Deletes the viewer's account. Folders go on with their other members; those without any go as well. */
export function deleteAccount(context: Context): void {
  const { store, viewer } = context;
  passOnFamilies(context);
  for (const { folderId } of store.table('memberships').where('personId', viewer.id)) {
    const folder = openFolder(context, folderId);
    if (!removeMembers(context, folderId, [viewer.id])) removeFolder(context, folder);
  }
  removePerson(context, viewer.id);
}
