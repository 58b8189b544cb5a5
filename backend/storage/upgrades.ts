// Database files outlive the program that wrote them: here older records become what `records.ts` describes.
import { randomBytes } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import { dayId } from '../../src/core/dates/dayId.ts';
import { dayOf, offsetAt } from '../dates/dates.ts';
import { recurrenceOf } from '../dates/recurrence.ts';
import type { Records } from '../records.ts';
import { keepOutWhoWasTakenOut } from './inheritedFolders.ts';
import { markOf } from './marks.ts';
import type { Old, OldRecords } from './oldRecords.ts';
import { UnusableData } from './startProblem.ts';
import { createTable, saveRecord, tablesOf } from './tables.ts';

interface Change {
  table: keyof Records;
  change: (old: Old, find: (table: keyof Records, id: string) => Old) => object;
}

/** Most change one kind of records; a function changes several, and knows how many upgrades the file has had. */
type Upgrade = Change | ((records: OldRecords, had: number) => void);

const withInvitations = ({ externalAttendees, ...event }: Old) => ({
  ...event,
  externalAttendees: externalAttendees.map((guest: object) => ({
    token: randomBytes(32).toString('base64url'),
    proposedStart: null,
    ...guest,
  })),
});

const onItsMakersClock: Change['change'] = (series, find) => ({
  timeZone: find('people', series.createdById)?.timeZone ?? 'UTC',
  ...series,
});

/**
 * Events go on naming those who have left their folder. Only the newest files invite others than members at all, and
 * most of them know by their chats alone who has left.
 */
function inviteNobodyWhoLeft({ all, save }: OldRecords, had: number): void {
  const people = new Map(all('people').map((person) => [person.id, person]));
  const memberships = Map.groupBy(all('memberships'), ({ folderId }) => folderId);
  const chats = Map.groupBy(all('messages'), ({ folderId }) => folderId);
  const folders = new Map(all('folders').map((folder) => [folder.id, folder]));
  const hasLeft = (folderId: string, personId: string) => {
    const name = people.get(personId)?.firstName ?? 'Somebody';
    const isTold = ({ personId: writer, text }: Old) =>
      !writer && (text === `${name} left` || text.endsWith(` removed ${name}`));
    return folders.get(folderId)?.leftIds?.includes(personId) || chats.get(folderId)?.some(isTold);
  };
  const isOutside = (folderId: string, personId: string) =>
    !memberships.get(folderId)?.some((membership) => membership.personId === personId);
  for (const table of ['events', 'eventSeries'] as const)
    for (const event of all(table)) {
      const { folderId, userIds } = event;
      const invitedIds =
        folderId && had >= 16
          ? userIds.filter((id: string) => isOutside(folderId, id) && !hasLeft(folderId, id))
          : [];
      save(table, { ...event, invitedIds });
    }
  for (const { leftIds: _, ...folder } of folders.values()) save('folders', folder);
}

const KEYED = ['events', 'eventSeries', 'folders', 'items', 'lists', 'notes', 'people', 'schedules'] as const;

/** Retry keys used to lie in what was made with them. The answer to the last request may just have been lost. */
function moveKeysToTries({ all, save }: OldRecords): void {
  const arrivedAt = new Date().toISOString();
  for (const table of KEYED)
    for (const { idempotencyKey: key, ...record } of all(table)) {
      save(table, record);
      const id = markOf([record.createdById ?? record.ownerId, key]);
      if (key) save('tries', { id, recordId: record.id, asked: {}, arrivedAt });
    }
}

