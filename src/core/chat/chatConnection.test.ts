import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { tellChange } from '@/core/data/changes';
import { configureChat, disconnectUser, getChannel, reactiveChatStatus } from './chatConnection';

const answer = vi.fn<typeof fetch>();
const chat = (id: string) => ({ id, people: [], read: {} });

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', answer);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  disconnectUser();
  answer.mockReset();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

test('four tries, and new ones as soon as the connection is back', async () => {
  answer.mockRejectedValue(new Error('offline'));
  configureChat({ id: 'ann' });
  await vi.advanceTimersByTimeAsync(6000);
  await configureChat({ id: 'ann' });
  expect([answer.mock.calls.length, reactiveChatStatus()]).toEqual([4, 'disconnected']);
  answer.mockImplementation(async () => Response.json([]));
  tellChange();
  await vi.advanceTimersByTimeAsync(100);
  expect(reactiveChatStatus()).toBe('connected');
});

test('the connection brings the first chat, which is not asked for again and is forgotten with its person', async () => {
  answer.mockImplementation(async () => Response.json([chat('home')]));
  await configureChat({ id: 'ann' }, 'home');
  const found = await getChannel('home');
  expect(found?.id).toBe('home');
  expect(await getChannel('home')).toBe(found);
  expect(answer).toHaveBeenCalledTimes(1);
  await configureChat({ id: 'bob' });
  expect(await getChannel('home')).not.toBe(found);
});

test('a chat that was closed to somebody is found once they are let in', async () => {
  answer.mockImplementationOnce(async () => Response.json([]));
  await configureChat({ id: 'ann' }, 'home');
  answer.mockImplementation(async () => Response.json([chat('home')]));
  expect((await getChannel('home'))?.id).toBe('home');
});

test('a connection that was still under way at the logout is dropped', async () => {
  let answerNow = () => {};
  answer.mockImplementation(
    () =>
      new Promise((resolve) => {
        answerNow = () => resolve(Response.json([]));
      }),
  );
  const connecting = configureChat({ id: 'ann' });
  await vi.advanceTimersByTimeAsync(0);
  disconnectUser();
  answerNow();
  await connecting;
  expect(reactiveChatStatus()).toBe('disconnected');
});
