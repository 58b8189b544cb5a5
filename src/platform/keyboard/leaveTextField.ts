import { Keyboard } from 'react-native';

/** Sends the keyboard away before something opens that would lie behind it. */
export const leaveTextField = (): void => Keyboard.dismiss();
