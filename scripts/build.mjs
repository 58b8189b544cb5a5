// "npm run build:web": the web app as it is released. Leaving out the code that nothing uses takes most of the time.
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { totalmem } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { end, finish, root, start } from './programs.mjs';
import { filesIn, takePlace } from './takePlace.mjs';

const START_PAGE = 'index.html';
/** Tells what a build was made from. */
const STAMP = '.made-from';

/** With less memory than this, in bytes, a build takes its time instead. */
const MUCH_MEMORY = 12 * 2 ** 30;
const FRUGAL = { options: ['--max-workers', '1'], env: { NODE_OPTIONS: '--max-old-space-size=2000' } };
const FAST = { options: [], env: {} };

const folderOf = (face) => join(root, 'dist', face);

/** Another one for everything that makes another app: the settings of a build, as they are now, and all sources. */
function stampOf(face) {
  const { getConfig } = createRequire(import.meta.url)('expo/config');
  const hash = createHash('sha256').update(face);
  hash.update(JSON.stringify(getConfig(root, { skipSDKVersionRequirement: true }).exp));
  const settings = readdirSync(root)
    .filter((name) => /^\.env|\.(cjs|json|ts)$/.test(name))
    .map((name) => join(root, name));
  const sources = ['src', 'public'].flatMap((folder) => filesIn(join(root, folder)));
  for (const path of [...settings, ...sources].sort())
    hash.update(`\0${path.slice(root.length)}\0`).update(readFileSync(path));
  return hash.digest('hex');
}

/** Whether there is a build that can be opened, and whether a new one would be the same. */
export function findBuild(face = 'app') {
  const read = (name) => {
    const path = join(folderOf(face), name);
    return existsSync(path) ? readFileSync(path, 'utf8') : undefined;
  };
  return { isThere: read(START_PAGE) !== undefined, isCurrent: read(STAMP) === stampOf(face) };
}

/**
 * What the first screen waits for comes early: its fonts right behind the code instead of being asked for by it, and the
 * few lines that run all modules in the page itself.
 */
function hurryStart(folder) {
  const page = join(folder, START_PAGE);
  const text = readFileSync(page, 'utf8').replace(
    /<script src="([^"]*metro-runtime[^"]*)" defer><\/script>/,
    (_, path) => `<script>${readFileSync(join(folder, path), 'utf8')}</script>`,
  );
  const fonts = filesIn(join(folder, 'assets')).filter((path) => path.endsWith('.ttf'));
  const links = fonts.map((path) => {
    const address = encodeURI(path.slice(folder.length).replaceAll('\\', '/'));
    return `<link rel="preload" as="font" crossorigin href="${address}">`;
  });
  writeFileSync(page, text.replace('</body>', `${links.join('\n')}\n</body>`));
}

/** `face` is what `index.ts` is to show: the app, the gallery or an empty page. Tells whether it could be built. */
export async function build(face = 'app', stdio = 'inherit') {
  const stamp = stampOf(face);
  const fresh = folderOf(`${face}.new`);
  const { options, env } = totalmem() < MUCH_MEMORY ? FRUGAL : FAST;
  const settings = {
    ...env,
    [`EXPO_PUBLIC_${face.toUpperCase()}`]: '1',
    EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
    EXPO_UNSTABLE_TREE_SHAKING: '1',
  };
  const command = ['export', '-p', 'web', '--output-dir', `dist/${face}.new`, ...options];
  const { code, output } = await finish(start('expo', command, settings, stdio));
  if (code !== 0) {
    process.stderr.write(output);
    return false;
  }
  if (face === 'app') hurryStart(fresh);
  writeFileSync(join(fresh, STAMP), stamp);
  takePlace(fresh, folderOf(face), [START_PAGE, STAMP]);
  return true;
}

if (process.argv[1] === fileURLToPath(import.meta.url)) end((await build(process.argv[2])) ? 0 : 1);
