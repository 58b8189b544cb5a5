import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { afterAll, expect, test } from 'vitest';
import { heldBytes } from '../testing.ts';
import { Store } from './store.ts';

const folder = mkdtempSync(join(tmpdir(), 'store-'));
afterAll(() => rmSync(folder, { recursive: true }));

test('a transaction that fails leaves nothing, in memory or on disk', () => {
  const file = join(folder, 'a.db');
  const families = (store: Store) => store.table('families');
  const store = new Store(file);
  for (const id of ['a', 'b', 'c']) families(store).put({ id, name: 'x', makerId: 'm' });
  const before = families(store).all();
  expect(families(store).where('name', 'x')).toEqual(before);
  expect(() =>
    store.transaction(() => {
      families(store).delete('a');
      families(store).update('b', { name: 'y' });
      families(store).put({ id: 'd', name: 'x', makerId: 'm' });
      throw new Error('no');
    }),
  ).toThrow('no');
  expect(families(store).all()).toEqual(before);
  expect(families(store).where('name', 'x')).toHaveLength(3);
  expect(families(store).where('name', 'y')).toEqual([]);
  families(store).update('c', { name: 'z' });
  store.close();
  const full = new DatabaseSync(file);
  full.exec(`CREATE TRIGGER full BEFORE INSERT ON families BEGIN SELECT RAISE(ROLLBACK, 'no room'); END`);
  full.close();
  const again = new Store(file);
  expect(() => families(again).put({ id: 'd', name: 'x', makerId: 'm' })).toThrow('no room');
  expect(families(again).all()).toHaveLength(3);
  again.close();
  expect(families(new Store(file)).all()).toEqual([
    { id: 'a', name: 'x', makerId: 'm' },
    { id: 'b', name: 'x', makerId: 'm' },
    { id: 'c', name: 'z', makerId: 'm' },
  ]);
});

test('long texts stay on the disk, and are read as they were, also while they change', () => {
  const file = join(folder, 'long.db');
  const text = (sign: string) => sign.repeat(2e6);
  let store = new Store(file);
  const links = () => store.table('shortLinks');
  const before = heldBytes();
  for (let id = 0; id < 20; id += 1) links().put({ id: `${id}`, longUrl: text('a') });
  const read = () => links().get('7')?.longUrl === text('b');
  store.transaction(() => {
    const old = links().get('7');
    links().update('7', { longUrl: text('b') });
    expect([old?.longUrl === text('a'), read()]).toEqual([true, true]);
  });
  expect([read(), heldBytes() - before < 10e6]).toEqual([true, true]);
  store.close();
  store = new Store(file);
  expect([read(), heldBytes() - before < 10e6]).toEqual([true, true]);
  store.close();
});

test('nobody fills the memory alone: who has stored more than anybody needs reads so, and deletes something', () => {
  const file = join(folder, 'share.db');
  const open = () => new Store(file, 1000);
  let store = open();
  const [ann, bob] = ['ann', 'bob'].map((id) => ({ id, emailConfirmed: true }));
  const write = (id: string, person?: { id: string; emailConfirmed: boolean }) =>
    store.transaction(() => store.table('families').put({ id, name: 'x'.repeat(400), makerId: 'm' }), person);
  for (const id of ['a', 'b']) write(id, ann);
  write('c');
  store.close();
  store = open();
  expect(() => write('d', ann)).toThrow('Please delete something first.');
  write('d', bob);
  store.transaction(() => store.table('families').delete('a'), ann);
  write('e', ann);
  // What somebody else writes anew is theirs.
  write('b', bob);
  write('f', ann);
  // Strangers can have any number of accounts.
  for (const id of ['1', '2']) write(id, { id, emailConfirmed: false });
  expect(() => write('3', { id: '3', emailConfirmed: false })).toThrow('confirm your email');
  store.close();
});

test('what is only read writes nothing, so that people can still read when the disk is full', () => {
  const file = join(folder, 'read.db');
  const store = new Store(file);
  store.table('families').put({ id: 'a', name: 'x', makerId: 'm' });
  expect(store.table('calendarAccounts').where('personId', 'm')).toEqual([]);
  store.close();
  const tables = new DatabaseSync(file).prepare(`SELECT name FROM sqlite_schema WHERE type = 'table'`).all();
  expect(tables).toEqual([{ name: 'families' }]);
});

