import { memo } from 'react';
import { type HeaderTextButtonProps, TextButton } from './TextButton';

type CloseTextButtonProps = Pick<HeaderTextButtonProps, 'color' | 'useGoBack' | 'onPress'>;

export const CloseTextButton = memo(function CloseTextButton(props: CloseTextButtonProps) {
  return <TextButton label="Close" {...props} />;
});
