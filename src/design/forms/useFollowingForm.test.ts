import { act, renderHook } from '@testing-library/react';
import { expect, it } from 'vitest';
import { useFollowingForm } from './useFollowingForm';

it('keeps who was added to a list here when somebody else adds and takes out others', () => {
  const begin = (people: string[]) => useFollowingForm({ values: { name: 'Trip', people } });
  const { result, rerender } = renderHook(begin, { initialProps: ['Ann', 'Bob'] });
  act(() => result.current.setValue('people', ['Ann', 'Bob', 'Cleo'], { shouldDirty: true }));
  rerender(['Bob', 'Dan']);
  expect(result.current.getValues()).toEqual({ name: 'Trip', people: ['Bob', 'Dan', 'Cleo'] });
});
