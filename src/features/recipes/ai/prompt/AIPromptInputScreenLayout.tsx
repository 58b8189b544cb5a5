import { type ReactNode, useState } from 'react';
import { DEFAULT_INPUT_HEIGHT } from '@/core/config/constants';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { TextButton } from '@/design/headers/TextButton';
import { ScreenWithBackground } from '@/design/images/ScreenWithBackground';
import { SurfaceAwareContainer } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import type { ComponentInput } from '@/design/primitives/renderPropsComponent';
import { Text } from '@/design/primitives/Text';
import { keepFieldFocus } from '@/platform/focus/keepFieldFocus';
import { AIPromptInput } from './AIPromptInput';
import { TypingContext } from './TypingContext';

interface AIPromptInputScreenLayoutProps {
  headerTitle: string;
  HeaderRightAlignedComponent?: ComponentInput;
  children: ReactNode;
}

/** A title with the field for the prompt, which lies half on the header, however many lines it holds. */
export function AIPromptInputScreenLayout({
  headerTitle,
  HeaderRightAlignedComponent,
  children,
}: AIPromptInputScreenLayoutProps) {
  const [inputHeight, setInputHeight] = useState(DEFAULT_INPUT_HEIGHT);
  const [isTyping, setTyping] = useState(false);
  return (
    <Box flex={1} backgroundColor="white">
      <ScreenWithBackground variant="purple" modal style={{ paddingBottom: inputHeight / 2 }}>
        {/* What leads away from here sends nothing. */}
        <Box {...keepFieldFocus}>
          <ScreenHeader
            variant="modalCenteredTitle"
            backgroundOpacity={0}
            LeftAlignedComponent={<TextButton label="Cancel" color="primary" useGoBack />}
            RightAlignedComponent={HeaderRightAlignedComponent}
          />
        </Box>
        <SurfaceAwareContainer useTabletMaxWidth alignSelf="center" paddingTop="xs" paddingBottom="l">
          <Text role="heading" variant="headline-l" fontWeight="bold" textAlign="center">
            {headerTitle}
          </Text>
        </SurfaceAwareContainer>
      </ScreenWithBackground>
      <SurfaceAwareContainer
        useTabletMaxWidth
        alignSelf="center"
        zIndex={9999}
        style={{ marginTop: -inputHeight / 2 }}
        onLayout={({ nativeEvent }) => setInputHeight(nativeEvent.layout.height)}
      >
        <AIPromptInput name="prompt" onTyping={setTyping} />
      </SurfaceAwareContainer>
      <TypingContext value={isTyping}>{children}</TypingContext>
    </Box>
  );
}
