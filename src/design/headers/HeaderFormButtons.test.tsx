import { NavigationContainer, usePreventRemoveContext } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen, waitFor } from '@testing-library/react';
import { userEvent } from '@testing-library/user-event';
import type { ReactNode } from 'react';
import { useForm } from 'react-hook-form';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { expect, it, vi } from 'vitest';
import { Form } from '../forms/Form';
import { TextField } from '../forms/TextField';
import { HeaderFormButtons } from './HeaderFormButtons';

const Stack = createNativeStackNavigator<{ List: undefined; New: undefined }>();
const Cards = createNativeStackNavigator<{ Card: undefined }>();
const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};
const ask = vi.fn();
const save = vi.fn();

function NewFolder() {
  const form = useForm({ defaultValues: { name: '' } });
  return (
    <Form form={form} onSubmit={(values) => save(values)}>
      <HeaderFormButtons title="New folder" onLeaveDirtyForm={ask} />
      <TextField name="name" placeholder="Name" />
    </Form>
  );
}

function openForm() {
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <NavigationContainer initialState={{ index: 1, routes: [{ name: 'List' }, { name: 'New' }] }}>
        <Stack.Navigator>
          <Stack.Screen name="List">{() => <Text>All folders</Text>}</Stack.Screen>
          <Stack.Screen name="New" component={NewFolder} />
        </Stack.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  return userEvent.setup();
}

it('leaves an untouched form at once', async () => {
  const user = openForm();
  expect(screen.getByRole('button', { name: 'Save' })).toHaveProperty('disabled', true);
  await user.click(screen.getByRole('button', { name: 'Back' }));
  await waitFor(() => expect(screen.queryByPlaceholderText('Name')).toBeNull());
  expect(ask).not.toHaveBeenCalled();
});

it('asks before a changed form is left, and saves once however often one taps', async () => {
  const user = openForm();
  await user.type(screen.getByPlaceholderText('Name'), 'Parkers');
  await user.dblClick(screen.getByRole('button', { name: 'Save' }));
  await waitFor(() => expect(save).toHaveBeenCalledWith({ name: 'Parkers' }));
  await user.keyboard('{Escape}');
  await waitFor(() => expect(ask).toHaveBeenCalledOnce());
  expect(save).toHaveBeenCalledOnce();
  expect(screen.getByPlaceholderText('Name')).toHaveProperty('value', 'Parkers');
});

interface HeldInputs {
  route: { name: string; key: string };
  children: ReactNode;
}

function Held({ route, children }: HeldInputs) {
  const { preventedRoutes } = usePreventRemoveContext();
  return (
    <>
      {preventedRoutes[route.key]?.preventRemove && <Text>{route.name} is held</Text>}
      {children}
    </>
  );
}
const withHeld = (inputs: HeldInputs) => <Held {...inputs} />;

it('has the system hold a changed form, and the card that holds its stack', async () => {
  const user = userEvent.setup();
  render(
    <SafeAreaProvider initialMetrics={metrics}>
      <NavigationContainer>
        <Cards.Navigator screenLayout={withHeld}>
          <Cards.Screen name="Card">
            {() => (
              <Stack.Navigator screenLayout={withHeld}>
                <Stack.Screen name="New" component={NewFolder} />
              </Stack.Navigator>
            )}
          </Cards.Screen>
        </Cards.Navigator>
      </NavigationContainer>
    </SafeAreaProvider>,
  );
  const name = screen.getByPlaceholderText('Name');
  await user.type(name, 'P');
  await screen.findByText('Card is held');
  await screen.findByText('New is held');
  await user.clear(name);
  await waitFor(() => expect(screen.queryByText(/is held/)).toBeNull());
});
