import { FontScale, NAVIGATION_HEADER_BUTTON_HEIGHT } from '@/core/config/constants';
import { Button } from '../buttons/Button';
import { type GlyphName, Icon } from '../icons/Icon';
import { Box } from '../primitives/Box';
import { type ComponentInput, renderPropsComponent } from '../primitives/renderPropsComponent';
import { Text } from '../primitives/Text';
import { type ColorInput, colorWithOpacity, textColorProp } from '../theme/colorMaths';
import type { SpacingName } from '../theme/styleInputs';
import type { FontWeight, TextVariant } from '../theme/variants';

interface PillButtonWithOpacityProps {
  label: string;
  labelVariant?: TextVariant;
  labelFontWeight?: FontWeight;
  textColor?: ColorInput;
  backgroundColor?: ColorInput;
  /** Without it the pill has no fill. */
  backgroundOpacity?: number;
  disabled?: boolean;
  disabledOpacity?: number;
  paddingHorizontal?: SpacingName;
  paddingLeft?: SpacingName;
  paddingRight?: SpacingName;
  marginLeft?: SpacingName;
  marginRight?: SpacingName;
  icon?: GlyphName;
  iconSize?: number;
  LeftAlignedComponent?: ComponentInput;
  onPress?: () => void;
}

export function PillButtonWithOpacity({
  label,
  labelVariant,
  labelFontWeight,
  textColor,
  backgroundColor,
  backgroundOpacity = 0,
  paddingHorizontal = 'm',
  icon,
  iconSize = 16,
  LeftAlignedComponent,
  ...props
}: PillButtonWithOpacityProps) {
  const fill = backgroundOpacity
    ? colorWithOpacity({ color: backgroundColor, opacity: backgroundOpacity })
    : undefined;
  return (
    <Button
      height={NAVIGATION_HEADER_BUTTON_HEIGHT}
      borderRadius="navToolButton"
      paddingHorizontal={paddingHorizontal}
      style={{ backgroundColor: fill }}
      {...props}
    >
      <Box variant="basicRow">
        {renderPropsComponent(LeftAlignedComponent)}
        {icon && (
          <Box marginRight="xxxs">
            <Icon name={icon} size={iconSize} color={textColor} />
          </Box>
        )}
        <Text
          variant={labelVariant}
          fontWeight={labelFontWeight}
          marginLeft={icon ? 'xxs' : 'none'}
          maxFontSizeMultiplier={FontScale.Point1}
          {...textColorProp(textColor)}
        >
          {label}
        </Text>
      </Box>
    </Button>
  );
}
