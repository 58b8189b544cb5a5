// "npm start": the set-up, the local backend and the app, with everything a person needs to know on the screen.
import { spawn } from 'node:child_process';
import { env, root, setUp } from './setup.mjs';

setUp();

const children = [
  spawn('node', ['--watch-preserve-output', '--watch-path=backend', 'backend/main.ts'], {
    cwd: root,
    env,
    stdio: 'inherit',
  }),
  spawn('expo', ['start', '--web', ...process.argv.slice(2)], {
    cwd: root,
    env: { ...env, EXPO_OFFLINE: '1' },
    stdio: 'inherit',
    shell: process.platform === 'win32',
  }),
];

const stop = () => {
  for (const child of children) child.kill();
};
process.on('SIGINT', stop);
process.on('SIGTERM', stop);
for (const child of children) {
  child.on('exit', (code) => {
    stop();
    process.exitCode ||= code ?? 0;
  });
}
