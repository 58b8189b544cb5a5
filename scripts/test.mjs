// "npm test": the set-up, then types, lint, layers, unit tests, all screens as on phones, and the journeys in a browser.
import { findChromium } from './chromium.mjs';
import { finish, start } from './programs.mjs';
import { setUp } from './setup.mjs';

if (!setUp()) process.exit(1);
const testEnv = { CHROMIUM: findChromium() };

async function step(name, command, args, extra = {}) {
  const started = Date.now();
  const { code, output } = await finish(start(command, args, { ...testEnv, ...extra }, 'pipe'));
  const seconds = ((Date.now() - started) / 1000).toFixed(1);
  if (code !== 0) process.exitCode = 1;
  console.log(`${code === 0 ? '✔' : '✘'} ${name} (${seconds} s)`);
  if (code !== 0 || /test/.test(name)) console.log(output.trimEnd());
  return code === 0;
}

const [, , , app, gallery] = await Promise.all([
  step('types', 'tsc', ['--noEmit']),
  step('lint', 'biome', ['check', '--error-on-warnings']),
  step('layers', 'depcruise', ['src', 'backend']),
  step('web build', 'node', ['scripts/build.mjs']),
  step('gallery build', 'expo', ['export', '-p', 'web', '--output-dir', 'dist/gallery'], {
    EXPO_PUBLIC_GALLERY: '1',
  }),
]);
await Promise.all([
  step('unit tests', 'vitest', ['run']),
  step("screens with the phones' files", 'node', ['e2e/phones/run.ts']),
]);
if (app && gallery) await step('browser tests', 'playwright', ['test']);
