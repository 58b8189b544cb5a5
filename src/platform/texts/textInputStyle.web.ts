import type { TextStyle } from 'react-native';

/** The caret shows the focus; a field of several lines grows with its text, as it does on phones. */
export const textInputStyle = {
  outlineStyle: 'none',
  fieldSizing: 'content',
  width: '100%',
} as object as TextStyle;
