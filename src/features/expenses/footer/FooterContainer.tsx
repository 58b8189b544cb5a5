import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { reactiveExpenseTrackerFooterHeight } from '@/core/state/reactiveVariables';
import { ScreenFooter } from '@/design/layout/ScreenFooter';
import { Box } from '@/design/primitives/Box';
import { Shadow } from '@/design/shadows/Shadow';
import { colorWithOpacity } from '@/design/theme/colorMaths';
import { spacing } from '@/design/theme/tokens';
import { useKeyboardShown } from '@/platform/keyboard/useKeyboardShown';

/** Lies over the end of the list, which leaves room for it. */
export function FooterContainer({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets();
  if (useKeyboardShown()) return null;
  return (
    <Box
      position="absolute"
      bottom={0}
      width="100%"
      onLayout={({ nativeEvent }) => reactiveExpenseTrackerFooterHeight(nativeEvent.layout.height)}
    >
      <ShadowContainer>
        <ScreenFooter
          backgroundColor="white"
          borderTopWidth={1}
          borderColor="whiteDarkest"
          padding="l"
          style={{ paddingBottom: bottom + spacing.l }}
        >
          {children}
        </ScreenFooter>
      </ShadowContainer>
    </Box>
  );
}

export const ShadowContainer = ({ children }: { children: ReactNode }) => (
  <Shadow stretch startColor={colorWithOpacity({ color: 'primary', opacity: 0.05 })}>
    {children}
  </Shadow>
);
