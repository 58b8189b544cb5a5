import { rmSync, writeFileSync } from 'node:fs';
import { fileURLToPath } from 'node:url';
import { build, type Rollup } from 'vite';

const root = fileURLToPath(new URL('..', import.meta.url));

/** Loads a file of the app, which Node can't read by itself, as the browser would get it. */
export async function loadClientCode<T>(path: string): Promise<T> {
  const result = await build({
    root,
    configFile: false,
    logLevel: 'error',
    define: { __DEV__: 'false' },
    resolve: {
      alias: [
        { find: /^@\//, replacement: `${root}src/` },
        { find: /^react-native$/, replacement: 'react-native-web' },
        { find: /^expo$/, replacement: 'expo-modules-core' },
      ],
      extensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
      mainFields: ['browser', 'module', 'main'],
    },
    ssr: { noExternal: true },
    build: {
      ssr: path,
      write: false,
      rolldownOptions: { shimMissingExports: true, output: { codeSplitting: false } },
    },
  });
  const [{ code }] = (result as Rollup.RollupOutput).output;
  const file = `${root}bench/.${Date.now()}.mjs`;
  writeFileSync(file, code);
  try {
    return await import(file);
  } finally {
    rmSync(file);
  }
}
