import { mkdirSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { openMeteoFrom } from './proxy/openMeteoAddress.ts';
import { startBackend } from './server.ts';

const SQLITE_BUSY = 5;

const { TARVO_BACKEND_PORT, TARVO_DATA, TARVO_DEMO, TARVO_STATIC } = process.env;

const folder = resolve(TARVO_DATA || '.data');
mkdirSync(folder, { recursive: true });

const demo = TARVO_DEMO !== '0';
const port = Number(TARVO_BACKEND_PORT || 4100);
const backend = await startBackend({
  port,
  open: true,
  file: join(folder, 'tarvo.db'),
  demo,
  staticDir: TARVO_STATIC ? resolve(TARVO_STATIC) : undefined,
  printLetters: true,
  openMeteo: openMeteoFrom(process.env),
}).catch((error: NodeJS.ErrnoException & { errcode?: number }) => {
  if (error.code === 'EADDRINUSE')
    console.error(`Port ${port} is taken. Stop what runs there, or set TARVO_BACKEND_PORT to another one.`);
  else if (error.errcode === SQLITE_BUSY)
    console.error(
      `Another service uses the data in ${folder}. Stop it, or set TARVO_DATA to another folder.`,
    );
  else throw error;
  process.exit(1);
});

const members = backend.store
  .table('people')
  .all()
  .filter((person) => person.demo && person.email);
console.log(`Tarvo's backend listens at http://localhost:${backend.port}`);
if (demo && members.length > 0)
  console.log(`Sign in by a tap as ${members.map(({ firstName }) => firstName).join(', ')}`);

let closing = false;
for (const signal of ['SIGINT', 'SIGTERM'] as const) {
  process.on(signal, async () => {
    if (closing) return;
    closing = true;
    await backend.close();
    process.exit(0);
  });
}
