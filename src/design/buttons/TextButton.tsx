import { memo } from 'react';
import { FontScale } from '@/core/config/constants';
import { Box } from '../primitives/Box';
import { Text } from '../primitives/Text';
import { type ColorInput, textColorProp } from '../theme/colorMaths';
import type { TextVariant } from '../theme/variants';
import { Button, type ButtonProps } from './Button';

export interface TextButtonProps extends Omit<ButtonProps, 'color' | 'children'> {
  label: string;
  labelVariant?: TextVariant | undefined;
  color?: ColorInput | undefined;
  disabledColor?: ColorInput | undefined;
}

/** Browsers don't grow the area that can be pressed: room for a finger, without moving the label. */
export const touchMargin = {
  paddingVertical: 's',
  paddingHorizontal: 's',
  marginVertical: 'negative-s',
  marginHorizontal: 'negative-s',
} as const;

export const TextButton = memo(function TextButton({
  label,
  labelVariant,
  color = 'ctaPrimaryText',
  disabledColor = 'grey',
  disabled,
  fontWeight,
  ...props
}: TextButtonProps) {
  return (
    <Button disabledOpacity={1} disabled={disabled} {...props}>
      <Box justifyContent="center">
        <Text
          variant={labelVariant}
          fontWeight={fontWeight}
          maxFontSizeMultiplier={FontScale.Point1}
          {...textColorProp(disabled ? disabledColor : color)}
        >
          {label}
        </Text>
      </Box>
    </Button>
  );
});
