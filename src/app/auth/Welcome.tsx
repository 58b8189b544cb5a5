import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useRef } from 'react';
import { loadAhead } from '@/app/config/loadLater';
import { useHideSplashScreen } from '@/app/start/useHideSplashScreen';
import { trackNewUser } from '@/app/state/firstSeen';
import { reactiveTokenResponse } from '@/app/state/reactiveVariables';
import { OnboardingScreenLayout } from '@/features/accounts/onboarding/OnboardingScreenLayout';
import { ActionButton } from '@/shared/components/buttons/ActionButton';
import { Text } from '@/shared/components/primitives/Text';
import { AccountAccessBottomSheet, type AccountAccessSheet } from './AccountAccessBottomSheet';
import { WelcomeCarousel } from './WelcomeCarousel';

export function Welcome() {
  const signupSheet = useRef<AccountAccessSheet>(null);
  const loginSheet = useRef<AccountAccessSheet>(null);
  const isSuspended = useReactiveVar(reactiveTokenResponse).accessToken !== '';
  useHideSplashScreen();
  useEffect(() => {
    trackNewUser().catch(() => {});
    loadAhead();
  }, []);

  return (
    <>
      <OnboardingScreenLayout
        CenterAlignedComponent={<WelcomeCarousel />}
        FooterComponent={
          <>
            {isSuspended && (
              <Text role="status" textAlign="center" marginBottom="m">
                You are still logged in. Tarvo opens by itself as soon as there is a connection.
              </Text>
            )}
            <ActionButton
              variant="primaryAction"
              label="Create an account"
              marginBottom="xxs"
              onPress={() => signupSheet.current?.show()}
            />
            <ActionButton
              variant="secondaryAction"
              label="Log in"
              onPress={() => loginSheet.current?.show()}
            />
          </>
        }
      />
      <AccountAccessBottomSheet variant="signup" ref={signupSheet} />
      <AccountAccessBottomSheet variant="login" ref={loginSheet} />
    </>
  );
}
