import { Text, type TextProps } from '@/design/primitives/Text';

interface ConfirmedAddressProps extends TextProps {
  email: string | null | undefined;
  hasFailed: boolean;
}

/** The address that a code was sent to, and whether the last code was wrong. */
export function ConfirmedAddress({ email, hasFailed, ...style }: ConfirmedAddressProps) {
  return (
    <>
      <Text textAlign="center" fontWeight="medium" color={hasFailed ? 'destructive' : 'primary'} {...style}>
        {email}
      </Text>
      {hasFailed && (
        <Text role="alert" textAlign="center" color="destructive">
          This code did not work. Please try entering your 6 digit code again.
        </Text>
      )}
    </>
  );
}
