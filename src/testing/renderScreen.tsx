import { ApolloProvider } from '@apollo/client/react';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import type { ComponentType } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { createClient } from '@/core/data/client';
import { navigationRef } from '@/core/navigation/navigationRef';
import type { RouteName } from '@/core/navigation/routes';
import { reactiveApolloClient } from '@/core/state/reactiveVariables';
import { loadLocalSettings } from '@/core/state/settings';
import { DialogHost } from '@/design/dialogs/DialogHost';
import { NotificationContextProvider } from '@/design/toasts/NotificationContext';
import type { Backend } from '../../backend/server.ts';
import { signInAs, startTestBackend } from './testBackend';

interface Setup {
  /** First name of the member of the demo family who looks at the screen. */
  as?: string;
  params?: object;
  /** Routes that the screen may open; each stands there as its name. */
  opens?: readonly RouteName[];
  backend?: Backend;
}

const Stack = createNativeStackNavigator<Record<string, object | undefined>>();
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** Shows one screen over the real schema, client and backend. Look for what people see: texts and roles. */
export async function renderScreen(
  Screen: ComponentType,
  { as = 'Nora', params, opens = [], backend }: Setup = {},
) {
  const service = backend ?? (await startTestBackend());
  const userId = signInAs(service, as);
  await loadLocalSettings();
  const client = createClient();
  reactiveApolloClient(client);
  const view = render(
    <SafeAreaProvider initialMetrics={metrics}>
      <ApolloProvider client={client}>
        <NavigationContainer ref={navigationRef}>
          <NotificationContextProvider>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="Tested" component={Screen} initialParams={params} />
              {opens.map((name) => (
                <Stack.Screen key={name} name={name}>
                  {() => <Text>{name}</Text>}
                </Stack.Screen>
              ))}
            </Stack.Navigator>
          </NotificationContextProvider>
        </NavigationContainer>
      </ApolloProvider>
      <DialogHost />
    </SafeAreaProvider>,
  );
  return { ...view, backend: service, userId, user: userEvent.setup() };
}
