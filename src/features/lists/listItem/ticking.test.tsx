import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import { TaskStatus } from '@/graphql/operations.generated';
import { endTicking, keepPlaces, useKeptPlaces, withTicks } from './ticking';

afterEach(() => void vi.useRealTimers());

const Stack = createNativeStackNavigator();
const ListScreen = ({ children }: PropsWithChildren) => (
  <NavigationContainer>
    <Stack.Navigator>
      <Stack.Screen name="List">{() => children}</Stack.Screen>
    </Stack.Navigator>
  </NavigationContainer>
);

it('moves no row under the finger of somebody who ticks one after the other', () => {
  vi.useFakeTimers();
  const all = ['Eggs', 'Bread', 'Soap'];
  const left = ['Bread', 'Soap'];
  const { result, rerender } = renderHook(({ rows, of }) => useKeptPlaces(rows, of), {
    initialProps: { rows: all, of: 'Groceries' },
    wrapper: ListScreen,
  });
  const pass = (milliseconds: number) => act(() => void vi.advanceTimersByTime(milliseconds));

  act(keepPlaces);
  rerender({ rows: left, of: 'Groceries' });
  pass(2400);
  act(keepPlaces);
  pass(5900);
  expect(result.current).toBe(all);
  pass(100);
  expect(result.current).toBe(left);

  pass(6000);
  act(keepPlaces);
  rerender({ rows: all, of: 'Groceries' });
  pass(2400);
  expect(result.current).toBe(left);
  pass(100);
  expect(result.current).toBe(all);

  act(keepPlaces);
  rerender({ rows: left, of: 'Groceries' });
  act(endTicking);
  expect(result.current).toBe(left);

  act(keepPlaces);
  rerender({ rows: all, of: 'Hardware' });
  expect(result.current).toBe(all);
});

it('shows meanwhile what somebody else has ticked', () => {
  const [eggs, soap] = ['Eggs', 'Soap'].map((key) => ({ id: key, key, status: TaskStatus.pending }));
  expect(withTicks([eggs!, soap!], [soap!])).toEqual([{ ...eggs, status: TaskStatus.complete }, soap]);
});