/** Families had lists of those who belong. Now whoever signed up first has made them, and invited the others. */
function findMakers({ all, save }: OldRecords): void {
  const people = all('people');
  const signUps = people.filter(({ email }) => email).sort((a, b) => a.addedAt.localeCompare(b.addedAt));
  const makers = new Map<string, Old>();
  for (const family of all('families')) {
    const members = signUps.filter(({ familyId }) => familyId === family.id);
    const maker = members.find(({ isGuest }) => !isGuest) ?? members[0];
    if (maker) makers.set(family.id, maker);
    save('families', { ...family, makerId: maker?.id ?? '' });
  }

  const accepted = Map.groupBy(
    all('invites').filter(({ status }) => status === 'accepted'),
    ({ answeredById }) => answeredById,
  );
  const owners = new Map(all('folders').map(({ id, ownerId }) => [id, ownerId]));
  const memberships = Map.groupBy(all('memberships'), ({ personId }) => personId);
  /** Invitations are forgotten after a while: who shared a folder before those that are left came by one of them. */
  const wasInvitedBy = (makerId: string, personId: string) => {
    const invites = accepted.get(personId) ?? [];
    const isOlder = ({ folderId, joinedAt }: Old) =>
      owners.get(folderId) === makerId && invites.every(({ createdAt }) => joinedAt < createdAt);
    const isKnown = invites.some(({ senderId }) => senderId === makerId);
    return invites.length === 0 || isKnown || memberships.get(personId)?.some(isOlder);
  };
  for (const { isGuest: _, ...person } of people) {
    const maker = makers.get(person.familyId);
    if (!person.email) {
      // Theirs alone who had no family when they added the profile.
      const familyId = person.familyId ?? `family-of-${person.createdById}`;
      if (!person.familyId) save('families', { id: familyId, name: null, makerId: person.createdById });
      save('people', { ...person, familyId, hostIds: [] });
      continue;
    }
    const isGuest = maker && maker.id !== person.id && wasInvitedBy(maker.id, person.id);
    save('people', { ...person, familyId: null, hostIds: isGuest ? [maker.id] : [] });
  }

  const senders = new Map(all('uploads').map(({ key, personId }) => [key, personId]));
  for (const photo of all('photos')) save('photos', { ...photo, createdById: senders.get(photo.key) ?? '' });
}

const DAY_ID = /~(\d{4}-\d\d-\d\d)$/;

/**
 * What was made of one day of a series used to be known by its id or by its date. An event that was moved to another date
 * stands for the nearest day that its series leaves out and no other event has.
 */
function nameDaysOfSeries({ all, save }: OldRecords): void {
  const allSeries = new Map(
    [...all('eventSeries'), ...all('schedules')].map((series) => [series.id, series]),
  );
  const dayIn = (series: Old, { id, scheduleId, startDate, occurringOn }: Old): string | undefined => {
    const [, named] = DAY_ID.exec(id) ?? [];
    if (!series || named || startDate || !occurringOn) return named ?? startDate ?? undefined;
    const moment = Date.parse(occurringOn);
    // To-dos count as their series does, with the offset of its first day.
    return dayOf(
      moment + offsetAt(scheduleId ? Date.parse(series.originalOccurringOn) : moment, series.timeZone),
    );
  };
  const nameDay = (table: 'events' | 'items', record: Old, series: Old, day: string | undefined) =>
    save(table, { ...record, standsFor: series && day ? dayId(series, day) : null });

  for (const item of all('items')) {
    const series = allSeries.get(item.scheduleId);
    nameDay('items', item, series, dayIn(series, item));
  }
  for (const [id, events] of Map.groupBy(all('events'), ({ seriesId }) => seriesId)) {
    const series = allSeries.get(id);
    const leftOut = new Set<string>(series && recurrenceOf(series, series.timeZone).daysLeftOut);
    const isMoved = (event: Old) => !leftOut.has(dayIn(series, event) ?? '');
    const movedLast = [...events.filter((event) => !isMoved(event)), ...events.filter(isMoved)];
    for (const event of movedLast) {
      const date = Date.parse(dayIn(series, event) ?? '');
      const distance = (day: string) => Math.abs(Date.parse(day) - date);
      const [nearest = ''] = date ? [...leftOut].sort((a, b) => distance(a) - distance(b)) : [];
      leftOut.delete(nearest);
      nameDay('events', event, series, nearest);
    }
  }
}

