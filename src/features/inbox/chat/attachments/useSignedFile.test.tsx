import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { tellChange } from '@/core/data/changes';
import { useSignedFile } from './useSignedFile';

afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('a file is found as soon as the connection is back, and stays within reach', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const answer = vi.fn().mockRejectedValueOnce(new Error('offline'));
  for (const signed_url of ['first', 'second', 'third'])
    answer.mockImplementationOnce(async () => Response.json({ signed_url }));
  vi.stubGlobal('fetch', answer);
  const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

  const { result } = renderHook(() => useSignedFile('photo'));
  await pass(1000);
  expect(result.current).toBeUndefined();
  tellChange();
  await pass(1000);
  expect(result.current).toBe('first');
  for (const later of ['second', 'third']) {
    await pass(7 * 60 * 60 * 1000);
    expect(result.current).toBe(later);
  }
});
