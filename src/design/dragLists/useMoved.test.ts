import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { placeInRows } from './cellLayout';
import { useMoved } from './useMoved';

it('takes no press for what has just come to where another entry lay, also from out of sight', () => {
  vi.useFakeTimers();
  const lay = (names: string) =>
    placeInRows(names.split(' '), () => 68, { numColumns: 1, itemWidth: 390, itemHeight: 68 });
  const { result, rerender } = renderHook(({ names }) => useMoved(lay(names)), {
    initialProps: { names: 'eggs milk soap' },
  });
  const moved = () => ['eggs', 'soap', 'tea'].filter(result.current);
  rerender({ names: 'eggs soap tea' });
  act(() => void vi.advanceTimersByTime(390));
  expect(moved()).toEqual(['soap', 'tea']);
  // Drawn anew at the same places, they come to rest all the same.
  rerender({ names: 'eggs soap tea' });
  act(() => void vi.advanceTimersByTime(10));
  expect(moved()).toEqual([]);
  // Where the last one was pushed to, there was nothing.
  rerender({ names: 'eggs soap milk tea' });
  expect(moved()).toEqual([]);
  vi.useRealTimers();
});
