import { afterEach, expect, test, vi } from 'vitest';
import { startSending } from '@/core/data/outbox';
import { reactiveAuthenticated } from '@/core/state/reactiveVariables';
import { Chat } from './Chat';
import type { ChatMessage } from './chatTypes';

afterEach(() => vi.unstubAllGlobals());

const message = (id: string, number: number) =>
  ({ id, number, change: number, thread: null, personId: null, text: id }) as ChatMessage;

test('what is said and read while an answer is on its way is asked for as well', async () => {
  const said = [message('first', 1)];
  let line = Promise.resolve();
  const request = vi.fn(async () => {
    const number = said.length;
    const roster = { people: [{ id: 'bob' }], read: { bob: number } };
    const answer = Response.json({ messages: said, news: [], hasOlder: false, number, ...roster });
    await line;
    return answer;
  });
  vi.stubGlobal('fetch', request);
  const chat = new Chat({ id: 'home', people: [], read: {} }, 'ann');
  for (const next of ['second', 'third']) {
    request.mockClear();
    const slow = Promise.withResolvers<void>();
    line = slow.promise;
    const asked = chat.catchUp();
    await expect.poll(() => request).toHaveBeenCalled();
    said.push(message(next, said.length + 1));
    const askedAgain = chat.catchUp();
    slow.resolve();
    await Promise.all([asked, askedAgain]);
    expect(chat.messages().at(-1)?.id).toBe(next);
    expect(chat.read()).toEqual({ bob: said.length });
    expect([...chat.people().keys()]).toEqual(['bob']);
  }
});

test('a reply stays unread until its thread was on screen, whatever is read in the chat', async () => {
  const reply = { ...message('reply', 2), thread: 'first', personId: 'bob' };
  const messages = [message('first', 1), message('last', 3)];
  const read = vi.fn();
  reactiveAuthenticated(true);
  startSending();
  vi.stubGlobal('fetch', async (_: string, { body }: RequestInit) => {
    if (body) read(JSON.parse(String(body)).number);
    return Response.json({ messages, news: [reply], hasOlder: false, number: 3 });
  });
  const people = [{ id: 'bob', firstName: 'Bob', lastName: null, avatarUrl: null }];
  const chat = new Chat({ id: 'home', people, read: {} }, 'ann');
  await chat.catchUp();
  chat.markRead(3);
  expect(chat.threadsWithNews().map(({ id }) => id)).toEqual(['first']);
  chat.markRead(2, 'first');
  expect(chat.threadsWithNews()).toEqual([]);
  await expect.poll(() => read.mock.calls).toEqual([[1], [3]]);
});
