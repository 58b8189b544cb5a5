import {
  type AuthRequest,
  type AuthSessionResult,
  exchangeCodeAsync,
  useAuthRequest,
} from 'expo-auth-session';
import { useEffect } from 'react';
import { errorSentence } from '@/core/data/errors';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { showAlert } from '@/core/state/dialogs';
import { reactiveLoggingInStatus, type TokenResponse } from '@/core/state/reactiveVariables';
import { inTime } from '@/core/timing/inTime';
import { authSessionConfig, authSessionDiscovery, signupDiscovery } from './oauth';
import { cacheAuthAsync } from './tokenRecord';

export async function exchangeCodeAndStoreToken(
  prepared: AuthRequest | null,
  result: AuthSessionResult | null,
  isSignup: boolean,
): Promise<TokenResponse | undefined> {
  if (result?.type === 'success' && prepared?.codeVerifier) {
    try {
      const request = exchangeCodeAsync(
        {
          clientId: authSessionConfig.clientId,
          redirectUri: authSessionConfig.redirectUri,
          scopes: authSessionConfig.scopes,
          code: result.params.code ?? '',
          extraParams: { code_verifier: prepared.codeVerifier },
        },
        authSessionDiscovery,
      );
      const record = (await inTime(request)).getRequestConfig();
      await cacheAuthAsync(record);
      return record;
    } catch (error) {
      reactiveLoggingInStatus('idle');
      sendError(error);
      console.warn('The sign-in could not be completed', error);
      showAlert("You aren't signed in yet", errorSentence(error));
      return undefined;
    }
  }
  reactiveLoggingInStatus('idle');
  // A browser reports a window that was closed as "dismiss".
  if (result?.type === 'cancel' || result?.type === 'dismiss') {
    Analytics.track(isSignup ? 'cancel_signup' : 'cancel_login', { service: 'tarvo' });
  } else if (result) {
    console.warn('Auth not successful', authSessionConfig.redirectUri);
    showAlert("You aren't signed in yet", 'Please try again.');
  }
  return undefined;
}

export function useLoginAndSignup() {
  const [loginRequest, loginResult, login] = useAuthRequest(authSessionConfig, authSessionDiscovery);
  const [signupRequest, signupResult, signup] = useAuthRequest(authSessionConfig, signupDiscovery);

  useEffect(() => {
    exchangeCodeAndStoreToken(loginRequest, loginResult, false);
  }, [loginRequest, loginResult]);
  useEffect(() => {
    exchangeCodeAndStoreToken(signupRequest, signupResult, true);
  }, [signupRequest, signupResult]);

  return { login, signup };
}
