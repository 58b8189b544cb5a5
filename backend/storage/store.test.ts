import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { afterAll, expect, test } from 'vitest';
import { Store } from './store.ts';

const folder = mkdtempSync(join(tmpdir(), 'store-'));
afterAll(() => rmSync(folder, { recursive: true }));

test('a transaction that fails leaves nothing, in memory or on disk', () => {
  const file = join(folder, 'a.db');
  const families = (store: Store) => store.table('families');
  const store = new Store(file);
  for (const id of ['a', 'b', 'c']) families(store).put({ id, name: 'x' });
  const before = families(store).all();
  expect(families(store).where('name', 'x')).toEqual(before);
  expect(() =>
    store.transaction(() => {
      families(store).delete('a');
      families(store).update('b', { name: 'y' });
      families(store).put({ id: 'd', name: 'x' });
      throw new Error('no');
    }),
  ).toThrow('no');
  expect(families(store).all()).toEqual(before);
  expect(families(store).where('name', 'x')).toHaveLength(3);
  expect(families(store).where('name', 'y')).toEqual([]);
  families(store).update('c', { name: 'z' });
  store.close();
  expect(families(new Store(file)).all()).toEqual([
    { id: 'a', name: 'x' },
    { id: 'b', name: 'x' },
    { id: 'c', name: 'z' },
  ]);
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
