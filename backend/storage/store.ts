import { existsSync, readdirSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { DatabaseSync } from 'node:sqlite';
import { notThere } from '../notThere.ts';
import type { Records } from '../records.ts';
import { withoutLongFields } from './longFields.ts';
import { type Author, checkShare, LARGEST_SHARE, readShares, Shares, writerOf } from './shares.ts';
import { UnusableData } from './startProblem.ts';
import { createTable, prepare, saveRecord, tablesOf } from './tables.ts';
import { upgrade } from './upgrades.ts';

export interface Row {
  readonly id: string;
}

type Undo = () => void;

const UUID = /[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}/g;

/**
 * The records of one kind. They are read from memory and written through to SQLite.
 * A record is never changed in place: `put` and `update` store a new one.
 */
export class Table<R extends Row> {
  readonly #name: string;
  readonly #store: Store;
  readonly #rows = new Map<string, R>();
  readonly #indexes = new Map<keyof R, Map<unknown, Map<string, R>>>();

  constructor(store: Store, name: string, rows: Iterable<R>) {
    this.#store = store;
    this.#name = name;
    for (const row of rows) this.#rows.set(row.id, row);
  }

  get size(): number {
    return this.#rows.size;
  }

  get(id: string | null | undefined): R | undefined {
    return id == null ? undefined : this.#rows.get(id);
  }

  /** The records with these ids, without those that are gone. */
  getAll(ids: Iterable<string>): R[] {
    return [...ids].flatMap((id) => this.#rows.get(id) ?? []);
  }

  /** Every record, in the order of creation. */
  all(): R[] {
    return [...this.#rows.values()];
  }

  /** The records whose field has this value, by an index that the first call for a field builds. */
  where<K extends keyof R>(field: K, value: R[K]): R[] {
    let index = this.#indexes.get(field);
    if (!index) {
      index = new Map();
      this.#indexes.set(field, index);
      for (const row of this.#rows.values()) this.#enter(index, row[field], row);
    }
    return [...(index.get(value)?.values() ?? [])];
  }

  put(row: R): R {
    this.#write(row.id, row);
    return row;
  }

  update(id: string, change: Partial<R>): R {
    const row = this.#rows.get(id);
    if (!row) throw notThere();
    return this.put({ ...row, ...change });
  }

  delete(id: string): boolean {
    if (!this.#rows.has(id)) return false;
    this.#write(id, undefined);
    return true;
  }

  /** For the store only: brings back the order in which the records were created. */
  reorder(ids: readonly string[]): void {
    const rows = this.getAll(ids);
    this.#rows.clear();
    this.#indexes.clear();
    for (const row of rows) this.#rows.set(row.id, row);
  }

  /** For the store only: holds a stored record in another way. */
  hold(row: R): void {
    const before = this.#rows.get(row.id);
    if (row !== before) this.#apply(row.id, before, row);
  }

  #write(id: string, row: R | undefined): void {
    const before = this.#rows.get(id);
    this.#apply(id, before, row);
    this.#store.wrote(this.#name, id, row, () => this.#apply(id, this.#rows.get(id), before));
  }

  #apply(id: string, before: R | undefined, after: R | undefined): void {
    if (after) this.#rows.set(id, after);
    else this.#rows.delete(id);
    for (const [field, index] of this.#indexes) {
      if (before && before[field] !== after?.[field]) index.get(before[field])?.delete(id);
      if (after) this.#enter(index, after[field], after);
    }
  }

  #enter(index: Map<unknown, Map<string, R>>, value: unknown, row: R): void {
    const group = index.get(value);
    if (group) group.set(row.id, row);
    else index.set(value, new Map([[row.id, row]]));
  }
}

/** The folder of uploads beside a database. */
export const filesBeside = (file: string): string => join(dirname(file), 'files');

const hasFiles = (file: string) => existsSync(filesBeside(file)) && readdirSync(filesBeside(file)).length > 0;

/** A damaged file is better noticed now than when a record is missing. */
function checkData(db: DatabaseSync, file: string): void {
  const { quick_check: state } = db.prepare('PRAGMA quick_check(1)').get() ?? {};
  const tables = tablesOf(db);
  const hasBadRecord = (table: string) =>
    db.prepare(`SELECT 1 FROM "${table}" WHERE NOT json_valid(record) LIMIT 1`).get() !== undefined;
  if (state !== 'ok' || tables.some(hasBadRecord))
    throw new UnusableData('The data is damaged. Please bring back a copy of the folder.');
  if (tables.length === 0 && hasFiles(file))
    throw new UnusableData(
      `A part of the data is missing: ${dirname(file)} holds files of the family, but nothing of what they wrote. Bring back the whole copy of the folder, not only some of it.`,
    );
}

/** All records of the service: one SQLite table for each kind, holding an id and the record as JSON. */
export class Store {
  readonly #db: DatabaseSync;
  readonly #tables = new Map<string, Pick<Table<Row>, 'reorder' | 'hold'>>();
  #shares: Shares;
  readonly #largestShare: number;
  #open = false;
  #undo: Undo[] = [];
  /** Tables that lost records in this transaction. */
  #thinned = new Set<string>();
  #pending = new Map<string, { table: string; id: string; row: Row | undefined }>();

  constructor(file = ':memory:', largestShare = LARGEST_SHARE) {
    this.#largestShare = largestShare;
    // A service that is being restarted may need a moment to let go of the file.
    this.#db = new DatabaseSync(file, { timeout: 3000 });
    // The records are held in memory, so no second service may open the same file. It is locked by the first look into
    // it, which therefore comes after these settings.
    this.#db.exec('PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL');
    try {
      checkData(this.#db, file);
      upgrade(this.#db);
      this.#shares = readShares(this.#db);
    } catch (error) {
      this.#db.close();
      throw error;
    }
  }

  table<K extends keyof Records>(kind: K): Table<Records[K]> {
    const cached = this.#tables.get(kind);
    if (cached) return cached as unknown as Table<Records[K]>;
    const records = this.#read(kind, 'record').map((text) =>
      this.#held(kind, JSON.parse(text) as Records[K], text.length),
    );
    const table = new Table<Records[K]>(this, kind, records);
    this.#tables.set(kind, table as unknown as Table<Row>);
    return table;
  }

  /**
   * Runs `work` to its end or not at all: when it throws, nothing that it wrote remains. What remains counts for the
   * person who writes it, if there is one.
   */
  transaction<T>(work: () => T, person?: Author): T {
    if (this.#open) return work();
    this.#open = true;
    try {
      const result = work();
      // They may just have confirmed their address.
      this.#flush(this.table('people').get(person?.id) ?? person);
      return result;
    } catch (error) {
      this.#rollBack();
      throw error;
    } finally {
      this.#open = false;
      this.#undo = [];
      this.#pending.clear();
      this.#thinned.clear();
    }
  }

  /** For tables only. */
  wrote(table: string, id: string, row: Row | undefined, undo: Undo): void {
    this.#undo.push(undo);
    this.#pending.set(`${table} ${id}`, { table, id, row });
    if (!row) this.#thinned.add(table);
    if (!this.#open) this.transaction(() => {});
  }

  /** The ids that records of any other kind name, be it within a text. */
  idsNamedOutside(kind: keyof Records): Set<string> {
    const ids = new Set<string>();
    for (const name of tablesOf(this.#db).filter((name) => name !== kind))
      for (const { record } of this.#db.prepare(`SELECT record FROM "${name}"`).iterate())
        for (const [id] of String(record).matchAll(UUID)) ids.add(id);
    return ids;
  }

  close(): void {
    this.#db.close();
  }

  /** Only what is written makes a table: on a full disk people can still read. */
  #read(table: string, column: 'id' | 'record'): IteratorObject<string> {
    if (!tablesOf(this.#db).includes(table)) return Iterator.from([]);
    const rows = this.#db.prepare(`SELECT ${column} FROM "${table}" ORDER BY rowid`).iterate();
    return Iterator.from(rows).map((row) => String(row[column]));
  }

  /** A record as it is held in memory. */
  #held<R extends Row>(table: string, record: R, length: number): R {
    const { id } = record;
    return withoutLongFields(record, length, () => {
      const row = prepare(this.#db, `SELECT record FROM "${table}" WHERE id = ?`).get(id);
      return JSON.parse(String(row?.record ?? '{}'));
    });
  }

  #rollBack(): void {
    for (const undo of this.#undo.reverse()) undo();
    for (const name of this.#thinned) this.#tables.get(name)?.reorder([...this.#read(name, 'id')]);
  }

  #flush(person: Author | undefined): void {
    if (this.#pending.size === 0) return;
    const shares = new Shares(this.#shares);
    const stored: [table: string, row: Row][] = [];
    this.#db.exec('BEGIN');
    try {
      for (const table of new Set([...this.#pending.values()].map(({ table }) => table)))
        createTable(this.#db, table);
      for (const { table, id, row } of this.#pending.values()) {
        const text = row ? JSON.stringify(row) : '';
        const writer = writerOf(person, table);
        shares.count(this.#db, table, id, Buffer.byteLength(text), writer);
        if (row) saveRecord(this.#db, table, id, text, writer);
        else this.#db.prepare(`DELETE FROM "${table}" WHERE id = ?`).run(id);
        if (row) stored.push([table, this.#held(table, row, text.length)]);
      }
      checkShare(writerOf(person), this.#shares, shares, this.#largestShare);
      this.#db.exec('COMMIT');
      this.#shares = shares;
      for (const [table, row] of stored) this.#tables.get(table)?.hold(row);
    } catch (error) {
      // A full disk has ended it already.
      if (this.#db.isTransaction) this.#db.exec('ROLLBACK');
      throw error;
    }
  }
}
