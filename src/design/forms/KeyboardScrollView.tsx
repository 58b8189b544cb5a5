import type { ScrollViewProps } from 'react-native';
import type Animated from 'react-native-reanimated';
import type { AnimatedRef } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardScroll';
import { NoticeRoom } from '../layout/NoticeRoom';

interface KeyboardScrollViewProps extends ScrollViewProps {
  /** For drag lists inside, which scroll it. */
  ref?: AnimatedRef<Animated.ScrollView>;
}

/** The body of a form: the field that is typed into stays above the keyboard. */
export function KeyboardScrollView({ ref, children, ...props }: KeyboardScrollViewProps) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAwareScrollView
      ref={ref as never}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom: bottom }}
      {...props}
    >
      {children}
      <NoticeRoom />
    </KeyboardAwareScrollView>
  );
}
