// "npm start": the set-up, the local backend and the app, with everything a person needs to know on the screen.
import { end, start } from './programs.mjs';
import { setUp } from './setup.mjs';

setUp();

const programs = [
  start('node', ['--watch-preserve-output', '--watch-path=backend', 'backend/main.ts']),
  start('expo', ['start', '--web', ...process.argv.slice(2)]),
];
for (const program of programs) program.on('exit', (code) => end(code ?? 0));
