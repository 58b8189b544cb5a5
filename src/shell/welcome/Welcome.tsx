import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useRef } from 'react';
import { trackNewUser } from '@/core/state/firstSeen';
import { reactiveTokenResponse } from '@/core/state/reactiveVariables';
import { loadAhead } from '@/core/timing/loadLater';
import { ActionButton } from '@/design/buttons/ActionButton';
import { Text } from '@/design/primitives/Text';
import { OnboardingScreenLayout } from '@/features/accounts/onboarding/OnboardingScreenLayout';
import { useHideSplashScreen } from '@/shell/start/useHideSplashScreen';
import { AccountAccessBottomSheet, type AccountAccessControls } from './AccountAccessBottomSheet';
import { WelcomeCarousel } from './WelcomeCarousel';

export function Welcome() {
  const signupSheet = useRef<AccountAccessControls>(null);
  const loginSheet = useRef<AccountAccessControls>(null);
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
