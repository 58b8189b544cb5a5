import { TextInput, type TextInputProps } from 'react-native';
import { FontScale } from '@/core/config/constants';
import { TextFieldFrame } from '@/design/forms/TextFieldFrame';
import { palette } from '@/design/theme/palette';
import { spacing } from '@/design/theme/tokens';
import { getFontFamilyFromWeight, textVariants } from '@/design/theme/variants';
import { growText } from '@/platform/texts/growText';
import { textInputStyle } from '@/platform/texts/textInputStyle';
import { EditableRow } from './EditableRow';

interface ListInputProps
  extends Pick<
    TextInputProps,
    'value' | 'defaultValue' | 'multiline' | 'onChangeText' | 'onBlur' | 'accessibilityLabel'
  > {
  placeholderText?: string;
  minHeight?: number;
  draggable?: boolean;
  onPressDelete?: () => void;
}

const { fontSize, lineHeight } = textVariants.default;

/** A row of one text, outside any form field. */
export function ListInput({
  placeholderText,
  minHeight,
  draggable,
  onPressDelete,
  ...input
}: ListInputProps) {
  return (
    <EditableRow draggable={draggable} onPressDelete={onPressDelete}>
      <TextFieldFrame>
        <TextInput
          accessibilityLabel={placeholderText}
          placeholder={placeholderText}
          placeholderTextColor={palette.greyDarkest}
          scrollEnabled={false}
          {...input}
          style={[
            textInputStyle,
            growText({ fontSize, lineHeight }, FontScale.Point5),
            {
              minHeight,
              padding: spacing.s,
              color: palette.primary,
              fontFamily: getFontFamilyFromWeight('normal'),
              textAlignVertical: 'top',
            },
          ]}
        />
      </TextFieldFrame>
    </EditableRow>
  );
}
