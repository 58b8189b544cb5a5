import { act, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { loadLater } from './loadLater';
import { WaitForCode } from './WaitForCode';

it('waits for the file of a component as long as there is no connection', async () => {
  vi.useFakeTimers();
  const offline = () => Promise.reject(new TypeError('Failed to fetch'));
  const network = vi.spyOn(globalThis, 'fetch').mockImplementation(offline);
  const load = vi.fn<() => Promise<{ City: () => string }>>(offline);
  const { City } = loadLater(load);

  render(
    <WaitForCode fallback="Loading">
      <City />
    </WaitForCode>,
  );
  await act(() => vi.advanceTimersByTimeAsync(600_000));
  expect(screen.getByText('Loading')).toBeTruthy();
  load.mockImplementation(async () => ({ City: () => 'Berlin' }));
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(screen.getByText('Berlin')).toBeTruthy();
  network.mockRestore();
  vi.useRealTimers();
});

it('shows a component as soon as its file is there', async () => {
  const file = Promise.withResolvers<{ River: () => string }>();
  const { River } = loadLater(() => file.promise);
  render(
    <WaitForCode fallback="Loading">
      <River />
    </WaitForCode>,
  );
  await screen.findByText('Loading');
  const start = performance.now();
  file.resolve({ River: () => 'Spree' });
  await screen.findByText('Spree', undefined, { interval: 10 });
  expect(performance.now() - start).toBeLessThan(250);
});
