import type { TextFieldProps } from '@/design/forms/TextField';
import { palette } from '@/design/theme/palette';

/** What the framed fields of the recipe form have in common. */
export const detailInputs = {
  variant: 'framed',
  textVariant: 'default',
  withoutFormatting: true,
  clearButtonMode: 'never',
  placeholder: '-',
  placeholderTextColor: palette.greyDarkest,
  paddingHorizontal: 's',
  paddingVertical: 's',
} satisfies Partial<TextFieldProps>;
