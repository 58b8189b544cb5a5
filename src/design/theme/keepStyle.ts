import { StyleSheet, type TextStyle } from 'react-native';

const kept = new Map<string, TextStyle>();

/** Made once for each key: a browser then has its classes, and nothing is worked out at every draw. */
export function keepStyle(key: string, make: () => TextStyle): TextStyle {
  const known = kept.get(key);
  if (known) return known;
  const { style } = StyleSheet.create({ style: make() });
  kept.set(key, style);
  return style;
}
