// "npm run build:web": the web app as it is released. Leaving out the code that nothing uses takes most of the time.
import { spawnSync } from 'node:child_process';
import { env, root } from './setup.mjs';

/** What `index.ts` is to show: the app, the gallery or an empty page. */
const face = process.argv[2] ?? 'app';
const { status } = spawnSync('expo', ['export', '-p', 'web', '--output-dir', `dist/${face}`], {
  cwd: root,
  env: {
    ...env,
    [`EXPO_PUBLIC_${face.toUpperCase()}`]: '1',
    EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
    EXPO_UNSTABLE_TREE_SHAKING: '1',
  },
  stdio: 'inherit',
  shell: process.platform === 'win32',
});
process.exitCode = status ?? 1;
