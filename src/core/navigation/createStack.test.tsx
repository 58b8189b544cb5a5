import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it } from 'vitest';
import { createStack } from './createStack';
import { navigationRef } from './navigationRef';
import type { NestedScreen, Routes } from './routes';

const Stack = createStack<Routes>();
const InnerStack = createStack<Routes>();
const place: NestedScreen = { screen: 'Family' };

const Settings = () => (
  <InnerStack.Navigator>
    <InnerStack.Screen name="EditProfile">{() => <Text>profile</Text>}</InnerStack.Screen>
    <InnerStack.Screen name="Family">{() => <Text>family</Text>}</InnerStack.Screen>
  </InnerStack.Navigator>
);
const Dashboard = () => <Text>dashboard</Text>;

it('opens the same place again from the same record', () => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Dashboard" component={Dashboard} />
        <Stack.Screen name="SettingsStack" component={Settings} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  for (const _ of ['once', 'again']) {
    act(() => navigationRef.navigate('SettingsStack', place));
    expect(screen.getByText('family')).toBeTruthy();
    expect(screen.queryByText('profile')).toBeNull();
    act(() => navigationRef.goBack());
  }
});