/** In the order of their making. Add to the end only: a file remembers how many of them it has had. */
export const upgrades: readonly Upgrade[] = [
  { table: 'sections', change: (section) => ({ idempotencyKey: null, ...section }) },
  { table: 'subscriptions', change: ({ createdAt, ...rest }) => ({ usedAt: createdAt, ...rest }) },
  { table: 'subscriptions', change: (subscription) => ({ chainId: null, ...subscription }) },
  { table: 'lists', change: (list) => ({ idempotencyKey: null, ...list }) },
  { table: 'folders', change: (folder) => ({ chatNumber: 0, ...folder }) },
  {
    table: 'activities',
    change: ({ itemId, itemName, ...rest }) => ({
      items: [{ id: rest.id, itemId, name: itemName }],
      ...rest,
    }),
  },
  {
    table: 'updates',
    change: (update) => ({ imageDestinationType: null, imageDestinationUrl: null, ...update }),
  },
  { table: 'memberships', change: ({ readAt: _, ...rest }) => ({ readNumber: 0, ...rest }) },
  { table: 'events', change: withInvitations },
  { table: 'eventSeries', change: withInvitations },
  { table: 'events', change: (event) => ({ calendarId: null, externalUrl: null, ...event }) },
  { table: 'eventSeries', change: (series) => ({ calendarId: null, externalUrl: null, ...series }) },
  { table: 'events', change: (event) => ({ idempotencyKey: null, ...event }) },
  { table: 'eventSeries', change: (series) => ({ idempotencyKey: null, ...series }) },
  { table: 'eventSeries', change: onItsMakersClock },
  { table: 'schedules', change: onItsMakersClock },
  inviteNobodyWhoLeft,
  moveKeysToTries,
  findMakers,
  {
    table: 'uploads',
    change: ({ folderId, ...upload }) => ({ ...upload, folderIds: folderId ? [folderId] : [] }),
  },
  { table: 'outsideCalendars', change: (calendar) => ({ brokenOffAt: null, ...calendar }) },
  nameDaysOfSeries,
  {
    table: 'people',
    change: ({ foldersHeaderTitle, ...person }) => ({
      ...person,
      foldersHeaderTitle: foldersHeaderTitle || null,
    }),
  },
  // Since then tables name the writers of records: an older version could write nothing there.
  () => {},
  keepOutWhoWasTakenOut,
];

/** Tables used to name no writers. */
function addWriters(db: DatabaseSync): void {
  for (const table of tablesOf(db))
    if (!db.prepare(`SELECT 1 FROM pragma_table_info(?) WHERE name = 'writer'`).get(table))
      db.exec(`ALTER TABLE "${table}" ADD COLUMN writer TEXT`);
}

export function upgrade(db: DatabaseSync): void {
  const had = Number(db.prepare('PRAGMA user_version').get()?.user_version);
  if (had > upgrades.length)
    throw new UnusableData(
      'A newer version of Tarvo has written this data. Please update before you start again.',
    );
  if (had === upgrades.length) return;
  const isThere = (table: string) =>
    db.prepare('SELECT 1 FROM sqlite_schema WHERE name = ?').get(table) !== undefined;
  const records: OldRecords = {
    all: (table) =>
      isThere(table)
        ? db
            .prepare(`SELECT record FROM "${table}" ORDER BY rowid`)
            .all()
            .map(({ record }) => JSON.parse(record as string))
        : [],
    save(table, record) {
      createTable(db, table);
      saveRecord(db, table, record.id, JSON.stringify(record), null);
    },
  };
  const find = (table: keyof Records, id: string) => {
    const row = db.prepare(`SELECT record FROM "${table}" WHERE id = ?`).get(id);
    return row && JSON.parse(row.record as string);
  };
  db.exec('BEGIN');
  addWriters(db);
  for (const step of upgrades.slice(had)) {
    if (typeof step === 'function') step(records, had);
    else for (const record of records.all(step.table)) records.save(step.table, step.change(record, find));
  }
  db.exec(`PRAGMA user_version = ${upgrades.length}; COMMIT`);
}
