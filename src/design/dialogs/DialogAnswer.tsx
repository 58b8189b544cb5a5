import { Pressable } from 'react-native';
import type { DialogButton } from '@/core/state/dialogs';
import { Text } from '../primitives/Text';
import { textColorProp } from '../theme/colorMaths';
import { palette } from '../theme/palette';

/** The answer that has the focus when a dialog opens, so that Enter gives it. */
export const FIRST_ANSWER_ID = 'dialog-first-answer';

interface DialogAnswerProps {
  button: DialogButton;
  first?: boolean;
  onPress: () => void;
}

export function DialogAnswer({ button, first, onPress }: DialogAnswerProps) {
  const { style = 'default', text, bold } = button;
  const color = button.color ?? (style === 'destructive' ? 'red' : 'ctaPrimaryText');
  return (
    <Pressable
      accessibilityRole="button"
      id={first ? FIRST_ANSWER_ID : undefined}
      onPress={onPress}
      style={({ pressed }) => ({
        flexGrow: 1,
        flexShrink: 1,
        flexBasis: 'auto',
        minHeight: 52,
        outlineOffset: -3,
        paddingVertical: 12,
        paddingHorizontal: 16,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: pressed ? palette.whiteDarkest : palette.white,
      })}
    >
      <Text
        textAlign="center"
        {...textColorProp(color)}
        fontWeight={bold ? 'bold' : style === 'cancel' ? 'normal' : 'medium'}
      >
        {text}
      </Text>
    </Pressable>
  );
}
