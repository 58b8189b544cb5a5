// Brings a fresh clone to where everything runs: installs the packages when they are missing or the lock has
// changed, then makes the generated code. Needs nothing but Node itself, from version 20 on.
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { root, run } from './programs.mjs';

const stamp = join(root, 'node_modules', '.installed');

const lockHash = () =>
  createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
/** Without a connection, npm would try for more than a minute. */
const NPM_CI = 'ci --no-audit --no-fund --fetch-retry-mintimeout=1000 --fetch-retry-maxtimeout=5000'.split(
  ' ',
);
const markInstalled = () => writeFileSync(stamp, lockHash());

export function setUp() {
  if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== lockHash()) {
    console.log('Getting the packages from the internet; this takes about a minute …');
    const advice =
      'The packages could not be installed. Start again once this computer is connected to the internet.';
    run('npm', NPM_CI, advice);
    markInstalled();
  }
  run('graphql-codegen', ['--silent']);
  run(process.execPath, ['scripts/noteEditor.mjs']);
}

// npm runs it after each installation, also after those by hand.
if (process.argv[1] === fileURLToPath(import.meta.url)) markInstalled();