test('a file of an older version gains what its records lack; one of a newer version is refused', () => {
  const file = join(folder, 'b.db');
  const old = new DatabaseSync(file);
  old.exec('CREATE TABLE lists (id TEXT PRIMARY KEY, record TEXT NOT NULL) STRICT');
  old.exec(`INSERT INTO lists VALUES ('a', '{"id":"a","createdById":"ann","idempotencyKey":"once"}')`);
  old.close();
  const store = new Store(file);
  expect(store.table('lists').all()).toEqual([{ id: 'a', createdById: 'ann' }]);
  expect(store.table('tries').all()).toMatchObject([{ recordId: 'a' }]);
  store.close();
  const newer = new DatabaseSync(file);
  newer.exec('PRAGMA user_version = 1000');
  newer.close();
  expect(() => new Store(file)).toThrow('newer version');
});

test('pictures without their records are no new home, however often it is tried', () => {
  const home = join(folder, 'home');
  mkdirSync(join(home, 'files'), { recursive: true });
  new Store(join(home, 'tarvo.db')).close();
  rmSync(join(home, 'tarvo.db'));
  writeFileSync(join(home, 'files', 'photo'), 'x');
  for (let tries = 0; tries < 2; tries += 1)
    expect(() => new Store(join(home, 'tarvo.db'))).toThrow('A part of the data is missing');
});

test('a file is for one service at a time, and refused when one of its records is unreadable', () => {
  const file = join(folder, 'd.db');
  const open = () => new Store(file);
  const first = open();
  first.table('families').put({ id: 'a', name: 'x', makerId: 'm' });
  first.close();
  const second = open();
  const other = new DatabaseSync(file);
  const spoil = () => other.exec(`UPDATE families SET record = '{"id":'`);
  expect(spoil).toThrow('locked');
  second.close();
  spoil();
  other.close();
  expect(open).toThrow('damaged');
});

test('people of an older file keep the family of whoever made it, and events that ask them to come from outside', () => {
  const file = join(folder, 'c.db');
  const old = new DatabaseSync(file);
  const put = (table: string, records: object) => {
    old.exec(`CREATE TABLE ${table} (id TEXT PRIMARY KEY, record TEXT NOT NULL) STRICT`);
    for (const [id, record] of Object.entries(records))
      old.prepare(`INSERT INTO ${table} VALUES (?, ?)`).run(id, JSON.stringify({ id, ...record }));
  };
  const person = (firstName: string, addedAt: string, more = {}) => ({
    ...{ firstName, addedAt, familyId: 'family', email: `${firstName}@example.com`, foldersHeaderTitle: '' },
    ...more,
  });
  put('families', { family: { name: 'Oak' } });
  put('people', {
    gran: person('Gran', '2026-01-01', { isGuest: true }),
    mum: person('Mum', '2026-01-02'),
    friend: person('Friend', '2026-01-03'),
    sitter: person('Sitter', '2026-01-04', { familyId: null }),
    leo: person('Leo', '2026-01-05', { email: null, createdById: 'mum' }),
  });
  // That of Mum to Gran is too old to be there still.
  const invite = { status: 'accepted', createdAt: '2026-05-01' };
  put('invites', {
    i: { ...invite, senderId: 'gran', answeredById: 'friend' },
    j: { ...invite, senderId: 'friend', answeredById: 'gran' },
  });
  put('folders', { home: { ownerId: 'mum' }, trip: { ownerId: 'mum' } });
  put('memberships', {
    m: { folderId: 'home', personId: 'mum' },
    g: { folderId: 'trip', personId: 'gran', joinedAt: '2026-01-03' },
    f: { folderId: 'trip', personId: 'friend', joinedAt: '2026-05-02' },
  });
  put('messages', { m: { folderId: 'home', personId: null, text: 'Mum removed Sitter' } });
  put('events', { play: { folderId: 'home', userIds: ['mum', 'gran', 'sitter'] } });
  old.exec('PRAGMA user_version = 16');
  old.close();
  const store = new Store(file);
  expect(store.table('families').all()).toMatchObject([{ makerId: 'mum' }]);
  const hosts = store
    .table('people')
    .all()
    .map(({ id, familyId, hostIds }) => [id, familyId, ...hostIds]);
  expect(hosts).toEqual([
    ['gran', null, 'mum'],
    ['mum', null],
    ['friend', null],
    ['sitter', null],
    ['leo', 'family'],
  ]);
  expect(store.table('events').get('play')?.invitedIds).toEqual(['gran']);
  store.close();
});

