import { existsSync, lstatSync, mkdirSync } from 'node:fs';
import { join, sep } from 'node:path';
import { UnusableData } from './startProblem.ts';

const PROJECT = join(import.meta.dirname, '../..');

/**
 * The database in the folder of the data. Outside the project none begins by itself: a disk that isn't connected looks
 * like an empty folder, or like none.
 */
export function databaseIn(folder: string): string {
  const file = join(folder, 'tarvo.db');
  if (existsSync(file)) return file;
  const isLink = lstatSync(folder, { throwIfNoEntry: false })?.isSymbolicLink();
  if (isLink || !`${folder}${sep}`.startsWith(`${PROJECT}${sep}`))
    throw new UnusableData(`There is no data in ${folder}. If it lies on another disk, connect that, and start again.
To begin a new home there, enter this first:  mkdir -p "${folder}" && touch "${file}"`);
  mkdirSync(folder, { recursive: true });
  return file;
}
