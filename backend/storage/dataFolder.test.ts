import { execSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, expect, test } from 'vitest';
import { databaseIn } from './dataFolder.ts';
import { Store } from './store.ts';

const disk = mkdtempSync(join(tmpdir(), 'disk-'));
const inProject = mkdtempSync(join(import.meta.dirname, '../../node_modules/home-'));
afterAll(() => {
  for (const folder of [disk, inProject]) rmSync(folder, { recursive: true });
});

test('a disk that is not connected is no new home, until somebody begins one there', () => {
  const [empty, missing, linked] = [join(disk, 'empty'), join(disk, 'missing'), join(inProject, 'linked')];
  mkdirSync(empty);
  symlinkSync(join(disk, 'other'), linked);
  expect(() => databaseIn(linked)).toThrow('connect');
  mkdirSync(join(disk, 'other'));
  for (const folder of [empty, missing, linked]) {
    expect(() => databaseIn(folder)).toThrow(folder);
    try {
      databaseIn(folder);
    } catch (error) {
      execSync(String(error).split('first:')[1] ?? '');
    }
    new Store(databaseIn(folder)).close();
  }
  new Store(databaseIn(join(inProject, '.data'))).close();
});
