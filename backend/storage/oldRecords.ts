import type { Records } from '../records.ts';

// biome-ignore lint/suspicious/noExplicitAny: records as an older version has written them
export type Old = any;

export interface OldRecords {
  all: (table: keyof Records) => Old[];
  save: (table: keyof Records, record: Old) => void;
}
