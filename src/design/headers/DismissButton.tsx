import { memo } from 'react';
import { BackButton, type RoundButtonProps } from './BackButton';

type DismissButtonProps = Pick<RoundButtonProps, 'iconSize' | 'useGoBack' | 'onPress'>;

export const DismissButton = memo(function DismissButton({ iconSize = 17, ...props }: DismissButtonProps) {
  return <BackButton iconSize={iconSize} {...props} />;
});
