import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { reactiveIsMaintenanceMode } from '@/app/state/reactiveVariables';
import { useHandleAppStateChange } from '@/app/state/useHandleAppStateChange';
import { CurrentUserDocument } from '@/graphql/operations.generated';
import { Button } from '@/shared/components/buttons/Button';
import { Icon } from '@/shared/components/icons/Icon';
import { ActivityIndicator } from '@/shared/components/primitives/ActivityIndicator';
import { Box } from '@/shared/components/primitives/Box';
import { SafeAreaView } from '@/shared/components/primitives/SafeAreaView';
import { Text } from '@/shared/components/primitives/Text';

export function MaintenanceMode() {
  const client = useApolloClient();
  const [retrying, setRetrying] = useState(false);

  const retry = async () => {
    setRetrying(true);
    try {
      await client.query({ query: CurrentUserDocument, fetchPolicy: 'network-only' });
      reactiveIsMaintenanceMode(false);
    } catch {
      // Still down; the button stays.
    }
    setRetrying(false);
  };
  useHandleAppStateChange({ onActive: retry });

  return (
    <SafeAreaView flex={1} backgroundColor="almond">
      <Box flex={1} padding="m" alignSelf="center" width="100%" maxWidth={640}>
        <Box flex={1} justifyContent="center" alignItems="center">
          <Icon name="TarvoLogoNoText" size={100} />
          <Text variant="display-l" textAlign="center" marginVertical="m">
            We are currently down for maintenance.
          </Text>
          <Text textAlign="center">
            We do this from time to time to make Tarvo even better for you. We will be back shortly!
          </Text>
        </Box>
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
      </Box>
    </SafeAreaView>
  );
}
