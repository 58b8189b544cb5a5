import type { PropsWithChildren } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { KeyboardAvoidingView as AvoidingView } from 'react-native-keyboard-controller';

export { KeyboardAwareScrollView, KeyboardProvider } from 'react-native-keyboard-controller';

/** Ends above the keyboard, wherever it begins: below a header, for example. */
export const KeyboardAvoidingView = (props: PropsWithChildren<{ style: StyleProp<ViewStyle> }>) => (
  <AvoidingView behavior="padding" automaticOffset {...props} />
);
