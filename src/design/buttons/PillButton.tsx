import { type GlyphName, Icon } from '../icons/Icon';
import { Box } from '../primitives/Box';
import { type ComponentInput, renderPropsComponent } from '../primitives/renderPropsComponent';
import { Text } from '../primitives/Text';
import type { ColorName, SpacingName } from '../theme/styleInputs';
import type { FontWeight, TextVariant } from '../theme/variants';
import { Button } from './Button';

export interface PillButtonProps {
  label: string;
  labelColor?: ColorName;
  labelVariant?: TextVariant;
  labelFontWeight?: FontWeight;
  iconName?: GlyphName;
  backgroundColor?: ColorName;
  paddingHorizontal?: SpacingName;
  paddingVertical?: SpacingName;
  height?: number;
  LeftAlignedComponent?: ComponentInput;
  RightAlignedComponent?: ComponentInput;
  disabled?: boolean;
  onPress?: () => void;
}

export function PillButton({
  label,
  labelColor,
  labelVariant = 'default',
  labelFontWeight = 'medium',
  iconName,
  backgroundColor,
  paddingHorizontal = 's',
  paddingVertical = 'xs',
  height,
  LeftAlignedComponent,
  RightAlignedComponent,
  disabled,
  onPress,
}: PillButtonProps) {
  return (
    <Button disabled={disabled} onPress={onPress}>
      <Box
        variant="pill"
        justifyContent="center"
        backgroundColor={backgroundColor}
        paddingHorizontal={paddingHorizontal}
        paddingVertical={paddingVertical}
        height={height}
      >
        <Box variant="basicRow">
          {iconName && <Icon name={iconName} color={labelColor} />}
          {renderPropsComponent(LeftAlignedComponent)}
          <Text
            variant={labelVariant}
            fontWeight={labelFontWeight}
            color={labelColor}
            marginLeft={iconName || LeftAlignedComponent ? 'xs' : 'none'}
            marginRight={RightAlignedComponent ? 'xs' : 'none'}
          >
            {label}
          </Text>
          {renderPropsComponent(RightAlignedComponent)}
        </Box>
      </Box>
    </Button>
  );
}
