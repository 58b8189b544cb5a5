// "npm test": the set-up, then types, lint, layers, unit tests, all screens as on phones, and the journeys in a browser.
import { spawn } from 'node:child_process';
import { findChromium } from './chromium.mjs';
import { env, root, setUp } from './setup.mjs';

setUp();
const testEnv = { ...env, CHROMIUM: findChromium(), EXPO_OFFLINE: '1' };

function step(name, command, args, extra = {}) {
  const started = Date.now();
  return new Promise((done) => {
    let output = '';
    const child = spawn(command, args, {
      cwd: root,
      env: { ...testEnv, ...extra },
      shell: process.platform === 'win32',
    });
    child.stdout.on('data', (data) => {
      output += data;
    });
    child.stderr.on('data', (data) => {
      output += data;
    });
    child.on('exit', (code) => {
      const seconds = ((Date.now() - started) / 1000).toFixed(1);
      if (code !== 0) process.exitCode = 1;
      console.log(`${code === 0 ? '✔' : '✘'} ${name} (${seconds} s)`);
      if (code !== 0 || /test/.test(name)) console.log(output.trimEnd());
      done(code === 0);
    });
  });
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
