// Database files outlive the program that wrote them: here older records become what `records.ts` describes.
import { randomBytes } from 'node:crypto';
import type { DatabaseSync } from 'node:sqlite';
import type { Records } from '../records.ts';

// biome-ignore lint/suspicious/noExplicitAny: records as an older version has written them
type Old = any;

interface Upgrade {
  table: keyof Records;
  change: (old: Old, find: (table: keyof Records, id: string) => Old) => object;
}

const withInvitations = ({ externalAttendees, ...event }: Old) => ({
  ...event,
  externalAttendees: externalAttendees.map((guest: object) => ({
    token: randomBytes(32).toString('base64url'),
    proposedStart: null,
    ...guest,
  })),
});

const onItsMakersClock: Upgrade['change'] = (series, find) => ({
  timeZone: find('people', series.createdById)?.timeZone ?? 'UTC',
  ...series,
});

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
];

export function upgrade(db: DatabaseSync): void {
  const had = Number(db.prepare('PRAGMA user_version').get()?.user_version);
  if (had > upgrades.length)
    throw new Error('A newer version of Tarvo has written this data. Please update before you start again.');
  if (had === upgrades.length) return;
  const find = (table: keyof Records, id: string) => {
    const row = db.prepare(`SELECT record FROM "${table}" WHERE id = ?`).get(id);
    return row && JSON.parse(row.record as string);
  };
  db.exec('BEGIN');
  for (const { table, change } of upgrades.slice(had)) {
    if (!db.prepare('SELECT 1 FROM sqlite_schema WHERE name = ?').get(table)) continue;
    const save = db.prepare(`UPDATE "${table}" SET record = ? WHERE id = ?`);
    for (const { id, record } of db.prepare(`SELECT id, record FROM "${table}"`).all())
      save.run(JSON.stringify(change(JSON.parse(record as string), find)), id as string);
  }
  db.exec(`PRAGMA user_version = ${upgrades.length}; COMMIT`);
}
