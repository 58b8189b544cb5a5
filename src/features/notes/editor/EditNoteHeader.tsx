import { DEFAULT_TOOL_TITLE, FontScale } from '@/core/config/constants';
import { Button } from '@/design/buttons/Button';
import { CloseKeyboardButton } from '@/design/headers/CloseKeyboardButton';
import { ToolHeader, type ToolHeaderProps } from '@/design/headers/ToolHeader';
import { Box, type BoxProps } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { keepFieldFocus } from '@/platform/focus/keepFieldFocus';

interface EditNoteHeaderProps extends ToolHeaderProps, Pick<BoxProps, 'onFocus' | 'onBlur'> {
  isEditing: boolean;
  onPressMedia: () => void;
  onPressDone: () => void;
}

/** A note without a name can be given one while it is written: its title stays under the finger that is on its way. */
export function EditNoteHeader({
  isEditing,
  name,
  onPressMedia,
  onPressDone,
  onFocus,
  onBlur,
  ...header
}: EditNoteHeaderProps) {
  const tools = isEditing && {
    titleWidthRatio: 1,
    LeftAlignedComponent: (
      <Button hitSlop={10} onPress={onPressMedia}>
        <Text color="ctaPrimaryText" fontWeight="medium" maxFontSizeMultiplier={FontScale.Point1}>
          Add image
        </Text>
      </Button>
    ),
    RightAlignedComponent: <CloseKeyboardButton onPress={onPressDone} />,
  };
  return (
    <Box {...(isEditing && { ...keepFieldFocus, onFocus, onBlur })}>
      <ToolHeader
        {...header}
        name={isEditing && name !== DEFAULT_TOOL_TITLE ? '' : name}
        toolType="Note"
        {...tools}
      />
    </Box>
  );
}
