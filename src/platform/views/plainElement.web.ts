import type { CSSProperties } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';

type Resolve = (
  style: StyleProp<TextStyle>,
  options: { writingDirection: 'ltr' },
) => [string, CSSProperties | null];

/** The names of classes, and what has none. */
export function resolveStyle(style: StyleProp<TextStyle>) {
  const [className, rest] = (StyleSheet as unknown as Resolve)(style, { writingDirection: 'ltr' });
  return { className, style: rest ?? undefined };
}

export function hasOnly(props: object, names: ReadonlySet<string>): boolean {
  for (const name in props) if (!names.has(name)) return false;
  return true;
}
