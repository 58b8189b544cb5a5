import { useReactiveVar } from '@apollo/client/react';
import { Analytics } from '@/app/reporting/analytics';
import { sendError } from '@/app/reporting/crashReporter';
import { showAlert } from '@/app/state/dialogs';
import { reactiveLoggingInStatus } from '@/app/state/reactiveVariables';
import { SignUpButton } from '@/shared/components/buttons/SignUpButton';
import { Icon } from '@/shared/components/icons/Icon';
import { Text } from '@/shared/components/primitives/Text';
import { useLoginAndSignup } from './useLoginAndSignup';

export type AccountAccess = 'signup' | 'login';

export function SignInWithEmailButton({ variant }: { variant: AccountAccess }) {
  const { login, signup } = useLoginAndSignup();
  const pending = useReactiveVar(reactiveLoggingInStatus) === 'pending';

  const openWindow = async () => {
    Analytics.track(variant === 'signup' ? 'taps_signup' : 'taps_login', { service: 'tarvo' });
    reactiveLoggingInStatus('pending');
    try {
      await (variant === 'signup' ? signup() : login());
    } catch (error) {
      reactiveLoggingInStatus('idle');
      sendError(error);
      showAlert("The sign-in window couldn't be opened", 'Please allow windows for this page and try again.');
    }
  };

  return (
    <SignUpButton disabled={pending} onPress={openWindow}>
      <Icon name="LoginEmailLogo" size={24} color="almondDarker" />
      <Text>{variant === 'signup' ? 'Sign up with email' : 'Sign in with email'}</Text>
    </SignUpButton>
  );
}
