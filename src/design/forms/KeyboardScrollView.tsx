import type { ScrollViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardScroll';

/** The body of a form: the field that is typed into stays above the keyboard. */
export function KeyboardScrollView(props: ScrollViewProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAwareScrollView
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: bottom }}
      {...props}
    />
  );
}
