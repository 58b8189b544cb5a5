import { useReactiveVar } from '@apollo/client/react';
import { AppleAuthenticationScope, isAvailableAsync, signInAsync } from 'expo-apple-authentication';
import { useEffect, useState } from 'react';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { exchangeNativeSignIn } from '@/core/session/nativeSignIn';
import { reactiveLoggingInStatus } from '@/core/state/reactiveVariables';
import { SignUpButton } from '@/design/buttons/SignUpButton';
import { Icon } from '@/design/icons/Icon';
import { Text } from '@/design/primitives/Text';

async function signIn(): Promise<void> {
  Analytics.track('taps_login', { service: 'apple' });
  reactiveLoggingInStatus('pending');
  try {
    const { fullName, identityToken, user } = await signInAsync({
      requestedScopes: [AppleAuthenticationScope.FULL_NAME, AppleAuthenticationScope.EMAIL],
    });
    const refusal = await exchangeNativeSignIn('apple', {
      first_name: fullName?.givenName ?? undefined,
      last_name: fullName?.familyName ?? undefined,
      user,
      identity_token: identityToken,
    });
    if (refusal) sendError(new Error(refusal));
  } catch (error) {
    if ((error as { code?: string }).code === 'ERR_REQUEST_CANCELED') {
      Analytics.track('cancel_login', { service: 'apple' });
    }
    reactiveLoggingInStatus('idle');
    sendError(error);
    console.warn('Apple sign-in failed', error);
  }
}

export function SignInWithAppleButton() {
  const [available, setAvailable] = useState(false);
  const pending = useReactiveVar(reactiveLoggingInStatus) === 'pending';
  useEffect(() => {
    isAvailableAsync().then(setAvailable, () => {});
  }, []);
  if (!available) return null;
  return (
    <SignUpButton disabled={pending} onPress={signIn}>
      <Icon name="LoginAppleLogo" size={26} />
      <Text>Sign in with Apple</Text>
    </SignUpButton>
  );
}
