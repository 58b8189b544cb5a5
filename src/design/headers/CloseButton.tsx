import { memo } from 'react';
import type { RoundButtonProps } from './BackButton';
import { IconButton } from './IconButton';

export const CloseButton = memo(function CloseButton({
  iconSize = 26,
  iconColor,
  ...props
}: RoundButtonProps) {
  return <IconButton icon="XClose" accessibilityLabel="Close" size={iconSize} color={iconColor} {...props} />;
});
