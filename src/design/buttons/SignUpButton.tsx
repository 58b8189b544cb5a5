import type { ReactNode } from 'react';
import { Button } from './Button';

interface SignUpButtonProps {
  disabled?: boolean | undefined;
  onPress?: (() => void) | undefined;
  children?: ReactNode;
}

export function SignUpButton(props: SignUpButtonProps) {
  return (
    <Button
      variant="flatBlock"
      backgroundColor="whiteDarkest"
      paddingVertical="m"
      marginVertical="xxs"
      marginHorizontal="none"
      width="100%"
      maxWidth={360}
      {...props}
    />
  );
}
