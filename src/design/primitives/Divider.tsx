import { memo } from 'react';
import { StyleSheet } from 'react-native';
import type { ColorName } from '../theme/styleInputs';
import { Box, type BoxProps } from './Box';

export interface DividerProps extends Omit<BoxProps, 'variant'> {
  variant?: 'horizontal' | 'vertical' | undefined;
  /** The length in points; without one the line stretches across its parent. */
  size?: number | undefined;
  thickness?: number | undefined;
  color?: ColorName | undefined;
}

export const Divider = memo(function Divider({
  variant,
  size = 0,
  thickness = StyleSheet.hairlineWidth,
  color = 'greyLightest',
  flex,
  ...props
}: DividerProps) {
  const [length, breadth] =
    variant === 'vertical' ? (['height', 'width'] as const) : (['width', 'height'] as const);
  const extent =
    size > 0 ? { [length]: size } : flex === undefined ? { alignSelf: 'stretch' as const } : { flex };
  return (
    <Box
      flexDirection={variant === 'horizontal' ? 'row' : 'column'}
      backgroundColor={color}
      {...{ [breadth]: thickness }}
      {...extent}
      {...props}
    />
  );
});
