import { afterEach, expect, test, vi } from 'vitest';
import { change, checkTime, withTimeLimit } from './timeLimit.ts';

afterEach(() => vi.restoreAllMocks());

test('a change may take long and still has its answer; no further one begins late', () => {
  let ms = 0;
  vi.spyOn(performance, 'now').mockImplementation(() => ms);
  vi.spyOn(process, 'cpuUsage').mockImplementation((before) => ({
    user: ms * 1000 - (before?.user ?? 0),
    system: 0,
  }));
  withTimeLimit(() => {
    change(() => {
      ms = 4000;
    });
    expect(checkTime).not.toThrow();
    expect(() => change(() => {})).toThrow('too much');
    ms = 8000;
    expect(checkTime).toThrow('too much');
  });
  expect(checkTime).not.toThrow();
});
