import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { act, renderHook } from '@testing-library/react';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { startSending } from '@/core/data/outbox';
import { lettersOf, storeLetter } from '@/core/data/unsent/letters';
import {
  reactiveApolloClient,
  reactiveAuthenticated,
  reactiveCurrentUserId,
  reactiveTokenResponse,
} from '@/core/state/reactiveVariables';
import { TaskStatus } from '@/graphql/operations.generated';
import { askFor, sendTicksFirst, ticks, useDoneToDos } from './ticks';

const { pending, complete } = TaskStatus;
const milk = (status: TaskStatus) => ({
  ...({
    id: 'milk',
    key: 't-milk',
    listId: 'groceries',
    listType: 'ShoppingList',
    taskType: 'Task',
  } as const),
  taskPartialInput: { status },
});

interface Asked {
  variables: { input: { taskPartialInput: { status: TaskStatus } } };
  context: { idempotencyKey: string };
}
const arrived: string[] = [];
const keys = new Set<string>();
let answer: () => Promise<unknown>;

const TIMERS = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] as const;
let people = 0;
beforeAll(() => void vi.useFakeTimers({ toFake: [...TIMERS, 'performance', 'Date'] }));
afterAll(() => {
  vi.useRealTimers();
  reactiveAuthenticated(false);
  reactiveApolloClient(undefined);
});
beforeEach(() => {
  arrived.length = 0;
  keys.clear();
  answer = async () => ({});
  const mutate = ({ variables, context }: Asked) => {
    arrived.push(variables.input.taskPartialInput.status);
    keys.add(context.idempotencyKey);
    return answer();
  };
  reactiveApolloClient({ mutate } as never);
  people += 1;
  reactiveCurrentUserId(`ann${people}`);
  reactiveTokenResponse({ accessToken: 'token', session: `ann${people}` });
  reactiveAuthenticated(true);
  startSending();
});
const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms);

it('never sends what was taken back while it was held', async () => {
  askFor(milk(complete), 500);
  await pass(400);
  askFor(milk(pending), 500);
  await pass(1000);
  expect(arrived).toEqual([]);
  expect(ticks.all()).toEqual([]);
});

it('opens an item only after its tick, and sends nothing twice that is on its way', async () => {
  const line = Promise.withResolvers<unknown>();
  answer = () => line.promise;
  const outcomes: Promise<boolean>[] = [];
  for (const status of [complete, complete, pending, complete, pending]) {
    outcomes.push(askFor(milk(status)));
    await pass(400);
  }
  expect(arrived).toEqual([complete]);
  line.resolve({});
  await pass();
  expect(arrived).toEqual([complete, pending]);
  expect(await Promise.all(outcomes)).toEqual([false, false, false, false, true]);
});

it('counts as done what was ticked without a connection, until the server knows', async () => {
  answer = () => Promise.reject(new TypeError('Failed to fetch'));
  const day = { ...milk(complete), taskPartialInput: { status: complete, instanceStartDate: '2027-05-12' } };
  askFor(day);
  const { result } = renderHook(useDoneToDos);
  expect(result.current).toEqual([]);
  await act(() => pass());
  expect(result.current).toEqual([{ id: 'milk', day: '2027-05-12' }]);
  answer = async () => ({});
  await act(() => pass(5000));
  expect(result.current).toEqual([]);
});

it('saves nothing of what somebody has deleted meanwhile', async () => {
  const errors = [{ message: 'Gone', extensions: { code: 'NOT_FOUND' } }];
  answer = () => Promise.reject(new CombinedGraphQLErrors({ errors }));
  const isSaved = askFor(milk(complete));
  await pass();
  expect([arrived, ticks.all(), await isSaved]).toEqual([[complete], [], false]);
});

it('lets what is done to a whole list wait for its ticks, and fail when one is late', async () => {
  const outcome = vi.fn();
  const sendFirst = () =>
    void sendTicksFirst('groceries').then(
      () => outcome('sent'),
      () => outcome('late'),
    );
  const line = Promise.withResolvers<unknown>();
  answer = () => line.promise;
  askFor(milk(complete), 500);
  sendFirst();
  await pass(4000);
  expect([arrived, outcome.mock.calls]).toEqual([[complete], []]);
  await pass(2000);
  expect(outcome).toHaveBeenLastCalledWith('late');
  sendFirst();
  line.resolve({});
  await pass(100);
  expect(outcome).toHaveBeenLastCalledWith('sent');
});

it('sends ticks that an earlier version has left, with their keys', async () => {
  const input = {
    listType: 'ShoppingList',
    change: [{ id: 'milk', key: 't-milk', type: 'task', status: pending }, 'groceries', false],
    idempotencyKey: 'once',
  };
  const letter = { id: 'milk t-milk', kind: 'tick', lane: 'tick groceries', place: 1, input };
  storeLetter({ ...letter, state: 'waiting' });
  startSending();
  await pass();
  expect([arrived, [...keys]]).toEqual([[complete], ['once']]);
  expect(lettersOf('tick')).toEqual([]);
});
