import { randomUUID } from 'node:crypto';
import type { Person } from './records.ts';
import type { Store } from './storage/store.ts';

/** No mailbox has a longer one. */
const LONGEST_EMAIL = 254;
export const isEmail = (text: string): boolean =>
  text.length <= LONGEST_EMAIL && /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text);
export const MIN_PASSWORD = 10;

export function findByEmail(store: Store, email: string): Person | undefined {
  const address = email.toLowerCase();
  return store
    .table('people')
    .all()
    .find((person) => person.email?.toLowerCase() === address);
}

/** Everything switched on, apart from what nobody asked for. */
const PUSH_SETTINGS = [
  ...[
    'tarvoUpdates',
    'featuredPlan',
    'evening',
    'createTasks',
    'completeTasks',
    'unassignTasks',
    'assignTasks',
  ],
  ...[
    'editTasks',
    'deleteTasks',
    'incompleteTasks',
    'editEvents',
    'deleteEvents',
    'createEvents',
    'statusEvents',
  ],
  ...[
    'editNotes',
    'deleteNotes',
    'createNotes',
    'addedToPlans',
    'invitedToPlans',
    'installPlans',
    'createPlans',
  ],
  ...['createLists', 'editLists', 'deleteLists', 'listReminders', 'discussionReminders'],
];

/** A new person; what isn't given is empty. */
export function newPerson(now: Date, fields: Partial<Person>): Person {
  return {
    id: randomUUID(),
    uuid: randomUUID(),
    firstName: null,
    lastName: null,
    avatarUrl: null,
    addedAt: now.toISOString(),
    email: null,
    passwordHash: null,
    createdById: null,
    emailConfirmed: false,
    onboarded: false,
    familyId: null,
    hostIds: [],
    timeZone: 'UTC',
    foldersHeaderTitle: null,
    defaultTarvoZuntoDiscussionId: null,
    pushNotificationSetting: Object.fromEntries(PUSH_SETTINGS.map((name) => [name, true])),
    todoSort: { order: [], version: 0, updatedAt: null, updatedById: null },
    ...fields,
  };
}
