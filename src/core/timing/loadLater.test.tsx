import { act, render, screen } from '@testing-library/react';
import { Suspense } from 'react';
import { expect, it, vi } from 'vitest';
import { loadLater } from './loadLater';

it('shows a component whose file could not be loaded at first', async () => {
  vi.useFakeTimers();
  const load = vi.fn(async () => ({ City: () => 'Berlin' })).mockRejectedValueOnce(new Error('Offline'));
  const { City } = loadLater(load);

  render(
    <Suspense fallback="Loading">
      <City />
    </Suspense>,
  );
  expect(screen.getByText('Loading')).toBeTruthy();
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(screen.getByText('Berlin')).toBeTruthy();
  vi.useRealTimers();
});
