import { EventEmitter } from 'node:events';
import { afterEach, expect, test, vi } from 'vitest';
import { keepRunning } from './keepRunning.mjs';

afterEach(() => vi.useRealTimers());

test('a service that crashes starts again, each time a little later, until it says that this is in vain', async () => {
  vi.useFakeTimers({ now: 0 });
  const HOUR = 3600;
  // For so many seconds it runs, and ends like this.
  const runs = [
    [0, 1],
    [0, null],
    [0, 1],
    [HOUR, 1],
    [0, 78],
  ];
  const starts = [];
  const ended = keepRunning(() => {
    const [seconds, code] = runs[starts.length];
    starts.push(Math.floor(Date.now() / 1000));
    const service = new EventEmitter();
    setTimeout(() => service.emit('exit', code), seconds * 1000);
    return service;
  });
  await vi.advanceTimersByTimeAsync(2 * HOUR * 1000);
  expect(await ended).toBe(78);
  expect(starts).toEqual([0, 1, 3, 7, 7 + HOUR + 1]);
});