test('what was changed on one day of a series still stands for that day in an older file', () => {
  const file = join(folder, 'e.db');
  const old = new DatabaseSync(file);
  const put = (table: string, record: { id: string }) => {
    old.exec(`CREATE TABLE IF NOT EXISTS ${table} (id TEXT PRIMARY KEY, record TEXT NOT NULL) STRICT`);
    old.prepare(`INSERT INTO ${table} VALUES (?, ?)`).run(record.id, JSON.stringify(record));
  };
  // In New York it is still the evening before.
  const eveningBefore = (day: string) => `${day}T00:00:00.000Z`;
  const series = {
    id: 's',
    timeZone: 'America/New_York',
    originalOccurringOn: eveningBefore('2027-06-26'),
    originalStartDate: null,
    rrule: 'FREQ=DAILY',
    exdates: ['2027-07-01', '2027-07-02', '2027-07-03', '2027-07-10', '2027-07-20'].map(eveningBefore),
  };
  put('eventSeries', series);
  const addOn = (day: string, id: string) => {
    const event = { id, seriesId: 's', startDate: null, occurringOn: eveningBefore(day) };
    put('events', event);
  };
  addOn('2027-07-04', 'moved by a day');
  addOn('2027-07-03', 'changed');
  addOn('2027-07-03', 's~2027-07-09');
  old.exec('PRAGMA user_version = 21');
  old.close();
  const store = new Store(file);
  const days = store.table('events').all();
  expect(days.map(({ standsFor }) => standsFor)).toEqual(['s~2027-07-01', 's~2027-07-02', 's~2027-07-09']);
  store.close();
});

test('whoever was taken out of a family, and came back with an inherited folder, is out again; nobody else is', () => {
  const file = join(folder, 'f.db');
  const old = new DatabaseSync(file);
  const put = (table: string, records: object[]) => {
    old.exec(`CREATE TABLE ${table} (id TEXT PRIMARY KEY, record TEXT NOT NULL) STRICT`);
    for (const [index, record] of records.entries()) {
      const stored = { id: `${index}`, ...record };
      old.prepare(`INSERT INTO ${table} VALUES (?, ?)`).run(stored.id, JSON.stringify(stored));
    }
  };
  const on = (day: number) => `2027-01-0${day}T10:00:00.000Z`;
  // All belong to Ann by now. Pat has made the street and the choir, and left three of them on the fourth.
  const folders = ['home', 'garden', 'street', 'choir'];
  const places: [name: string, folderId: string, day: number][] = [
    ['Ann', 'home', 1],
    ['Ann', 'garden', 1],
    ['Ann', 'street', 2],
    ['Ann', 'choir', 1],
    ['Sitter', 'street', 2],
    ['Singer', 'choir', 1],
    ['Gran', 'street', 2],
    ['Gus', 'garden', 1],
    ['Teen', 'street', 2],
    ['Teen', 'home', 2],
    ['Cousin', 'street', 5],
    ['Namesake', 'street', 2],
    ['Nanny', 'street', 2],
  ];
  const names = [...new Set(places.map(([name]) => name))];
  const removed = ['Sitter', 'Singer', 'Gus', 'Teen', 'Cousin', 'Nanny'];
  put(
    'people',
    names.map((id) => ({
      id,
      firstName: id === 'Namesake' ? 'Sitter' : id,
      hostIds: id === 'Ann' ? [] : ['Ann'],
    })),
  );
  put(
    'folders',
    folders.map((id) => ({ id, ownerId: 'Ann', createdAt: on(1) })),
  );
  put(
    'memberships',
    places.map(([personId, folderId, day]) => ({ personId, folderId, joinedAt: on(day) })),
  );
  put('tries', [{ recordId: 'choir', lists: { userIds: ['Pat', 'Ann', 'Singer'] } }]);
  put(
    'activities',
    removed.map((actorId) => ({ folderId: 'home', actorId })),
  );
  put('invites', [{ status: 'accepted', senderId: 'Ann', answeredById: 'Nanny', createdAt: on(4) }]);
  put('messages', [
    ...removed.map((name) => ({ folderId: 'home', text: `Ann removed ${name}`, sentAt: on(3) })),
    ...folders.slice(1).map((folderId) => ({ folderId, text: 'Pat left', sentAt: on(4) })),
  ]);
  old.exec('PRAGMA user_version = 23');
  old.close();
  const store = new Store(file);
  const alone = store
    .table('people')
    .all()
    .filter(({ hostIds }) => hostIds.length === 0);
  expect(alone.map(({ id }) => id)).toEqual(['Ann', 'Sitter', 'Singer']);
  store.close();
});
