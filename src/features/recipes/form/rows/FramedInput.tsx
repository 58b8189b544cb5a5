import { FontScale } from '@/core/config/constants';
import { TextFieldFrame } from '@/design/forms/TextFieldFrame';
import { palette } from '@/design/theme/palette';
import { spacing } from '@/design/theme/tokens';
import { getFontFamilyFromWeight, textVariants } from '@/design/theme/variants';
import { growText } from '@/platform/texts/growText';
import { TextInput } from '@/platform/texts/TextInput';
import type { TextInputProps } from '@/platform/texts/TextInput.types';

const { fontSize, lineHeight } = textVariants.default;
const look = {
  ...growText({ fontSize, lineHeight }, FontScale.Point5),
  paddingVertical: spacing.s,
  paddingHorizontal: spacing.s,
  color: palette.primary,
  fontFamily: getFontFamilyFromWeight('normal'),
};

/** A text field of a row, which isn't bound to a form by itself. */
export const FramedInput = ({ style, ...input }: TextInputProps) => (
  <TextFieldFrame>
    <TextInput
      placeholderTextColor={palette.greyDarkest}
      maxFontSizeMultiplier={FontScale.Point5}
      {...input}
      style={[look, style]}
    />
  </TextFieldFrame>
);
