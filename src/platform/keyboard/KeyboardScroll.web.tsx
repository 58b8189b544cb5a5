import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';

export { Fragment as KeyboardProvider } from 'react';
export { View as KeyboardAvoidingView } from 'react-native';

/** Browsers scroll to the focused field by themselves, but not out from under what lies over the end of a list. */
export function KeyboardAwareScrollView({ style, ...props }: ScrollViewProps) {
  const scrollPaddingBottom = StyleSheet.flatten(props.contentContainerStyle)?.paddingBottom;
  return <ScrollView {...props} style={[style, { scrollPaddingBottom } as object]} />;
}
