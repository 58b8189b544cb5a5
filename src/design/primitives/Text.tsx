import type { ComponentProps } from 'react';
import type { TextStyle } from 'react-native';
import { FontScale } from '@/core/config/constants';
import { growText } from '@/platform/texts/growText';
import { Text as PlatformText } from '@/platform/texts/Text';
import { keepStyle } from '../theme/keepStyle';
import { palette } from '../theme/palette';
import { resolveInputs, type TextStyleInputs } from '../theme/styleInputs';
import { type FontWeight, getFontFamilyFromWeight, type TextVariant, textVariants } from '../theme/variants';

export interface TextProps
  extends TextStyleInputs,
    Omit<ComponentProps<typeof PlatformText>, keyof TextStyleInputs> {
  variant?: TextVariant | undefined;
  /** A colour that isn't in the palette; wins over `color`. */
  hexColor?: string | undefined;
  fontWeight?: FontWeight | undefined;
  /** The family without its weight. */
  fontFamily?: string | undefined;
  italic?: boolean | undefined;
  underline?: boolean | undefined;
  fullWidth?: boolean | undefined;
}

const lookOf = (variant: TextVariant, weight?: FontWeight, family?: string, italic = false): TextStyle =>
  keepStyle(`${variant} ${weight} ${family} ${italic}`, () => {
    const { color, fontSize, lineHeight, fontWeight, fontFamily } =
      textVariants[variant] ?? textVariants.default;
    return {
      color: palette[color],
      fontSize,
      lineHeight,
      fontFamily: getFontFamilyFromWeight(weight ?? fontWeight, family ?? fontFamily, italic),
    };
  });

export function Text({
  variant = 'default',
  hexColor,
  fontWeight,
  fontFamily,
  italic,
  underline,
  fullWidth,
  selectable = false,
  allowFontScaling = true,
  maxFontSizeMultiplier = FontScale.Point5,
  style,
  ...props
}: TextProps) {
  const [own, rest] = resolveInputs(props);
  const grow = (part: TextStyle) =>
    allowFontScaling ? growText(part, maxFontSizeMultiplier || Number.POSITIVE_INFINITY) : part;
  return (
    <PlatformText
      {...rest}
      selectable={selectable}
      allowFontScaling={allowFontScaling}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      style={[
        grow(lookOf(variant, fontWeight, fontFamily, italic)),
        grow(own),
        fullWidth && { flex: 1 },
        style,
        underline && {
          textDecorationLine: 'underline',
          textDecorationColor: hexColor ?? palette[props.color ?? 'primary'] ?? props.color,
        },
        hexColor ? keepStyle(hexColor, () => ({ color: hexColor })) : undefined,
      ]}
    />
  );
}
