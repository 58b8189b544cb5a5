import { useReactiveVar } from '@apollo/client/react';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { useLoginAndSignup } from '@/core/session/useLoginAndSignup';
import { showAlert } from '@/core/state/dialogs';
import { reactiveLoggingInStatus } from '@/core/state/reactiveVariables';
import { SignUpButton } from '@/design/buttons/SignUpButton';
import { Icon } from '@/design/icons/Icon';
import { Text } from '@/design/primitives/Text';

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
