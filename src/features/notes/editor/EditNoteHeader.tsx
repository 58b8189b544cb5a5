import { Button } from '@/design/buttons/Button';
import { CloseKeyboardButton } from '@/design/headers/CloseKeyboardButton';
import { ScreenHeader } from '@/design/headers/ScreenHeader';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { keepFieldFocus } from '@/platform/focus/keepFieldFocus';

interface EditNoteHeaderProps {
  onPressMedia: () => void;
  onPressDone: () => void;
}

export const EditNoteHeader = ({ onPressMedia, onPressDone }: EditNoteHeaderProps) => (
  <ScreenHeader
    LeftAlignedComponent={
      <Box {...keepFieldFocus}>
        <Button hitSlop={10} onPress={onPressMedia}>
          <Text color="ctaPrimaryText" fontWeight="medium">
            Add image
          </Text>
        </Button>
      </Box>
    }
    RightAlignedComponent={<CloseKeyboardButton onPress={onPressDone} />}
  />
);
