// "npm run serve": the app and its service for a family of its own, on a computer that stays on.
import { build, findBuild } from './build.mjs';
import { end, start } from './programs.mjs';
import { setUp } from './setup.mjs';

/** As the service ends when trying again would be in vain. */
const CANNOT_START = 78;
const LONGEST_PAUSE = 300;
/** After so many seconds a stop has nothing to do with the one before. */
const STEADY = 600;

function keepRunning(lastPause = 0) {
  const startedAt = Date.now();
  const env = { TARVO_DEMO: process.env.TARVO_DEMO ?? '0', TARVO_STATIC: 'dist/app' };
  // By the last of these the service notices when this program is gone.
  const service = start('node', ['backend/main.ts'], env, ['inherit', 'inherit', 'inherit', 'ipc']);
  service.on('exit', (code) => {
    if (code === 0 || code === CANNOT_START) return end(code);
    const wasSteady = Date.now() - startedAt > STEADY * 1000;
    const pause = wasSteady ? 1 : Math.min(lastPause * 2 || 1, LONGEST_PAUSE);
    console.error(`Tarvo has stopped unexpectedly. It starts again in ${pause} s.`);
    setTimeout(keepRunning, pause * 1000, pause);
  });
}

setUp();
const { isThere, isCurrent } = findBuild();
if (isThere) keepRunning();
if (!isCurrent) {
  console.log(
    isThere
      ? 'Preparing the new version of the app. The former one can be used meanwhile.'
      : 'Preparing the app. This takes a minute or two, on a small computer five …',
  );
  const isBuilt = await build('app', 'pipe');
  if (!isThere && isBuilt) keepRunning();
  else if (isBuilt)
    console.log('The new version of the app is there. Open pages get it when they are reloaded.');
  else if (isThere) console.error('The new version of the app could not be prepared. The former one stays.');
  else end(1);
}
