import type { Context } from '../context.ts';
import { createFolder } from '../domains/folders/folders.ts';
import { newPerson } from '../people.ts';
import type { FamilyRecord, Folder, Person } from '../records.ts';
import type { Store } from '../storage/store.ts';

export interface DemoFamily {
  family: FamilyRecord;
  /** A parent, at whose home everybody lives. */
  nora: Person;
  /** The other parent. */
  sam: Person;
  /** A teenager with a phone of her own. */
  maya: Person;
  /** The grandmother, who lives around the corner. */
  rose: Person;
  /** Five years old: a profile without a sign-in. */
  leo: Person;
}

const MONTH = 30 * 24 * 60 * 60 * 1000;

export function seedPeople(store: Store, now: Date): DemoFamily {
  const family = store
    .table('families')
    .put({ id: 'family-parker', name: 'Parker Household', makerId: 'person-nora' });
  const timeZone = Intl.DateTimeFormat().resolvedOptions().timeZone;
  const add = (firstName: string, monthsAgo: number, fields: Partial<Person> = {}) => {
    const email = `${firstName.toLowerCase()}@parker.example`;
    return store.table('people').put(
      newPerson(new Date(now.getTime() - monthsAgo * MONTH), {
        id: `person-${firstName.toLowerCase()}`,
        firstName,
        lastName: 'Parker',
        timeZone,
        foldersHeaderTitle: 'The Parkers',
        ...(fields.createdById ? {} : { email, emailConfirmed: true, onboarded: true, demo: true }),
        ...fields,
      }),
    );
  };
  const nora = add('Nora', 14);
  const hostIds = [nora.id];
  const sam = add('Sam', 14, { hostIds, employee: true, featureFlag: true });
  const maya = add('Maya', 9, { hostIds });
  const rose = add('Rose', 5, { hostIds });
  const leo = add('Leo', 13, { createdById: nora.id, familyId: family.id });
  return { family, nora, sam, maya, rose, leo };
}

/** A folder of the viewer's that all are in from the start: only those who share one know each other. */
export function firstFolder(context: Context, people: Person[]): Folder {
  const folder = createFolder(context, { name: 'First' });
  const memberships = context.store.table('memberships');
  const [own] = memberships.where('folderId', folder.id);
  for (const { id } of people)
    if (own && id !== own.personId) memberships.put({ ...own, id: `${folder.id} ${id}`, personId: id });
  return folder;
}
