// Brings a fresh clone to where everything runs: installs the packages when they are missing or the lock has
// changed, then makes the generated code. Needs nothing but Node itself, from version 20 on.
import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));
const bin = join(root, 'node_modules', '.bin');
const stamp = join(root, 'node_modules', '.installed');

/** Puts the installed programs first, the Node that npm installed beside them included. */
export const env = { ...process.env, PATH: `${bin}${delimiter}${process.env.PATH}`, EXPO_NO_TELEMETRY: '1' };

export function run(command, args, options = {}) {
  execFileSync(command, args, {
    cwd: root,
    env,
    stdio: 'inherit',
    shell: process.platform === 'win32',
    ...options,
  });
}

const lockHash = () =>
  createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
const markInstalled = () => writeFileSync(stamp, lockHash());

export function setUp() {
  if (!existsSync(stamp) || readFileSync(stamp, 'utf8') !== lockHash()) {
    console.log('Installing the packages; this takes about a minute …');
    run('npm', ['ci', '--no-audit', '--no-fund']);
    markInstalled();
  }
  run('graphql-codegen', ['--silent']);
  run(process.execPath, ['scripts/noteEditor.mjs']);
}

// npm runs it after each installation, also after those by hand.
if (process.argv[1] === fileURLToPath(import.meta.url)) markInstalled();
