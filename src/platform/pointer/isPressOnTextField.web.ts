import type { GestureResponderEvent } from 'react-native';

/** In a browser a press on a text field also reaches the pressable views around it. */
export function isPressOnTextField({ nativeEvent }: GestureResponderEvent): boolean {
  const target: unknown = nativeEvent.target;
  return target instanceof Element && target.closest('input, textarea, select, [contenteditable]') !== null;
}
