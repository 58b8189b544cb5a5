import { useReactiveVar } from '@apollo/client/react';
import { memo } from 'react';
import { ActivityIndicator as PlatformIndicator } from 'react-native';
import { reactiveIsCutOff } from '@/core/state/reactiveVariables';
import { type ColorInput, hexColorFromThemeColor } from '../theme/colorMaths';
import { Box, type BoxProps } from './Box';
import { Text } from './Text';

export interface ActivityIndicatorProps extends Omit<BoxProps, 'color'> {
  size?: 'small' | 'large' | undefined;
  color?: ColorInput | undefined;
  /** Takes no more room than the spinner needs. */
  noFill?: boolean | undefined;
  alignment?: BoxProps['alignItems'];
}

export const ActivityIndicator = memo(function ActivityIndicator({
  size = 'small',
  color = 'textSubdued',
  noFill = false,
  alignment = 'center',
  ...props
}: ActivityIndicatorProps) {
  const isCutOff = useReactiveVar(reactiveIsCutOff);
  const layout = noFill ? {} : ({ flex: 1, justifyContent: 'center', alignItems: alignment } as const);
  return (
    <Box {...layout} {...props}>
      <PlatformIndicator accessibilityLabel="Loading" size={size} color={hexColorFromThemeColor(color)} />
      {isCutOff && size === 'large' && !noFill && (
        <Text textAlign="center" color="greyDarkest" padding="m">
          No connection. We keep trying.
        </Text>
      )}
    </Box>
  );
});
