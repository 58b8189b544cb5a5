import type { GestureResponderEvent } from 'react-native';

/** A text field takes its presses itself. */
export const isPressOnTextField = (_press: GestureResponderEvent): boolean => false;
