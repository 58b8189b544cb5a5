// Walks through all screens with the phones' files, for Android and iOS or the one that is named.
import { spawn } from 'node:child_process';
import { mkdtemp, rm } from 'node:fs/promises';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { getConfig } from 'expo/config';
import { startBackend } from '../../backend/server.ts';
import { signIn } from '../../backend/testing.ts';
import { DEEDS } from './deeds.ts';
import { paramsFor } from './params.ts';
import type { Phone } from './phone.ts';

const root = fileURLToPath(new URL('../..', import.meta.url));
const asked = process.argv.slice(2);
const platforms = (['android', 'ios'] as const).filter((name) => asked.length === 0 || asked.includes(name));

const runNode = (args: string[], env = {}) =>
  new Promise<boolean>((done) => {
    const child = spawn(process.execPath, args, {
      cwd: root,
      env: { ...process.env, ...env },
      stdio: 'inherit',
    });
    child.on('exit', (code, signal) => {
      // It says by itself what it has found.
      if (code !== 0 && code !== 1) console.log(`✘ ${args.join(' ')} ended with ${signal ?? code}`);
      done(code === 0);
    });
  });

async function walk(platform: Phone['platform'], file: string): Promise<boolean> {
  const backend = await startBackend({ demo: true });
  const { exp } = getConfig(root, { skipSDKVersionRequirement: true });
  const tokens = signIn(backend, 'person-nora');
  const session = {
    accessToken: tokens.access_token,
    refreshToken: tokens.refresh_token,
    expiresIn: tokens.expires_in,
    issuedAt: Math.floor(Date.now() / 1000),
  };
  const phone: Phone = {
    platform,
    manifest: {
      ...exp,
      extra: { ...exp.extra, localBackendPort: Number(new URL(backend.url).port) },
    },
    stored: { 'app-oauth-key': JSON.stringify(session) },
    params: paramsFor(backend),
  };
  const isWell = await runNode([file], { PHONE: JSON.stringify(phone) });
  const { store } = backend;
  const texts = [
    ...store
      .table('messages')
      .all()
      .map(({ text }) => text),
    ...[...store.table('events').all(), ...store.table('items').all()].map(({ name }) => name),
  ];
  const lost = Object.values(DEEDS).filter((text) => !texts.includes(text));
  for (const text of lost) console.log(`✘ ${platform}: "${text}" hasn't reached the server`);
  await backend.close();
  return isWell && lost.length === 0;
}

const folder = await mkdtemp(join(root, 'node_modules/.phones-'));
const isBuilt = await runNode([join(root, 'e2e/phones/bundle.ts'), folder, ...platforms]);
const results = isBuilt
  ? await Promise.all(platforms.map((platform) => walk(platform, join(folder, `${platform}.mjs`))))
  : [false];
await rm(folder, { recursive: true });
process.exitCode = results.every(Boolean) ? 0 : 1;
