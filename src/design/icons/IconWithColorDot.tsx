import { Box, type BoxProps } from '../primitives/Box';
import { Shape } from '../primitives/Shape';
import type { ColorInput } from '../theme/colorMaths';
import { type GlyphName, Icon } from './Icon';

interface IconWithColorDotProps extends BoxProps {
  icon: GlyphName;
  iconSize?: number;
  dotSize: number;
  dotColor?: ColorInput;
}

export function IconWithColorDot({
  icon,
  iconSize,
  dotSize,
  dotColor = 'almond',
  ...box
}: IconWithColorDotProps) {
  return (
    <Box {...box}>
      <Icon name={icon} size={iconSize} />
      <Shape
        variant="circle"
        size={dotSize}
        backgroundColor={dotColor}
        borderColor="white"
        position="absolute"
        bottom={-1}
        right={-1}
      />
    </Box>
  );
}
