import type { GestureResponderEvent } from 'react-native';

/** Phones open the menu of a thing by a long press alone. */
export const contextMenu = (_open: () => void): object => ({});

export const isKeyPress = (_event: GestureResponderEvent): boolean => false;
