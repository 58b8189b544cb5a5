import { renderHook } from '@testing-library/react';
import { expect, it } from 'vitest';
import { useFuse } from './useFuse';

const people = [
  { firstName: 'Zoë', emails: ['z@example.com'] },
  { firstName: 'Łukasz', emails: ['bear-hunter@example.com'] },
];

it.each([
  ['lukasz', ['firstName'], people[1]],
  ['bearhunter', ['emails'], people[1]],
  ['zoe\u0308', ['firstName'], people[0]],
])('"%s" finds a record, however it is written there', (text, keys, found) => {
  const { result } = renderHook(() => useFuse(people, keys, 0.5));
  expect(result.current.search(text, 1)).toEqual([{ item: found }]);
});

it('offers names as they were written', () => {
  const names = ['Café keys', 'Wi-Fi password'];
  const { result } = renderHook(() => useFuse(names));
  expect(result.current.search('wifi', 1)).toEqual([{ item: 'Wi-Fi password' }]);
});
