// Brings a fresh clone to where everything runs: installs the packages when they are missing or the lock has
// changed, then makes the generated code. Needs nothing but Node itself, from version 20 on.
import { createHash } from 'node:crypto';
import {
  copyFileSync,
  existsSync,
  mkdirSync,
  readFileSync,
  renameSync,
  rmSync,
  writeFileSync,
} from 'node:fs';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { root, run, succeeds } from './programs.mjs';

/** New packages are put together here: whatever happens meanwhile, the former ones stay in their place. */
const fresh = join(root, 'dist', 'packages');
const packagesIn = (folder) => join(folder, 'node_modules');
const stampIn = (folder) => join(packagesIn(folder), '.installed');

const lockHash = () =>
  createHash('sha256')
    .update(readFileSync(join(root, 'package-lock.json')))
    .digest('hex');
const markInstalled = (folder) => writeFileSync(stampIn(folder), lockHash());
const isCurrent = (folder) =>
  existsSync(stampIn(folder)) && readFileSync(stampIn(folder), 'utf8') === lockHash();

/** Without a connection, npm would try for more than a minute. */
const NPM_CI =
  'ci --ignore-scripts --no-audit --no-fund --fetch-retry-mintimeout=1000 --fetch-retry-maxtimeout=5000';

function fetchPackages() {
  console.log('Getting the packages from the internet; this takes about a minute …');
  rmSync(fresh, { recursive: true, force: true });
  mkdirSync(fresh, { recursive: true });
  for (const name of ['package.json', 'package-lock.json', '.npmrc'])
    copyFileSync(join(root, name), join(fresh, name));
  // Some versions of npm link all programs only when they are asked again.
  for (const command of [NPM_CI, 'rebuild --ignore-scripts --silent'])
    if (!succeeds('npm', command.split(' '), fresh)) return false;
  markInstalled(fresh);
  // A power cut soon after would leave empty files.
  if (process.platform !== 'win32') succeeds('sync', [], fresh);
  return true;
}

/** Gives the packages of this version their place. If that fails, it tells what to do. */
function install() {
  // A power cut may have come just before the new ones took their place.
  if (!isCurrent(fresh) && !fetchPackages())
    return 'Start again once this computer is connected to the internet and has 2 GB of room.';
  try {
    if (existsSync(packagesIn(root))) renameSync(packagesIn(root), join(fresh, 'former'));
  } catch {
    // Windows moves no folder in which a program runs, and nobody moves one that is a disk of its own, as in containers.
    return "Their folder is in use and can't be replaced: stop what runs here, and enter:  npm ci";
  }
  renameSync(packagesIn(fresh), packagesIn(root));
}

/** Tells whether the packages are those of this version: without a connection, the former ones do. */
export function setUp() {
  const advice = isCurrent(root) ? undefined : install();
  rmSync(fresh, { recursive: true, force: true });
  if (advice) {
    const hasFormer = existsSync(stampIn(root));
    console.error(
      `The packages could not be installed. ${hasFormer ? 'The former ones stay. ' : ''}${advice}`,
    );
    if (!hasFormer) process.exit(1);
  }
  run('graphql-codegen', ['--silent']);
  run('node', ['scripts/noteEditor.mjs']);
  return !advice;
}

// npm runs it after each installation, also after those by hand.
if (process.argv[1] === fileURLToPath(import.meta.url)) markInstalled(root);
