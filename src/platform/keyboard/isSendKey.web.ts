import type { TextInputKeyPressEvent } from 'react-native';

/** Enter sends and Shift+Enter breaks the line, as people know it from computers; not while a letter is composed. */
export function isSendKey({ nativeEvent }: TextInputKeyPressEvent): boolean {
  const { key, shiftKey, isComposing } = nativeEvent as unknown as KeyboardEvent;
  return key === 'Enter' && !shiftKey && !isComposing;
}
