import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import { openSheets } from '@/design/sheets/openSheets';
import { TaskStatus } from '@/graphql/operations.generated';
import { newKeyOf } from '../quickAdd/newRow';
import { endStandstill, inStandingOrder, standStill, standWhileOffered, useStandstill } from './standstill';

afterEach(() => void vi.useRealTimers());

const { pending, complete } = TaskStatus;
const rowsOf = (names: string) =>
  names
    .split(' ')
    .map((name) => ({ key: name.replace('*', ''), status: name.endsWith('*') ? complete : pending }));
const typed = newKeyOf('butter');

it.each([
  [
    'what has left is ticked, also with its header',
    'section-title-1 eggs milk',
    'milk',
    'section-title-1 eggs* milk',
  ],
  [
    'what others add comes last, without a header',
    'eggs milk',
    'soap eggs section-title-1 salt milk',
    'eggs milk soap salt',
  ],
  ['others open again what they have ticked', 'eggs* milk', 'eggs milk', 'eggs milk'],
  ['what is typed comes where it belongs', 'eggs milk', `eggs ${typed} milk`, `eggs ${typed} milk`],
  ['what was typed and taken back goes', `${typed} eggs`, 'eggs', 'eggs'],
  [
    'the saved item takes the place of what was typed',
    `${typed} eggs milk`,
    'eggs milk butter',
    'butter eggs milk',
  ],
  [
    'the saved item is there once, also if it was read before its answer came',
    `${typed} eggs butter`,
    'eggs butter',
    'butter eggs',
  ],
])('%s', (_, shown, answer, expected) => {
  const saved = answer.includes('butter') ? { [typed]: { status: pending, key: 'butter' } } : {};
  const rows = rowsOf(answer);
  expect(inStandingOrder(rowsOf(shown), { rows, hasMore: false }, saved)).toEqual(rowsOf(expected));
});

it('ticks no row that has only slipped off the last page, and keeps one open that was opened again', () => {
  const answer = { rows: rowsOf('soap eggs milk'), hasMore: true };
  expect(inStandingOrder(rowsOf('eggs salt milk tea'), answer)).toEqual(rowsOf('eggs salt* milk tea soap'));
  const opened = { salt: { status: pending, key: 'salt' } };
  expect(inStandingOrder(rowsOf('eggs salt* milk'), answer, opened)).toEqual(rowsOf('eggs salt milk soap'));
});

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
  const { result, rerender } = renderHook(
    ({ names, of }) => useStandstill({ rows: rowsOf(names), hasMore: false }, of),
    { initialProps: { names: 'eggs milk soap', of: 'Groceries' }, wrapper: ListScreen },
  );
  const pass = (milliseconds: number) => act(() => void vi.advanceTimersByTime(milliseconds));
  const expectRows = (names: string) => expect(result.current).toEqual(rowsOf(names));

  act(() => standStill());
  rerender({ names: 'milk soap', of: 'Groceries' });
  pass(2400);
  act(() => standStill());
  rerender({ names: 'tea soap', of: 'Groceries' });
  pass(5900);
  expectRows('eggs* milk* soap tea');
  pass(100);
  expectRows('tea soap');

  pass(6000);
  act(() => standStill());
  rerender({ names: 'soap', of: 'Groceries' });
  pass(2400);
  expectRows('tea* soap');
  pass(100);
  expectRows('soap');

  pass(6000);
  act(() => standStill());
  rerender({ names: 'tea', of: 'Groceries' });
  pass(700);
  act(standWhileOffered);
  pass(2900);
  expectRows('soap* tea');
  pass(100);
  expectRows('tea');

  const ends = [
    () => endStandstill(),
    () => openSheets.write(0),
    () => rerender({ names: 'tea', of: 'Hardware' }),
  ];
  for (const end of ends) {
    rerender({ names: 'soap tea', of: 'Groceries' });
    act(() => standStill());
    rerender({ names: 'tea', of: 'Groceries' });
    expectRows('soap* tea');
    act(end);
    expectRows('tea');
  }
});
