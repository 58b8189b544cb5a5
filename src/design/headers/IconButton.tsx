import { SmallButton } from '../buttons/SmallButton';
import { type GlyphName, Icon } from '../icons/Icon';
import { Box, type BoxProps } from '../primitives/Box';
import { type ColorInput, colorWithOpacity, hexColorFromThemeColor } from '../theme/colorMaths';
import type { RadiusName } from '../theme/styleInputs';
import { borderRadii } from '../theme/tokens';
import { type ButtonVariant, buttonVariants } from '../theme/variants';
import { type BackOrPressInputs, useBackOrPress } from './useGoBack';

export interface IconButtonProps extends BackOrPressInputs {
  variant?: ButtonVariant | undefined;
  icon: GlyphName;
  /** What the button does, for those who don't see the glyph. */
  accessibilityLabel?: string | undefined;
  size?: number | undefined;
  color?: ColorInput | undefined;
  backgroundColor?: ColorInput | undefined;
  borderColor?: ColorInput | undefined;
  /** Of the fill only. */
  opacity?: number | undefined;
  /** Moves the glyph inside the button by a few points. */
  offset?: Pick<BoxProps, 'top' | 'right' | 'bottom' | 'left'> | undefined;
}

export function IconButton({
  variant = 'headerIconButton',
  icon,
  accessibilityLabel,
  size = 16,
  color,
  backgroundColor,
  borderColor,
  opacity = 0.4,
  offset,
  ...press
}: IconButtonProps) {
  const onPress = useBackOrPress(press);
  const fill = { backgroundColor: colorWithOpacity({ color: backgroundColor, opacity }) };
  const border = { borderColor: hexColorFromThemeColor(borderColor), borderWidth: borderColor ? 1 : 0 };
  const { width, borderRadius } = buttonVariants[variant];
  return (
    <Box style={fill} borderRadius={borderRadius}>
      <SmallButton
        size={width as number}
        accessibilityLabel={accessibilityLabel}
        style={[fill, border, { borderRadius: borderRadii[borderRadius as RadiusName] }]}
        onPress={onPress}
      >
        <Box {...offset}>
          <Icon name={icon} size={size} color={color} />
        </Box>
      </SmallButton>
    </Box>
  );
}
