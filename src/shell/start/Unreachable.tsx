import { logOut } from '@/core/session/logout';
import { ActionButton } from '@/design/buttons/ActionButton';
import { LogoScreen } from './LogoScreen';

/** For a sign-in whose user can't be loaded yet. The container goes on trying meanwhile. */
export const Unreachable = ({ onRetry }: { onRetry: () => void }) => (
  <LogoScreen title="Tarvo can't be reached" description="Please check your connection. We keep trying.">
    <ActionButton variant="primaryAction" label="Retry" onPress={onRetry} marginBottom="xxs" />
    <ActionButton variant="secondaryAction" label="Log out" onPress={() => logOut()} />
  </LogoScreen>
);
