import { Linking } from 'react-native';
import { captureException } from '@/core/reporting/crashReporter';
import { getAppStoreRedirectLink, openSupportMailToFromError } from '@/core/reporting/support';
import { logOut } from '@/core/session/logout';
import { ActionButton } from '@/design/buttons/ActionButton';
import { TouchableRow } from '@/design/buttons/TouchableRow';
import { Icon } from '@/design/icons/Icon';
import { column } from '@/design/layout/SurfaceAwareContainer';
import { Box } from '@/design/primitives/Box';
import { SafeAreaView } from '@/design/primitives/SafeAreaView';
import { Text } from '@/design/primitives/Text';
import { store } from '@/platform/texts/store';
import { useHideSplashScreen } from './useHideSplashScreen';

interface ErrorBoundaryFallbackProps {
  error: unknown;
  eventId: string | undefined;
  resetError: () => void;
}

/** Stands outside the GraphQL client and the navigation: it must work when they don't. */
export function ErrorBoundaryFallback({ error, eventId, resetError }: ErrorBoundaryFallbackProps) {
  useHideSplashScreen();
  const storePage = getAppStoreRedirectLink();
  const contactSupport = () => openSupportMailToFromError(eventId, error);
  const openStore = () => {
    captureException(error);
    Linking.openURL(storePage);
  };
  const leave = () => {
    captureException(error);
    logOut(resetError);
  };

  return (
    <SafeAreaView flex={1} backgroundColor="white">
      <Box flex={1} padding="m" {...column}>
        <Box alignItems="center" marginVertical="xl">
          <Icon name="Exclamation" color="error" size={40} />
          <Text variant="headline-s" fontWeight="bold" marginVertical="s">
            Something went wrong
          </Text>
          <Text textAlign="center">We're not sure what caused the issue, but we're working on it.</Text>
        </Box>
        <Text fontWeight="bold" marginBottom="s">
          Please try the following suggestions. If the problem persists, contact support.
        </Text>
        <TouchableRow onPress={openStore} disabled={!storePage} disabledOpacity={1} paddingVertical="s">
          <Text>
            1. Ensure you have the latest version of Tarvo.
            {storePage !== '' && (
              <Text color="ctaPrimaryText">
                {'\n   Visit '}
                <Text color="ctaPrimaryText" fontWeight="bold">
                  {store.fullName}
                </Text>
                .
              </Text>
            )}
          </Text>
        </TouchableRow>
        <TouchableRow onPress={leave} paddingVertical="s">
          <Text>
            2. <Text color="pinkRed">Log out</Text>, quit Tarvo, and try again.
          </Text>
        </TouchableRow>
        <TouchableRow onPress={contactSupport} paddingVertical="s">
          <Text>3. If this problem persists, contact support.</Text>
        </TouchableRow>
        <Box marginTop="xl">
          <ActionButton variant="primaryAction" label="Contact support" onPress={contactSupport} />
        </Box>
      </Box>
    </SafeAreaView>
  );
}
