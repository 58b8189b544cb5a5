import { memo } from 'react';
import type { ColorInput } from '../theme/colorMaths';
import { IconButton } from './IconButton';
import type { BackOrPressInputs } from './useGoBack';

export interface RoundButtonProps extends BackOrPressInputs {
  iconSize?: number | undefined;
  iconColor?: ColorInput | undefined;
  backgroundColor?: ColorInput | undefined;
  opacity?: number | undefined;
}

export const BackButton = memo(function BackButton({ iconSize = 18, iconColor, ...props }: RoundButtonProps) {
  return (
    <IconButton
      icon="ChevronLeftFat"
      accessibilityLabel="Back"
      size={iconSize}
      color={iconColor}
      offset={{ left: -1 }}
      {...props}
    />
  );
});
