import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';
import { changes, tellChange } from '@/core/data/changes';
import { onLogout } from '@/core/session/logout';
import { reactiveIsMaintenanceMode } from '@/core/state/reactiveVariables';
import { Button } from '@/design/buttons/Button';
import { ActivityIndicator } from '@/design/primitives/ActivityIndicator';
import { CurrentUserDocument } from '@/graphql/operations.generated';
import { LogoScreen } from './LogoScreen';

// Whoever logs in next has reached the server.
onLogout(() => reactiveIsMaintenanceMode(false));

export function MaintenanceMode() {
  const client = useApolloClient();
  const [retrying, setRetrying] = useState(false);

  const retry = async () => {
    setRetrying(true);
    try {
      await client.query({ query: CurrentUserDocument, fetchPolicy: 'network-only' });
      reactiveIsMaintenanceMode(false);
      tellChange();
    } catch {
      // Still down; the button stays.
    }
    setRetrying(false);
  };
  // Told after each failure, and when somebody comes back: a tablet on the wall opens by itself.
  const tryAgain = useEffectEvent(retry);
  useEffect(() => {
    const hearing = changes.subscribe(() => void tryAgain());
    return () => hearing.unsubscribe();
  }, []);

  return (
    <LogoScreen
      title="We are currently down for maintenance."
      description="We do this from time to time to make Tarvo even better for you. We will be back shortly!"
    >
      <Button
        variant="primaryBlock"
        marginHorizontal="none"
        width="100%"
        height={50}
        disabled={retrying}
        onPress={retry}
      >
        {retrying ? <ActivityIndicator size="small" color="white" /> : 'Retry'}
      </Button>
    </LogoScreen>
  );
}
