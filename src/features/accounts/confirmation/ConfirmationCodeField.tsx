import { FontScale } from '@/core/config/constants';
import { palette } from '@/design/theme/palette';
import { getFontFamilyFromWeight } from '@/design/theme/variants';
import { TextInput } from '@/platform/texts/TextInput';
import { CODE_LENGTH } from './useConfirmationCode';

const WHOLE = { start: 0, end: CODE_LENGTH };

interface ConfirmationCodeFieldProps {
  code: string;
  hasFailed: boolean;
  onChangeText: (text: string) => void;
  onSubmit: () => void;
}

export const ConfirmationCodeField = ({
  code,
  hasFailed,
  onChangeText,
  onSubmit,
}: ConfirmationCodeFieldProps) => (
  <TextInput
    accessibilityLabel="Confirmation code"
    aria-invalid={hasFailed}
    value={code}
    // A code that was wrong is typed over.
    selection={hasFailed && code.length === CODE_LENGTH ? WHOLE : undefined}
    autoFocus
    maxLength={CODE_LENGTH}
    keyboardType="number-pad"
    autoComplete="one-time-code"
    returnKeyType="done"
    enablesReturnKeyAutomatically
    submitBehavior="submit"
    placeholder="_ _ _ _ _ _"
    placeholderTextColor={palette[hasFailed ? 'destructive' : 'primary']}
    maxFontSizeMultiplier={FontScale.Point5}
    onChangeText={onChangeText}
    onSubmitEditing={onSubmit}
    style={style}
  />
);

const style = {
  width: '100%',
  textAlign: 'center',
  fontFamily: getFontFamilyFromWeight('normal'),
  fontSize: 38,
  letterSpacing: 5,
  color: palette.primary,
} as const;
