import { afterAll, beforeAll, expect, it, vi } from 'vitest';
// The phone's, not the browser's.
import { writeSoon } from './writeSoon.ts';

beforeAll(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
afterAll(() => void vi.useRealTimers());

it('writes after a pause or before the system may end the app, once, and not what was taken back', () => {
  const written: string[] = [];
  writeSoon(() => written.push('paused'));
  writeSoon(() => written.push('taken back'))();
  expect(written).toEqual([]);
  vi.advanceTimersByTime(300);
  expect(written).toEqual(['paused']);
  writeSoon(() => written.push('left'));
  document.dispatchEvent(new Event('visibilitychange'));
  expect(written).toEqual(['paused', 'left']);
  vi.advanceTimersByTime(300);
  expect(written).toEqual(['paused', 'left']);
});
