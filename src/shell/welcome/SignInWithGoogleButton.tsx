import { useReactiveVar } from '@apollo/client/react';
import { type AuthRequest, type AuthSessionResult, exchangeCodeAsync, ResponseType } from 'expo-auth-session';
import { discovery, useAuthRequest } from 'expo-auth-session/providers/google';
import { useEffect } from 'react';
import { GOOGLE_OAUTH_CLIENT_ID } from '@/core/config/constants';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { exchangeNativeSignIn } from '@/core/session/nativeSignIn';
import { reactiveLoggingInStatus } from '@/core/state/reactiveVariables';
import { SignUpButton } from '@/design/buttons/SignUpButton';
import { Icon } from '@/design/icons/Icon';
import { Text } from '@/design/primitives/Text';

const config = {
  clientId: GOOGLE_OAUTH_CLIENT_ID,
  responseType: ResponseType.Code,
  shouldAutoExchangeCode: false,
};

function fail(error: unknown): void {
  reactiveLoggingInStatus('idle');
  sendError(error);
  console.warn('Google sign-in failed', error);
}

async function complete(request: AuthRequest | null, result: AuthSessionResult | null): Promise<void> {
  if (result?.type !== 'success' || !request) {
    reactiveLoggingInStatus('idle');
    if (result?.type === 'cancel' || result?.type === 'dismiss') {
      Analytics.track('cancel_login', { service: 'google' });
    }
    return;
  }
  try {
    const tokens = await exchangeCodeAsync(
      {
        clientId: GOOGLE_OAUTH_CLIENT_ID,
        redirectUri: request.redirectUri,
        code: result.params.code ?? '',
        extraParams: { code_verifier: request.codeVerifier ?? '' },
      },
      discovery,
    );
    await exchangeNativeSignIn('google', tokens.getRequestConfig());
  } catch (error) {
    fail(error);
  }
}

function Button() {
  const [request, result, prompt] = useAuthRequest(config);
  const pending = useReactiveVar(reactiveLoggingInStatus) === 'pending';
  useEffect(() => {
    complete(request, result);
  }, [request, result]);

  const signIn = () => {
    Analytics.track('taps_login', { service: 'google' });
    reactiveLoggingInStatus('pending');
    prompt().catch(fail);
  };
  return (
    <SignUpButton disabled={pending} onPress={signIn}>
      <Icon name="LoginGoogleLogo" size={24} />
      <Text>Sign in with Google</Text>
    </SignUpButton>
  );
}

/** A build without a client id at Google can't offer this. */
export const SignInWithGoogleButton = () => (GOOGLE_OAUTH_CLIENT_ID ? <Button /> : null);
