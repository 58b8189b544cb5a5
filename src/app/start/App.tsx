import '@/platform/webCrypto';
import './useCachedResources';
import { ApolloProvider, useReactiveVar } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { preventAutoHideAsync } from 'expo-splash-screen';
import { StatusBar } from 'expo-status-bar';
import { maybeCompleteAuthSession } from 'expo-web-browser';
import { Suspense, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { enableFreeze } from 'react-native-screens';
import { loadLater, loadNow } from '@/app/config/loadLater';
import { apolloCache } from '@/app/data/cachePersistence';
import { startClient } from '@/app/data/client';
import { linking } from '@/app/navigation/linking';
import { navigationRef } from '@/app/navigation/navigationRef';
import { useDeeplinks } from '@/app/navigation/useDeeplinks';
import { Analytics } from '@/app/reporting/analytics';
import {
  reactiveApolloClient,
  reactiveAuthenticated,
  reactiveTokenResponse,
} from '@/app/state/reactiveVariables';
import { ignoreStrayClicks } from '@/platform/ignoreStrayClicks';
import { KeyboardProvider } from '@/platform/KeyboardScroll';
import { lockPhoneToPortrait } from '@/platform/lockPhoneToPortrait';
import { DialogHost } from '@/shared/components/dialogs/DialogHost';
import { ActivityIndicatorScreen } from '@/shared/components/primitives/ActivityIndicatorScreen';
import { SheetHost } from '@/shared/components/sheets/SheetHost';
import { ErrorBoundary } from './ErrorBoundary';
import { followScreen, rememberScreen } from './followScreens';
import { useCachedResources } from './useCachedResources';

// Whoever is signed in needs the one, whoever isn't the other.
const loadApp = () => import('./AppContainer');
const loadWelcome = () => import('@/app/auth/PublicNavigator');
const { AppContainer } = loadLater(loadApp);
const { PublicNavigator } = loadLater(loadWelcome);

// Once something is drawn, it would be too late.
preventAutoHideAsync().catch((error) => console.warn('The splash screen could not be kept up', error));

// The window in which somebody signs in loads the app once more, only to hand back the answer.
const isSignInWindow = maybeCompleteAuthSession().type === 'success';
if (!isSignInWindow) {
  startClient();
  Analytics.initialize();
}
enableFreeze(true);

export function App() {
  const client = useReactiveVar(reactiveApolloClient);
  const authenticated = useReactiveVar(reactiveAuthenticated);
  const { accessToken } = useReactiveVar(reactiveTokenResponse);
  const loading = useCachedResources();
  useDeeplinks();

  useEffect(() => {
    lockPhoneToPortrait();
    ignoreStrayClicks();
  }, []);
  useEffect(() => {
    if (client) apolloCache.resume();
  }, [client]);

  const [screensLoaded, setScreensLoaded] = useState(false);
  const loadScreens = useEffectEvent(() => loadNow(authenticated ? loadApp : loadWelcome));
  useEffect(() => {
    if (client)
      loadScreens()
        .catch(() => {})
        .then(() => setScreensLoaded(true));
  }, [client]);

  if (!client || loading || !screensLoaded) return <ActivityIndicatorScreen />;
  return (
    <SafeAreaProvider>
      <ErrorBoundary>
        <GestureHandlerRootView style={styles.fill}>
          <KeyboardProvider>
            <ApolloProvider client={client}>
              <SheetHost>
                <StatusBar style="dark" />
                <NavigationContainer
                  ref={navigationRef}
                  linking={linking}
                  onReady={rememberScreen}
                  onStateChange={followScreen}
                >
                  <Suspense fallback={<ActivityIndicatorScreen />}>
                    {authenticated && accessToken ? <AppContainer /> : <PublicNavigator />}
                  </Suspense>
                </NavigationContainer>
              </SheetHost>
            </ApolloProvider>
          </KeyboardProvider>
        </GestureHandlerRootView>
      </ErrorBoundary>
      <DialogHost />
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
