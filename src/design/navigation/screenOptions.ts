import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import { palette } from '../theme/palette';

type Options = NativeStackNavigationOptions;
type PlainRecord = Record<string, unknown>;

const isPlainRecord = (value: unknown): value is PlainRecord =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

/** Later records win, key by key and in depth. What a record leaves unset keeps its earlier value. */
function mergeOptions(...records: (object | undefined)[]): Options {
  const merged: PlainRecord = {};
  for (const record of records) {
    for (const [key, value] of Object.entries(record ?? {})) {
      const earlier = merged[key];
      if (isPlainRecord(value)) merged[key] = mergeOptions(isPlainRecord(earlier) ? earlier : {}, value);
      else if (value !== undefined) merged[key] = value;
    }
  }
  return merged;
}

/** The look that all stacks share. */
export const useDefaultScreenOptions = (overrides?: Options): Options =>
  mergeOptions(
    {
      contentStyle: { backgroundColor: palette.white },
      headerStyle: { backgroundColor: palette.white },
      headerLargeStyle: { backgroundColor: palette.white },
      headerTintColor: palette.primary,
      headerTitleStyle: { color: palette.primary },
      headerShadowVisible: true,
    },
    overrides,
  );

/** Options of a single screen, as a function for its navigator, which adds what it knows of the screen. */
export const useDefaultOptions =
  (overrides?: Options) =>
  (further: Options & { route?: unknown; navigation?: unknown; theme?: unknown } = {}): Options => {
    const { route: _route, navigation: _navigation, theme: _theme, ...options } = further;
    return mergeOptions({ title: '', headerShown: false }, overrides, options);
  };
