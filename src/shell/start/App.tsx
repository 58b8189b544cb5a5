// Before anybody reads what is stored.
import '@/platform/storage/webStorage';
import './useCachedResources';
import { ApolloProvider, useReactiveVar } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { preventAutoHideAsync } from 'expo-splash-screen';
import { StatusBar } from 'expo-status-bar';
import { maybeCompleteAuthSession } from 'expo-web-browser';
import { useEffect } from 'react';
import { Dimensions, StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { enableFreeze } from 'react-native-screens';
import { apolloCache } from '@/core/data/cachePersistence';
import { startClient } from '@/core/data/client';
import { initialState, linking } from '@/core/navigation/linking';
import { navigationRef } from '@/core/navigation/navigationRef';
import { recallInvite, useDeeplinks } from '@/core/navigation/useDeeplinks';
import { Analytics } from '@/core/reporting/analytics';
import { followOtherTabs } from '@/core/session/session';
import { showAlert } from '@/core/state/dialogs';
import {
  reactiveApolloClient,
  reactiveAuthenticated,
  reactiveTokenResponse,
} from '@/core/state/reactiveVariables';
import { loadLater, loadNow } from '@/core/timing/loadLater';
import { begin, useHasEnded } from '@/core/timing/useHasEnded';
import { WaitForCode } from '@/core/timing/WaitForCode';
import { DialogHost } from '@/design/dialogs/DialogHost';
import { ActivityIndicatorScreen } from '@/design/primitives/ActivityIndicatorScreen';
import { keepSwipes } from '@/platform/history/keepSwipes';
import { helpKeyboard } from '@/platform/keyboard/helpKeyboard';
import { KeyboardProvider } from '@/platform/keyboard/KeyboardScroll';
import { lockPhoneToPortrait } from '@/platform/layers/lockPhoneToPortrait';
import { provideCrypto } from '@/platform/network/webCrypto';
import { GestureRoot } from '@/platform/pointer/GestureRoot';
import { ignoreStrayClicks } from '@/platform/pointer/ignoreStrayClicks';
import { keepPictures } from '@/platform/pointer/keepPictures';
import { pullRows } from '@/platform/pointer/pullRows';
import { isForgetful } from '@/platform/storage/webStorage';
import { PublicNavigator } from '@/shell/welcome/PublicNavigator';
import { ErrorBoundary } from './ErrorBoundary';
import { followScreen, rememberScreen } from './followScreens';
import { useCachedResources } from './useCachedResources';

provideCrypto();

const loadApp = () => import('./AppContainer');
const { AppContainer } = loadLater(loadApp);

// Once something is drawn, it would be too late.
preventAutoHideAsync().catch((error) => console.warn('The splash screen could not be kept up', error));

// The window in which somebody signs in loads the app once more, only to hand back the answer.
const isSignInWindow = maybeCompleteAuthSession().type === 'success';
if (!isSignInWindow) {
  followOtherTabs();
  Analytics.initialize();
  recallInvite();
}
enableFreeze(true);

// These listen to the page before any screen does.
ignoreStrayClicks();
keepPictures();
keepSwipes();
pullRows();
helpKeyboard();

async function loadScreens(): Promise<void> {
  await startClient();
  // What can't be loaded yet is tried again once it is shown.
  if (reactiveAuthenticated()) await loadNow(loadApp).catch(() => {});
}
/** Begun with the start, beside fonts and pictures. */
const screens = begin(isSignInWindow ? new Promise(() => {}) : loadScreens());

/** What is to be drawn first doesn't wait until this is measured. Browsers tell nothing before, and hardly ever have insets. */
const metrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, ...Dimensions.get('window') },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

const documentTitle = { formatter: () => 'Tarvo' };

export function App() {
  const client = useReactiveVar(reactiveApolloClient);
  const authenticated = useReactiveVar(reactiveAuthenticated);
  const { accessToken } = useReactiveVar(reactiveTokenResponse);
  const loading = useCachedResources();
  const screensLoaded = useHasEnded(screens);
  useDeeplinks();

  useEffect(() => {
    lockPhoneToPortrait();
    if (isForgetful)
      showAlert(
        'This browser keeps nothing for Tarvo',
        'You can go on, but will have to log in again next time. Please let this page store data, or free some space.',
      );
  }, []);
  useEffect(() => {
    if (client) apolloCache.resume();
  }, [client]);

  if (!client || loading || !screensLoaded) return <ActivityIndicatorScreen />;
  return (
    <SafeAreaProvider initialMetrics={metrics}>
      <KeyboardProvider>
        <ErrorBoundary>
          <GestureRoot style={styles.fill}>
            <ApolloProvider client={client}>
              <StatusBar style="dark" />
              <NavigationContainer
                ref={navigationRef}
                linking={linking}
                initialState={initialState}
                documentTitle={documentTitle}
                onReady={rememberScreen}
                onStateChange={followScreen}
              >
                <View role="main" style={styles.fill}>
                  <WaitForCode fallback={<ActivityIndicatorScreen />}>
                    {authenticated && accessToken ? <AppContainer /> : <PublicNavigator />}
                  </WaitForCode>
                </View>
              </NavigationContainer>
            </ApolloProvider>
          </GestureRoot>
        </ErrorBoundary>
        <DialogHost />
      </KeyboardProvider>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
