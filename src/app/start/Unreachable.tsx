import { logOut } from '@/app/auth/logout';
import { ActionButton } from '@/shared/components/buttons/ActionButton';
import { Icon } from '@/shared/components/icons/Icon';
import { Box } from '@/shared/components/primitives/Box';
import { SafeAreaView } from '@/shared/components/primitives/SafeAreaView';
import { Text } from '@/shared/components/primitives/Text';

/** For a sign-in whose user can't be loaded yet. The container goes on trying meanwhile. */
export function Unreachable({ onRetry }: { onRetry: () => void }) {
  return (
    <SafeAreaView flex={1} backgroundColor="almond">
      <Box flex={1} padding="m" alignSelf="center" width="100%" maxWidth={640}>
        <Box flex={1} justifyContent="center" alignItems="center">
          <Icon name="TarvoLogoNoText" size={100} />
          <Text variant="display-l" textAlign="center" marginVertical="m">
            Tarvo can't be reached
          </Text>
          <Text textAlign="center">Please check your connection. We keep trying.</Text>
        </Box>
        <ActionButton variant="primaryAction" label="Retry" onPress={onRetry} marginBottom="xxs" />
        <ActionButton variant="secondaryAction" label="Log out" onPress={() => logOut()} />
      </Box>
    </SafeAreaView>
  );
}
