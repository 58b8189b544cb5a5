import { StyleSheet, type TextStyle } from 'react-native';
import { FontScale } from '@/core/config/constants';
import { selectOnFocus } from '@/platform/focus/selectOnFocus';
import { growText } from '@/platform/texts/growText';
import { TextInput } from '@/platform/texts/TextInput';
import type { TextInputProps } from '@/platform/texts/TextInput.types';
import { type GlyphName, Icon } from '../icons/Icon';
import { Box, type BoxProps } from '../primitives/Box';
import { type ComponentInput, renderPropsComponent } from '../primitives/renderPropsComponent';
import { palette } from '../theme/palette';
import type { ColorName, SpacingName, StyleInputs } from '../theme/styleInputs';
import { type FontWeight, getFontFamilyFromWeight, type TextVariant, textVariants } from '../theme/variants';
import { TextFieldFrame } from './TextFieldFrame';
import { calculateTextFieldValue, getTypeInputs, type TextFieldType } from './textFieldTypes';
import { useTextField } from './useTextField';

type RowInputs = Pick<
  StyleInputs,
  | 'backgroundColor'
  | 'borderRadius'
  | 'borderTopLeftRadius'
  | 'borderTopRightRadius'
  | 'borderBottomLeftRadius'
  | 'borderBottomRightRadius'
  | 'paddingVertical'
  | 'paddingHorizontal'
>;

export interface TextFieldProps extends RowInputs, Omit<TextInputProps, 'style' | 'textAlign'> {
  /** The field of the surrounding form. */
  name: string;
  type?: TextFieldType | undefined;
  variant?: 'default' | 'framed' | 'filled' | 'filled-no-padding' | undefined;
  textVariant?: TextVariant | undefined;
  fontWeight?: FontWeight | undefined;
  fontFamily?: string | undefined;
  color?: ColorName | undefined;
  textAlign?: TextInputProps['textAlign'];
  flex?: number | undefined;
  fullWidth?: boolean | undefined;
  /** Neither underline nor margin. */
  withoutFormatting?: boolean | undefined;
  underlineColor?: ColorName | undefined;
  frameProps?: BoxProps | undefined;
  setValueOnChangeText?: boolean | undefined;
  onPressEnter?: (() => void) | undefined;
  onPressEscape?: (() => void) | undefined;
  LeftAlignedComponent?: ComponentInput;
  RightAlignedComponent?: ComponentInput;
  /** Below the text. */
  LabelComponent?: ComponentInput;
  /** A glyph beside the text. */
  emoji?: GlyphName | undefined;
  emojiPosition?: 'left' | 'right' | undefined;
  emojiSize?: number | undefined;
  emojiMarginLeft?: SpacingName | undefined;
  emojiMarginRight?: SpacingName | undefined;
  emojiMarginTop?: SpacingName | undefined;
  emojiMarginBottom?: SpacingName | undefined;
  style?: TextStyle | undefined;
}

export function TextField({
  name,
  type,
  variant = 'default',
  textVariant = 'display-m',
  fontWeight = 'normal',
  fontFamily,
  color = 'primary',
  textAlign,
  flex,
  fullWidth = false,
  backgroundColor,
  borderRadius,
  borderTopLeftRadius,
  borderTopRightRadius,
  borderBottomLeftRadius,
  borderBottomRightRadius,
  paddingVertical = 'xs',
  paddingHorizontal,
  withoutFormatting = false,
  underlineColor = 'primary',
  frameProps,
  placeholderTextColor = palette.placeholderTextColor,
  setValueOnChangeText,
  onChangeText,
  onFocus,
  onBlur,
  onKeyPress,
  selectTextOnFocus = false,
  onPressEnter,
  onPressEscape,
  LeftAlignedComponent,
  RightAlignedComponent,
  LabelComponent,
  emoji,
  emojiPosition = 'left',
  emojiSize,
  emojiMarginLeft = 'xxs',
  emojiMarginRight = 's',
  emojiMarginTop = 's',
  emojiMarginBottom,
  style,
  ref,
  ...inputs
}: TextFieldProps) {
  const { value, hasError, handleOnChangeText, handleOnFocus, handleOnBlur } = useTextField({
    name,
    type,
    setValueOnChangeText,
    onBlur,
    onChangeText,
    onFocus,
  });
  const isFilled = variant.startsWith('filled');
  const { fontSize, lineHeight } = textVariants[textVariant];
  const size = growText({ fontSize, lineHeight }, FontScale.Point5);
  const errorColor = variant === 'filled' ? 'black' : 'destructive';
  const corner = borderRadius ?? (isFilled ? 'textInput' : undefined);

  const handleKeyPress: TextInputProps['onKeyPress'] = (event) => {
    const { key } = event.nativeEvent;
    if (key === 'Enter') onPressEnter?.();
    if (key === 'Escape') onPressEscape?.();
    onKeyPress?.(event);
  };

  const row = (
    <Box
      variant="basicRow"
      justifyContent="space-between"
      flexDirection={emoji && emojiPosition === 'right' ? 'row-reverse' : 'row'}
      width={fullWidth ? '100%' : undefined}
      backgroundColor={backgroundColor ?? (isFilled ? (hasError ? 'redLighter' : 'whiteDarker') : undefined)}
      borderTopLeftRadius={borderTopLeftRadius ?? corner}
      borderTopRightRadius={borderTopRightRadius ?? corner}
      borderBottomLeftRadius={borderBottomLeftRadius ?? corner}
      borderBottomRightRadius={borderBottomRightRadius ?? corner}
      paddingVertical={paddingVertical}
      paddingHorizontal={variant === 'filled' ? 'm' : paddingHorizontal}
      {...(withoutFormatting
        ? undefined
        : {
            borderBottomWidth: StyleSheet.hairlineWidth,
            borderBottomColor: underlineColor,
            marginVertical: 's',
          })}
    >
      {renderPropsComponent(LeftAlignedComponent)}
      {emoji && (
        <Box
          alignSelf="flex-start"
          marginLeft={emojiMarginLeft}
          marginRight={emojiMarginRight}
          marginTop={emojiMarginTop}
          marginBottom={emojiMarginBottom}
        >
          <Icon name={emoji} size={emojiSize} />
        </Box>
      )}
      <Box flex={flex ?? 1}>
        <TextInput
          ref={ref}
          value={calculateTextFieldValue(type, value)}
          {...getTypeInputs(type)}
          autoComplete="off"
          autoCorrect
          clearButtonMode="while-editing"
          maxFontSizeMultiplier={FontScale.Point5}
          {...{ 'aria-invalid': hasError }}
          {...inputs}
          placeholderTextColor={placeholderTextColor}
          onChangeText={handleOnChangeText}
          {...(selectTextOnFocus ? selectOnFocus(handleOnFocus) : { onFocus: handleOnFocus })}
          onBlur={handleOnBlur}
          onKeyPress={handleKeyPress}
          style={[
            {
              ...size,
              flex,
              color: palette[hasError ? errorColor : color],
              fontFamily: getFontFamilyFromWeight(fontWeight, fontFamily),
              textAlign,
            },
            style,
            inputs.multiline && { textAlignVertical: 'top' },
          ]}
        />
        {renderPropsComponent(LabelComponent)}
      </Box>
      {renderPropsComponent(RightAlignedComponent)}
    </Box>
  );
  return variant === 'framed' ? <TextFieldFrame {...frameProps}>{row}</TextFieldFrame> : row;
}
