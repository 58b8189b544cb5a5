import type { GestureResponderEvent } from 'react-native';

/** On phones only scroll views themselves scroll. */
export function showBeginning(_view: GestureResponderEvent['currentTarget']): void {}
