import { useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { AboveKeyboardProps } from './AboveKeyboard.types';

const viewport = globalThis.visualViewport;

function watch(onChange: () => void): () => void {
  const events = ['resize', 'scroll'] as const;
  for (const event of events) viewport?.addEventListener(event, onChange);
  return () => {
    for (const event of events) viewport?.removeEventListener(event, onChange);
  };
}

/** A keyboard on the screen covers the page, except where fingers have enlarged a part of it. */
function coveredHeight(): number {
  if (!viewport || viewport.scale > 1) return 0;
  const seenTo = viewport.offsetTop + viewport.height;
  return Math.max(Math.round(document.documentElement.clientHeight - seenTo), 0);
}

/** What people use at the bottom edge stays there, and the keyboard covers it. */
export function AboveKeyboard({ edge = 0, children }: AboveKeyboardProps) {
  const insets = useSafeAreaInsets();
  const bottom = Math.max(useSyncExternalStore(watch, coveredHeight) - edge, insets.bottom);
  return <View style={[styles.edge, { bottom }]}>{children}</View>;
}

const styles = StyleSheet.create({
  edge: { position: 'absolute', width: '100%', height: '100%', pointerEvents: 'box-none' },
});
