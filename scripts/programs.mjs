// How the commands run other programs. What they have started ends with them.
import { spawn, spawnSync } from 'node:child_process';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));

const place = {
  cwd: root,
  stdio: 'inherit',
  shell: process.platform === 'win32',
  env: {
    ...process.env,
    // The installed programs come first, the Node that npm installed beside them included.
    PATH: `${join(root, 'node_modules', '.bin')}${delimiter}${process.env.PATH}`,
    EXPO_NO_TELEMETRY: '1',
    EXPO_OFFLINE: '1',
  },
};

/** Waits for a program, and tells whether it did its work. It has said itself why it failed. */
export function succeeds(command, args, cwd = root) {
  const { status, signal } = spawnSync(command, args, { ...place, cwd });
  // Whoever ended it meant this command, too.
  if (signal) process.exit(1);
  return status === 0;
}

/** Waits for a program without which this command can't go on. */
export function run(command, args) {
  if (!succeeds(command, args)) process.exit(1);
}

const PATIENCE_MS = 3000;
const running = new Set();

export function start(command, args, env = {}, stdio = place.stdio) {
  const program = spawn(command, args, { ...place, env: { ...place.env, ...env }, stdio });
  running.add(program);
  program.on('exit', () => running.delete(program));
  return program;
}

/** Waits for the end of a program. What it says is in the output if it was started with 'pipe'. */
export async function finish(program) {
  let output = '';
  for (const stream of [program.stdout, program.stderr])
    stream?.on('data', (data) => {
      output += data;
    });
  const code = await new Promise((done) => program.on('close', done));
  return { code, output };
}

/** Ends this command, once all that it has started has ended. Nothing else hears of those ends. */
export function end(code = 0) {
  process.exitCode ||= code;
  if (running.size === 0) process.exit();
  for (const program of running) {
    program.removeAllListeners().on('exit', () => {
      running.delete(program);
      if (running.size === 0) process.exit();
    });
    program.kill();
    // Some take the first signal for themselves.
    setTimeout(() => program.kill('SIGKILL'), PATIENCE_MS).unref();
  }
}

process.on('SIGINT', () => end());
process.on('SIGTERM', () => end());
// The shell between npm and this command passes no signal on. It is just gone.
const parent = process.ppid;
if (process.env.npm_lifecycle_event)
  setInterval(() => {
    if (process.ppid !== parent) end();
  }, 500).unref();
