// The native side of a phone, as far as the app's JavaScript asks it.
import { globSync, readFileSync } from 'node:fs';
import { installExpoGlobalPolyfill } from 'expo-modules-core/src/polyfill/dangerous-internal';
import { dom, frame, insets, views } from './nativeViews';
import { phone } from './phone';

type Functions = Record<string, unknown>;

const now = performance.now.bind(performance);
const nothing = () => undefined;
const later = async () => undefined;
const { platform } = phone;
const stored = new Map(Object.entries(phone.stored));

/** Any function may be called; most answer nothing. */
const anyOf = (known: Functions): Functions =>
  new Proxy(known, {
    get: (_, name) =>
      name in known || typeof name === 'symbol' || name === 'then' ? known[name as string] : nothing,
  });

const window = { width: frame.width, height: frame.height, scale: 3, fontScale: 1 };
const modules: Record<string, Functions> = {
  AppState: {
    getConstants: () => ({ initialAppState: 'active' }),
    getCurrentAppState: (tell: (state: object) => void) => tell({ app_state: 'active' }),
  },
  Appearance: { getColorScheme: () => 'light' },
  DeviceInfo: {
    getConstants: () => ({
      Dimensions: { window, screen: window, windowPhysicalPixels: window, screenPhysicalPixels: window },
    }),
  },
  ImageLoader: { getSize: async () => ({ width: 9, height: 9 }), prefetchImage: async () => true },
  IntentAndroid: { getInitialURL: async () => null, canOpenURL: async () => false },
  KeyboardController: { viewPositionInWindow: async () => ({ x: 0, y: 0, width: 0, height: 0 }) },
  LinkingManager: { getInitialURL: async () => null, canOpenURL: async () => false },
  NativeDOMCxx: dom,
  NativeMicrotasksCxx: { queueMicrotask },
  NativePerformanceCxx: { now },
  PlatformConstants: {
    getConstants: () => ({
      reactNativeVersion: { major: 0, minor: 88, patch: 2 },
      isTesting: true,
      interfaceIdiom: 'phone',
      osVersion: '26.0',
      Version: 36,
      uiMode: 'normal',
    }),
  },
  RNCNetInfo: {
    getCurrentState: async () => ({
      type: 'wifi',
      isConnected: true,
      isInternetReachable: true,
      details: {},
    }),
  },
  RNCSafeAreaContext: { getConstants: () => ({ initialWindowMetrics: { insets, frame } }) },
  RNGestureHandlerModule: { installUIRuntimeBindings: () => true },
  SettingsManager: { getConstants: () => ({ settings: {} }) },
  SourceCode: { getConstants: () => ({ scriptURL: 'http://127.0.0.1/index.bundle' }) },
};
/** Expo's have a place of their own. */
const ABSENT = /^(Expo\w*|EX\w+)$/;

Object.assign(globalThis, {
  RN$Bridgeless: true,
  RN$registerCallableModule: nothing,
  RN$LegacyInterop_UIManager_getConstants: () => ({}),
  RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
  __nativeComponentRegistry__hasComponent: () => true,
  __turboModuleProxy(name: string) {
    if (ABSENT.test(name)) return null;
    modules[name] ??= {};
    return anyOf({ getConstants: () => ({}), ...modules[name] });
  },
  nativeModuleProxy: {},
  nativeFabricUIManager: anyOf(views),
  matchMedia: () => ({ matches: false }),
  // Animations then keep to JavaScript.
  jest: {},
  requestAnimationFrame: (tell: (time: number) => void) => setTimeout(() => tell(now()), 16),
  cancelAnimationFrame: clearTimeout,
});

const permission = async () => ({ granted: true, status: 'granted', canAskAgain: true, expires: 'never' });
const answers: Record<string, Functions> = {
  ExpoAsset: { downloadAsync: async (address: string) => address },
  ExpoCrypto: {
    randomUUID: () => crypto.randomUUID(),
    getRandomValues: (array: Uint8Array<ArrayBuffer>) => crypto.getRandomValues(array),
  },
  ExpoFontLoader: { getLoadedFonts: () => [] },
  ExpoLocation: {
    getCurrentPositionAsync: async () => ({ coords: { latitude: 40.7, longitude: -74 } }),
    getLastKnownPositionAsync: async () => null,
  },
  ExpoLocalization: {
    getLocales: () => [
      { languageTag: 'en-US', languageCode: 'en', regionCode: 'US', measurementSystem: 'us' },
    ],
    getCalendars: () => [{ calendar: 'gregory', firstWeekday: 1, timeZone: 'America/New_York' }],
  },
  ExpoSecureStore: {
    getValueWithKeyAsync: async (key: string) => stored.get(key) ?? null,
    setValueWithKeyAsync: async (value: string, key: string) => void stored.set(key, value),
    deleteValueWithKeyAsync: async (key: string) => void stored.delete(key),
  },
  ExponentConstants: { manifest: phone.manifest, executionEnvironment: 'standalone' },
};

installExpoGlobalPolyfill();
const { expo } = globalThis as unknown as {
  expo: {
    modules: Record<string, Functions>;
    NativeModule: new () => Functions;
    SharedObject: new () => Functions;
    getViewConfig: () => object;
  };
};
expo.getViewConfig = () => ({ validAttributes: {}, directEventTypes: {} });

/** Such as a player of films. */
const sharedClass = () =>
  class extends expo.SharedObject {
    constructor() {
      super();
      // biome-ignore lint/correctness/noConstructorReturn: it answers whatever it is asked
      return anyOf(this);
    }
  };

// Expo's modules have exactly the functions that their native sources declare: by calls or, in newer ones, by annotations.
const NAMES = [
  /\b(?:Name|ExpoModule)\("(\w+)"\)/,
  /\b(?:MODULE_NAME|moduleName) = "(\w+)"/,
  /class (\w+)Module: Module\b/,
];
const CALLS = /\b(AsyncFunction|Function|Class)(?:<[^()]*>)?\("?(\w+)(?:"|::class|\.self)/g;
const ANNOTATIONS = /@JS\b.*\s+(.*)\bfunc? (\w+)(.*)/g;
for (const file of globSync(`node_modules/expo*/${platform}/**/*.{kt,swift}`)) {
  const source = readFileSync(file, 'utf8');
  const name = NAMES.map((pattern) => pattern.exec(source)?.[1]).find(Boolean);
  if (!name) continue;
  expo.modules[name] ??= new expo.NativeModule();
  const module = expo.modules[name];
  for (const [, kind, member = ''] of source.matchAll(CALLS)) {
    if (/Permissions?Async$/.test(member)) module[member] = permission;
    else if (kind === 'Class') module[member] = sharedClass();
    else module[member] = kind === 'AsyncFunction' ? later : nothing;
  }
  for (const [, before = '', member = '', after = ''] of source.matchAll(ANNOTATIONS))
    module[member] = /suspend/.test(before) || /async/.test(after) ? later : nothing;
}
for (const [name, known] of Object.entries(answers)) {
  expo.modules[name] ??= new expo.NativeModule();
  Object.assign(expo.modules[name], known);
}
