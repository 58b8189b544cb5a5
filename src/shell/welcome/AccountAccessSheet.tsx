import { Linking } from 'react-native';
import { PRIVACY_POLICY_URL, TERMS_OF_USE_URL } from '@/core/config/constants';
import { TextButton } from '@/design/buttons/TextButton';
import { usePlatformInsets } from '@/design/layout/usePlatformInsets';
import { Box } from '@/design/primitives/Box';
import { Text } from '@/design/primitives/Text';
import { Sheet } from '@/design/sheets/Sheet';
import { SignInWithAppleButton } from './SignInWithAppleButton';
import { type AccountAccess, SignInWithEmailButton } from './SignInWithEmailButton';
import { SignInWithGoogleButton } from './SignInWithGoogleButton';

interface AccountAccessSheetProps {
  variant: AccountAccess;
  open: boolean;
  onClose: () => void;
}

const HEIGHT = 225;

export function AccountAccessSheet({ variant, open, onClose }: AccountAccessSheetProps) {
  const { bottom } = usePlatformInsets();

  return (
    <Sheet open={open} onClose={onClose} snapPoints={[HEIGHT + bottom]} showHandle showBackdrop>
      <Box alignItems="center" paddingHorizontal="m" style={{ paddingBottom: bottom }}>
        <SignInWithAppleButton />
        <SignInWithGoogleButton />
        <SignInWithEmailButton variant={variant} />
        <Text variant="microtext" marginTop="xs">
          {variant === 'signup'
            ? "By creating an account you agree to Tarvo's"
            : "By signing in you agree to Tarvo's"}
        </Text>
        <Box flexDirection="row" alignItems="center">
          <TextButton
            label="Privacy Policy"
            labelVariant="microtext"
            onPress={() => Linking.openURL(PRIVACY_POLICY_URL)}
          />
          <Text variant="microtext"> & </Text>
          <TextButton
            label="Terms of Use"
            labelVariant="microtext"
            onPress={() => Linking.openURL(TERMS_OF_USE_URL)}
          />
        </Box>
      </Box>
    </Sheet>
  );
}
