import { expect, test } from 'vitest';
import type { ChatMessage } from './chatTypes';
import { type Known, listOf, mergeMessages, type Task, withTasks } from './mergeMessages';

const message = (id: string, number: number, rest: Partial<ChatMessage> = {}): ChatMessage => ({
  id,
  number,
  change: number,
  thread: null,
  personId: 'ann',
  text: id,
  attachments: [],
  reactions: [],
  replies: 0,
  sentAt: '2027-05-12T10:00:00Z',
  edited: false,
  deleted: false,
  ...rest,
});
const nothing: Known = new Map();
const task = (rest: object) => ({ chatId: 'c', ...rest }) as Task;
const send = (messageId: string, rest: object = {}) =>
  task({ kind: 'send', messageId, text: messageId, attachments: [], thread: null, sentAt: '', ...rest });
const texts = (known: Known, oldest = 0) => listOf(known, null, oldest).map(({ text }) => text);

test.each<[string, ChatMessage[][], string[]]>([
  ['the channel is faster than the answer', [[message('a', 1)], [message('a', 1)]], ['a']],
  [
    'an edit arrives before its message',
    [[message('a', 1, { change: 3, text: 'new' })], [message('a', 1)]],
    ['new'],
  ],
  ['messages arrive in another order', [[message('b', 2)], [message('a', 1)]], ['a', 'b']],
  [
    'the clock of somebody is wrong',
    [[message('a', 1, { sentAt: '2030-01-01T00:00:00Z' }), message('b', 2)]],
    ['a', 'b'],
  ],
  ['replies come with the others', [[message('a', 1), message('b', 2, { thread: 'a' })]], ['a']],
])('%s', (_, arrivals, expected) => {
  expect(texts(arrivals.reduce<Known>(mergeMessages, nothing))).toEqual(expected);
});

test('an older message that was changed stays out of sight until the list reaches it', () => {
  const known = mergeMessages(nothing, [message('old', 2, { change: 9 }), message('a', 7)]);
  expect(texts(known, 7)).toEqual(['a']);
  expect(texts(known, 1)).toEqual(['old', 'a']);
});

test('what is on its way stands last in its order, once, also when the server has it already', () => {
  const tasks = [send('x'), send('y'), task({ kind: 'edit', messageId: 'y', text: 'why' })];
  const known = mergeMessages(nothing, [message('a', 5)]);
  expect(texts(withTasks(known, tasks, 'ann'))).toEqual(['a', 'x', 'why']);
  const arrived = mergeMessages(known, [message('x', 6), message('b', 7)]);
  const shown = listOf(withTasks(arrived, tasks, 'ann'), null, 0);
  expect(shown.map(({ text, state }) => [text, state])).toEqual([
    ['a', undefined],
    ['x', undefined],
    ['b', undefined],
    ['why', 'waiting'],
  ]);
});

test('a reaction is given once and taken back', () => {
  const known = mergeMessages(nothing, [
    message('a', 1, { reactions: [{ personId: 'bob', kind: 'heart' }] }),
  ]);
  const react = (isGiven: boolean) => task({ kind: 'react', messageId: 'a', reaction: 'heart', isGiven });
  const countAfter = (...tasks: Task[]) => withTasks(known, tasks, 'ann').get('a')?.reactions.length;
  expect([countAfter(react(true), react(true)), countAfter(react(true), react(false))]).toEqual([2, 1]);
});
