import { fileURLToPath } from 'node:url';
import { transformAsync } from '@babel/core';
import { defineConfig, type Plugin } from 'vitest/config';

const src = fileURLToPath(new URL('./src', import.meta.url));

// Worklets need their Babel plugin; only files that use them pay for it.
const worklets: Plugin = {
  name: 'worklets',
  enforce: 'pre',
  async transform(code, id) {
    if (!id.startsWith(src) || !/react-native-(reanimated|worklets|gesture-handler)/.test(code)) return null;
    const result = await transformAsync(code, {
      filename: id,
      configFile: false,
      sourceMaps: true,
      presets: ['@babel/preset-typescript'],
      parserOpts: { plugins: ['jsx'] },
      plugins: ['react-native-worklets/plugin'],
    });
    return result?.code ? { code: result.code, map: result.map ?? null } : null;
  },
};

/** Tests of what counts the changes that the whole app is told of. */
const COUNTING = [
  'src/core/{chat,data,session}/**/*.test.{ts,tsx}',
  'src/design/forms/*.test.{ts,tsx}',
  'src/features/tools/ticks/*.test.ts',
];

const browser = { environment: 'happy-dom', setupFiles: ['./vitest.setup.ts'] };

export default defineConfig({
  plugins: [worklets],
  // Packages without their sources would be warned of one by one.
  logLevel: 'error',
  define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"' },
  resolve: {
    alias: [
      { find: /^@\//, replacement: `${src}/` },
      { find: /^react-native$/, replacement: 'react-native-web' },
      {
        find: /^@react-native\/assets-registry\/registry$/,
        replacement: 'react-native-web/dist/modules/AssetRegistry',
      },
      // Built, it would ask for the real react-native.
      { find: /^(@native-html\/[\w-]+)$/, replacement: '$1/src/index' },
      // The whole of Expo also brings its development tools, which only its own bundler can load.
      { find: /^expo$/, replacement: 'expo-modules-core' },
    ],
    extensions: ['.web.tsx', '.web.ts', '.web.mjs', '.web.js', '.tsx', '.ts', '.mjs', '.js', '.json'],
    mainFields: ['browser', 'module', 'main'],
  },
  test: {
    pool: 'threads',
    isolate: false,
    silent: 'passed-only',
    fsModuleCache: true,
    // Other work on the machine may slow them down; a test that passes doesn't wait.
    testTimeout: 20_000,
    expect: { poll: { timeout: 15_000 } },
    server: { deps: { inline: [/react-native/, /expo/, /@react-navigation/, /@native-html/] } },
    projects: [
      { extends: true, test: { name: 'backend', include: ['{backend,scripts}/**/*.test.{ts,mjs}'] } },
      {
        extends: true,
        test: {
          name: 'app',
          include: ['src/**/*.test.{ts,tsx}'],
          exclude: ['**/*.zones.test.ts', ...COUNTING],
          ...browser,
        },
      },
      // What other files leave to be tried again would be counted, too.
      { extends: true, test: { name: 'counting', include: COUNTING, isolate: true, ...browser } },
      // Only a process of its own can change its time zone.
      {
        extends: true,
        test: { name: 'zones', pool: 'forks', include: ['src/**/*.zones.test.ts'], ...browser },
      },
    ],
  },
});
