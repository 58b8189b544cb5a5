import { memo } from 'react';
import { TextButton as PlainTextButton, type TextButtonProps, touchMargin } from '../buttons/TextButton';
import { type BackOrPressInputs, useBackOrPress } from './useGoBack';

export interface HeaderTextButtonProps extends Omit<TextButtonProps, 'onPress'>, BackOrPressInputs {}

export const TextButton = memo(function TextButton({ useGoBack, onPress, ...props }: HeaderTextButtonProps) {
  const handlePress = useBackOrPress({ useGoBack, onPress });
  return (
    <PlainTextButton {...touchMargin} hitSlop={44} fontWeight="medium" {...props} onPress={handlePress} />
  );
});
