import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { reactiveCalendarItemBottomSheetHeight } from '@/core/state/reactiveVariables';
import { useOpeningScroll } from './useOpeningScroll';

afterEach(() => void vi.useRealTimers());

const Stack = createNativeStackNavigator();
const scroll = vi.fn();

function View() {
  const { onMove } = useOpeningScroll(scroll);
  return <Text onPress={() => [0, 500].forEach(onMove)}>Look elsewhere</Text>;
}

function openView() {
  vi.useFakeTimers({ now: new Date(2027, 4, 12, 8, 50) });
  scroll.mockClear();
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="View" component={View} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

it('looks again soon after it has opened, unless details are open by then', () => {
  openView();
  act(() => void vi.advanceTimersByTime(1000));
  expect(scroll).toHaveBeenCalledTimes(2);
  cleanup();
  openView();
  reactiveCalendarItemBottomSheetHeight(300);
  act(() => void vi.advanceTimersByTime(1000));
  expect(scroll).toHaveBeenCalledTimes(1);
});

it('goes on with the hours, but leaves alone whoever has just looked at others', () => {
  openView();
  const scrollsIn = (minutes: number) => {
    scroll.mockClear();
    act(() => void vi.advanceTimersByTime(minutes * 60_000));
    return scroll.mock.calls.length;
  };
  scrollsIn(5);
  expect(scrollsIn(10)).toBe(1);
  expect(scrollsIn(50)).toBe(0);
  fireEvent.click(screen.getByText('Look elsewhere'));
  expect(scrollsIn(10)).toBe(0);
  expect(scrollsIn(60)).toBe(1);
});
