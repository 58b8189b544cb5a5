import { FontScale } from '@/core/config/constants';
import { Button } from '@/design/buttons/Button';
import { CloseKeyboardButton } from '@/design/headers/CloseKeyboardButton';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { keepFieldFocus } from '@/platform/focus/keepFieldFocus';

interface EditNoteHeaderProps extends Pick<BoxProps, 'onFocus' | 'onBlur'> {
  onPressMedia: () => void;
  onPressDone: () => void;
}

export const EditNoteHeader = ({ onPressMedia, onPressDone, ...focus }: EditNoteHeaderProps) => (
  <ScreenHeader
    LeftAlignedComponent={
      <Box {...keepFieldFocus} {...focus}>
        <Button hitSlop={10} onPress={onPressMedia}>
          <Text color="ctaPrimaryText" fontWeight="medium" maxFontSizeMultiplier={FontScale.Point1}>
            Add image
          </Text>
        </Button>
      </Box>
    }
    RightAlignedComponent={
      <Box {...focus}>
        <CloseKeyboardButton onPress={onPressDone} />
      </Box>
    }
  />
);
