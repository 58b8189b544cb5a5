import type { TextInputKeyPressEvent } from 'react-native';

/** On phones the return key breaks the line; a button sends. */
export const isSendKey = (_event: TextInputKeyPressEvent): boolean => false;
