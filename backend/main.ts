import { resolve } from 'node:path';
import { addressForOthers } from './networkAddress.ts';
import { openMeteoFrom } from './proxy/openMeteo.ts';
import { startBackend } from './server.ts';
import { databaseIn } from './storage/dataFolder.ts';
import { CANNOT_START, startProblem } from './storage/startProblem.ts';

const { TARVO_BACKEND_PORT, TARVO_DATA, TARVO_DEMO, TARVO_STATIC } = process.env;

const folder = resolve(TARVO_DATA || '.data');

const demo = TARVO_DEMO !== '0';
const port = Number(TARVO_BACKEND_PORT || 4100);

async function start() {
  return startBackend({
    port,
    open: true,
    file: databaseIn(folder),
    demo,
    staticDir: TARVO_STATIC ? resolve(TARVO_STATIC) : undefined,
    printLetters: true,
    weather: openMeteoFrom(process.env),
  });
}

const backend = await start().catch((error) => {
  const reason = startProblem(error, { port, folder });
  if (!reason) throw error;
  console.error(reason);
  process.exit(CANNOT_START);
});

const here = `http://localhost:${backend.port}`;
if (TARVO_STATIC) {
  const elsewhere = addressForOthers(here);
  console.log(`Tarvo is running. Open it in a browser:
  on this computer           ${here}
  on phones and all others   ${elsewhere === here ? 'once this computer is in a network' : elsewhere}`);
} else console.log(`Tarvo's backend listens at ${here}`);
const members = backend.store
  .table('people')
  .all()
  .filter((person) => person.demo && person.email);
if (demo && members.length > 0)
  console.log(`Sign in by a tap as ${members.map(({ firstName }) => firstName).join(', ')}`);

let closing = false;
async function close() {
  if (closing) return;
  closing = true;
  await backend.close();
  process.exit(0);
}
process.on('SIGINT', close).on('SIGTERM', close);
// Whoever has started this service and watches it is gone.
process.on('disconnect', close);
