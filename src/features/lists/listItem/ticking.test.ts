import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { keepPlaces, useKeptPlaces } from './ticking';

afterEach(() => void vi.useRealTimers());

it('moves no row under the finger of somebody who ticks one after the other', () => {
  vi.useFakeTimers();
  const all = ['Eggs', 'Bread', 'Soap'];
  const left = ['Bread', 'Soap'];
  const { result, rerender } = renderHook(({ rows, of }) => useKeptPlaces(rows, of), {
    initialProps: { rows: all, of: 'Groceries' },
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
  rerender({ rows: left, of: 'Hardware' });
  expect(result.current).toBe(left);
});
