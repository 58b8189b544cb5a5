import type { ComponentProps } from 'react';
import { Text as PlatformText } from 'react-native';
import { FontScale } from '@/core/config/constants';
import { growText } from '@/platform/texts/growText';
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
  const look = textVariants[variant] ?? textVariants.default;
  const [own, rest] = resolveInputs(props, {
    color: palette[look.color],
    fontSize: look.fontSize,
    lineHeight: look.lineHeight,
    fontFamily: getFontFamilyFromWeight(fontWeight ?? look.fontWeight, fontFamily ?? look.fontFamily, italic),
  });
  return (
    <PlatformText
      {...rest}
      selectable={selectable}
      allowFontScaling={allowFontScaling}
      maxFontSizeMultiplier={maxFontSizeMultiplier}
      style={[
        allowFontScaling ? growText(own, maxFontSizeMultiplier || Number.POSITIVE_INFINITY) : own,
        fullWidth && { flex: 1 },
        style,
        underline && {
          textDecorationLine: 'underline',
          textDecorationColor: hexColor ?? palette[props.color ?? 'primary'] ?? props.color,
        },
        hexColor ? { color: hexColor } : undefined,
      ]}
    />
  );
}
