// Bundles the app as a phone gets it: with the files of its platform and the real React Native.
import { existsSync } from 'node:fs';
import { dirname, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { transformAsync } from '@babel/core';
import { build, type Plugin } from 'vite';

const root = fileURLToPath(new URL('../..', import.meta.url));
const [outDir = '', ...platforms] = process.argv.slice(2);

const done = new Map<string, { code: string; map: null }>();
/** Most files are the same on both platforms. */
async function babel(code: string, filename: string, plugins: unknown[], typed = true) {
  const known = done.get(filename);
  if (known) return known;
  const result = await transformAsync(code, {
    filename,
    configFile: false,
    babelrc: false,
    compact: false,
    presets: typed ? ['@babel/preset-typescript'] : [],
    parserOpts: { plugins: typed ? ['jsx'] : [] },
    plugins: plugins as string[],
  });
  const output = { code: result?.code ?? '', map: null };
  done.set(filename, output);
  return output;
}

/** It mixes two kinds of modules. */
const CORE = /node_modules\/@?react-native\//;
/** React Native's own sources, and those of libraries in the same language. */
const flow: Plugin = {
  name: 'flow',
  transform: {
    filter: { id: /node_modules\/@?react-native.*\.js$/, code: /@flow/ },
    handler: (code, id) =>
      babel(
        code,
        id,
        [
          'flow-parser/babel-plugin',
          '@react-native/babel-plugin-codegen',
          'babel-plugin-transform-flow-enums',
          '@babel/plugin-transform-flow-strip-types',
          '@babel/plugin-transform-react-jsx',
          ...(CORE.test(id) ? ['@babel/plugin-transform-modules-commonjs'] : []),
        ],
        false,
      ),
  },
};

/** Describes the native views of other libraries. */
const codegen: Plugin = {
  name: 'codegen',
  enforce: 'pre',
  transform: {
    filter: { id: /node_modules.*\.tsx?$/, code: /codegenNativeComponent</ },
    handler: (code, id) => babel(code, id, ['@react-native/babel-plugin-codegen']),
  },
};

const REANIMATED = /react-native-(reanimated|worklets)['"]|['"]worklet['"]/;
/** Marks what runs on the thread of the animations in other libraries. */
const worklets: Plugin = {
  name: 'worklets',
  enforce: 'pre',
  transform: {
    filter: {
      id: { include: /node_modules.*\.[jt]sx?$/, exclude: /react-native-(worklets|reanimated)\// },
      code: REANIMATED,
    },
    handler: (code, id) => babel(code, id, ['react-native-worklets/plugin']),
  },
};

/** What headers, contexts and effects get stays the same only through the React Compiler; other files do without. */
const COUNTS_ON_COMPILER = /useScreenHeader\(|Context|Effect\(/;
const app: Plugin = {
  name: 'app',
  enforce: 'pre',
  transform: {
    filter: { id: new RegExp(`^${root}src/`), code: [COUNTS_ON_COMPILER, REANIMATED] },
    handler: (code, id) =>
      babel(code, id, [
        ...(COUNTS_ON_COMPILER.test(code) ? ['babel-plugin-react-compiler'] : []),
        'react-native-worklets/plugin',
      ]),
  },
};

/** There is no such thread here. The set-up for tests that the libraries bring takes the same files of a browser. */
const BROWSER_FILES = [
  /react-native-worklets\/src\//,
  /react-native-reanimated\/src\/.*(initializers|mutables|mappers|ConfigHelper|UpdateLayoutAnimations|useAnimatedRef|useAnimatedStyle|WorkletEventHandler|JSPropsUpdater|updateProps|\/util|css\/component\/AnimatedComponent)$/,
  /react-native-gesture-handler\/src\/.*\/lastUpdateEventMap$/,
];
const oneThread: Plugin = {
  name: 'one-thread',
  enforce: 'pre',
  resolveId: {
    filter: { id: /^\.\.?\// },
    handler(id, importer = '') {
      const path = resolve(dirname(importer), id);
      if (!BROWSER_FILES.some((pattern) => pattern.test(path))) return;
      return ['.web.ts', '.ts', '.tsx', '/index.ts']
        .map((end) => path + end)
        .find((file) => existsSync(file));
    },
  },
};

const assets: Plugin = {
  name: 'assets',
  enforce: 'pre',
  load: {
    filter: { id: /\.(png|jpe?g|webp|gif|ttf|otf|mp3|wav|mp4)$/ },
    handler(id) {
      const [, name, type] = /([^/]+)\.(\w+)$/.exec(id) ?? [];
      const asset = {
        name,
        type,
        hash: name,
        width: 9,
        height: 9,
        scales: [1],
        httpServerLocation: '/assets',
      };
      return `module.exports = require('react-native/asset-registry').registerAsset(${JSON.stringify(asset)});`;
    },
  },
};

for (const platform of platforms) {
  const kinds = [`.${platform}`, '.native', ''];
  const resolving = {
    conditions: ['react-native', 'import', 'default'],
    mainFields: ['react-native', 'browser', 'module', 'main'],
  };
  await build({
    root,
    configFile: false,
    logLevel: 'error',
    plugins: [oneThread, assets, codegen, app, worklets, flow],
    define: {
      __DEV__: 'true',
      'process.env.EXPO_OS': JSON.stringify(platform),
      'process.env.NODE_ENV': '"development"',
    },
    resolve: {
      ...resolving,
      extensions: kinds.flatMap((kind) => ['.tsx', '.ts', '.mjs', '.js', '.json'].map((end) => kind + end)),
      alias: [
        { find: /^@\//, replacement: `${root}src/` },
        { find: /^react-native-worklets$/, replacement: 'react-native-worklets/src/mock' },
        { find: 'expo-sqlite/kv-store', replacement: `${root}e2e/phones/kvStore.ts` },
      ],
    },
    ssr: { noExternal: true, resolve: resolving },
    build: {
      ssr: `${root}e2e/phones/walk.ts`,
      outDir,
      emptyOutDir: false,
      minify: false,
      target: 'esnext',
      rolldownOptions: {
        shimMissingExports: true,
        output: { codeSplitting: false, entryFileNames: `${platform}.mjs`, strictExecutionOrder: true },
      },
    },
  });
}
