// How much of the data each person has written. One who writes without end would end the service for everybody.
import type { DatabaseSync } from 'node:sqlite';
import type { Person } from '../records.ts';
import { prepare, tablesOf } from './tables.ts';

/** A busy family writes 14 MB in a year, all of them together. */
export const LARGEST_SHARE = 150 * 1024 * 1024;

/** Refuses what somebody writes. The message is for people. */
export class ShareUsedUp extends Error {}

/** Strangers make any number of accounts, but confirm none: all of these have one share together. */
const UNCONFIRMED = 'unconfirmed';

/** Whoever has written a record last; null for nobody in particular. */
export type Writer = string | null;

export type Author = Pick<Person, 'id' | 'emailConfirmed'>;

/** Codes count for nobody: only by them do people get a share of their own. */
export const writerOf = (person: Author | undefined, table?: string): Writer =>
  !person || table === 'confirmationCodes' ? null : person.emailConfirmed ? person.id : UNCONFIRMED;

/** Bytes by writer. */
export class Shares extends Map<Writer, number> {
  /** Counts a record that is about to be written; without a writer it stays with the last one. */
  count(db: DatabaseSync, table: string, id: string, size: number, writer: Writer): void {
    const before = prepare(
      db,
      `SELECT writer, octet_length(record) AS size FROM "${table}" WHERE id = ?`,
    ).get(id);
    const lastWriter = (before?.writer ?? null) as Writer;
    this.add(lastWriter, -Number(before?.size ?? 0));
    this.add(writer ?? lastWriter, size);
  }

  add(writer: Writer, size: number): void {
    this.set(writer, this.of(writer) + size);
  }

  of(writer: Writer): number {
    return this.get(writer) ?? 0;
  }
}

export function readShares(db: DatabaseSync): Shares {
  const shares = new Shares();
  for (const table of tablesOf(db)) {
    const sizes = `SELECT writer, sum(octet_length(record)) AS size FROM "${table}" GROUP BY writer`;
    for (const { writer, size } of db.prepare(sizes).all()) shares.add(writer as Writer, Number(size));
  }
  return shares;
}

/** Whoever has used up their share can still delete. */
export function checkShare(writer: Writer, before: Shares, after: Shares, largest: number): void {
  if (writer === null || after.of(writer) <= Math.max(largest, before.of(writer))) return;
  throw new ShareUsedUp(
    writer === UNCONFIRMED
      ? 'Please confirm your email address first.'
      : 'You have stored as much as one person can. Please delete something first.',
  );
}
