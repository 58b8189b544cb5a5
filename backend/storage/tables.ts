// How records lie in the database: each kind has a table, with the records as JSON and who wrote them last.
import type { DatabaseSync, StatementSync } from 'node:sqlite';

export const tablesOf = (db: DatabaseSync): string[] =>
  db
    .prepare(`SELECT name FROM sqlite_schema WHERE type = 'table'`)
    .all()
    .map(({ name }) => String(name));

export const createTable = (db: DatabaseSync, kind: string): void =>
  db.exec(
    `CREATE TABLE IF NOT EXISTS "${kind}" (id TEXT PRIMARY KEY, record TEXT NOT NULL, writer TEXT) STRICT`,
  );

/** Without a writer it stays with the last one. */
export const saveRecord = (
  db: DatabaseSync,
  kind: string,
  id: string,
  text: string,
  writer: string | null,
): void => {
  prepare(
    db,
    `INSERT INTO "${kind}" VALUES (?, ?, ?)
    ON CONFLICT (id) DO UPDATE SET record = excluded.record, writer = ifnull(excluded.writer, writer)`,
  ).run(id, text, writer);
};

const prepared = new WeakMap<DatabaseSync, Map<string, StatementSync>>();

/** Preparing a statement takes longer than running it. */
export function prepare(db: DatabaseSync, sql: string): StatementSync {
  const statements = prepared.get(db) ?? new Map<string, StatementSync>();
  prepared.set(db, statements);
  const statement = statements.get(sql) ?? db.prepare(sql);
  statements.set(sql, statement);
  return statement;
}
