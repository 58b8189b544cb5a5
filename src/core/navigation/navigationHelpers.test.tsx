import { NavigationContainer, useNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { useCloseScreen } from './navigationHelpers';
import { navigationRef } from './navigationRef';
import type { Routes } from './routes';

const Stack = createNativeStackNavigator<Routes>();
const InnerStack = createNativeStackNavigator<Routes>();

function Family() {
  const close = useCloseScreen();
  return <Text onPress={close}>Close</Text>;
}

const Settings = () => (
  <InnerStack.Navigator>
    <InnerStack.Screen name="Family" component={Family} />
  </InnerStack.Navigator>
);

function Folders() {
  const navigation = useNavigation();
  return <Text onPress={() => navigation.navigate('SettingsStack')}>Open</Text>;
}

test('the last screen of a nested navigator takes its holder along, and nothing else when pressed twice', async () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Dashboard">{() => <Text>Dashboard</Text>}</Stack.Screen>
        <Stack.Screen name="Folders" component={Folders} />
        <Stack.Screen name="SettingsStack" component={Settings} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  navigationRef.navigate('Folders');
  fireEvent.click(await screen.findByText('Open'));
  const close = await screen.findByText('Close');
  fireEvent.click(close);
  fireEvent.click(close);
  await expect.poll(() => screen.queryByText('Close')).toBeNull();
  expect(navigationRef.getCurrentRoute()?.name).toBe('Folders');
});
