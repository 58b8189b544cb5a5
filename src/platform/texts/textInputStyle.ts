import type { TextStyle } from 'react-native';

/** What a text field needs so that it looks the same everywhere. */
export const textInputStyle: TextStyle = {};
