import { act, render, screen } from '@testing-library/react';
import { Suspense } from 'react';
import { expect, it, vi } from 'vitest';
import { loadLater } from './loadLater';

it('waits for the file of a component as long as there is no connection', async () => {
  vi.useFakeTimers();
  const offline = () => Promise.reject(new TypeError('Failed to fetch'));
  const network = vi.spyOn(globalThis, 'fetch').mockImplementation(offline);
  const load = vi.fn<() => Promise<{ City: () => string }>>(offline);
  const { City } = loadLater(load);

  render(
    <Suspense fallback="Loading">
      <City />
    </Suspense>,
  );
  await act(() => vi.advanceTimersByTimeAsync(600_000));
  expect(screen.getByText('Loading')).toBeTruthy();
  load.mockImplementation(async () => ({ City: () => 'Berlin' }));
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(screen.getByText('Berlin')).toBeTruthy();
  network.mockRestore();
  vi.useRealTimers();
});
