import { PixelRatio } from 'react-native';
import { Box } from '../primitives/Box';
import { Shape } from '../primitives/Shape';
import type { ColorInput } from '../theme/colorMaths';
import type { SpacingName } from '../theme/styleInputs';

export interface EllipsisProps {
  variant?: 'horizontal' | 'vertical' | undefined;
  size: number;
  color?: ColorInput | undefined;
  filled?: boolean | undefined;
  spacing?: SpacingName | undefined;
}

export function Ellipsis({
  variant = 'horizontal',
  size,
  color = 'primary',
  filled = true,
  spacing = 'xxs',
}: EllipsisProps) {
  // Part of a pixel would make some dots oval.
  const round = PixelRatio.roundToNearestPixel(size);
  const dot = { variant: 'circle', size: round, borderWidth: 2, borderColor: color } as const;
  const fill = filled ? color : undefined;
  const isRow = variant === 'horizontal';
  return (
    <Box variant={isRow ? 'basicRow' : 'default'}>
      <Shape {...dot} backgroundColor={fill} />
      <Shape
        {...dot}
        backgroundColor={fill}
        {...(isRow ? { marginHorizontal: spacing } : { marginVertical: spacing })}
      />
      <Shape {...dot} backgroundColor={fill} />
    </Box>
  );
}
