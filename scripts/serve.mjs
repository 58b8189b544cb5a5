// "npm run serve": the app and its service for a family of its own, on a computer that stays on.
import { build, findBuild } from './build.mjs';
import { keepRunning } from './keepRunning.mjs';
import { end, start } from './programs.mjs';
import { setUp } from './setup.mjs';

const SETTINGS = { TARVO_DEMO: process.env.TARVO_DEMO ?? '0', TARVO_STATIC: 'dist/app' };
// By the last of these the service notices when this program is gone.
const CHANNELS = ['inherit', 'inherit', 'inherit', 'ipc'];
const serve = () => keepRunning(() => start('node', ['backend/main.ts'], SETTINGS, CHANNELS)).then(end);

const hasPackages = setUp();
const { isThere, isCurrent } = findBuild();
if (isThere) serve();
// With former packages, the former app goes on.
if (!isCurrent && (hasPackages || !isThere)) {
  console.log(
    isThere
      ? 'Preparing the new version of the app. The former one can be used meanwhile.'
      : 'Preparing the app. This takes a minute or two, on a small computer five …',
  );
  const isBuilt = await build('app', 'pipe');
  if (!isThere && isBuilt) serve();
  else if (isBuilt)
    console.log('The new version of the app is there. Open pages get it when they are reloaded.');
  else if (isThere) console.error('The new version of the app could not be prepared. The former one stays.');
  else end(1);
}
