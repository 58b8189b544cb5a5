import { memo } from 'react';
import { TextButton as PlainTextButton, type TextButtonProps } from '../buttons/TextButton';
import { type BackOrPressInputs, useBackOrPress } from './useGoBack';

export interface HeaderTextButtonProps extends Omit<TextButtonProps, 'onPress'>, BackOrPressInputs {}

/** Browsers don't grow the area that can be pressed: room for a finger, without moving the label. */
const touchMargin = {
  paddingVertical: 's',
  paddingHorizontal: 's',
  marginVertical: 'negative-s',
  marginHorizontal: 'negative-s',
} as const;

export const TextButton = memo(function TextButton({ useGoBack, onPress, ...props }: HeaderTextButtonProps) {
  const handlePress = useBackOrPress({ useGoBack, onPress });
  return (
    <PlainTextButton {...touchMargin} hitSlop={44} fontWeight="medium" {...props} onPress={handlePress} />
  );
});
