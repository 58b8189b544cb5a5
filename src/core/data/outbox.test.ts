import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { firstValueFrom } from 'rxjs';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import {
  reactiveAuthenticated,
  reactiveCurrentUserId,
  reactiveTokenResponse,
} from '@/core/state/reactiveVariables';
import { inOneTab } from '@/platform/storage/inOneTab';
import { changes, tellAnswer, tellChange, tellFailure } from './changes';
import { outbox, startSending } from './outbox';
import { isStored } from './unsent/letters';

/** What the server does with each try, in turn; after that it takes everything. */
const answers: (() => unknown)[] = [];
const tries: string[] = [];
const box = outbox<string>('trial', {
  finish: (text) => (text === 'half' ? undefined : `${text}!`),
  async send(text, id) {
    tries.push(`${id} ${text}`);
    await Promise.resolve();
    await answers.shift()?.();
  },
});

const TIMERS = ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] as const;

const lost = () => {
  // As for every mutation, whatever comes of it.
  tellChange();
  return Promise.reject(new TypeError('Failed to fetch'));
};
const refused = () => Promise.reject(new CombinedGraphQLErrors({ errors: [{ message: 'No' }] }));
const states = () => box.all().map(({ id, state }) => `${id} ${state}`);

function signIn(person: string): void {
  reactiveTokenResponse({ accessToken: 'token', session: `${person} ${performance.now()}` });
  reactiveAuthenticated(true);
}
function begin(person: string): void {
  signIn(person);
  reactiveCurrentUserId(person);
  startSending();
}

/** As another tab does: its store is this one's, and this one hears of it. */
function inAnotherTab(id: string, change: (letter: Record<string, unknown>) => object | undefined): void {
  const key = Object.keys(localStorage).find((name) => name.endsWith(`trial-${id}`)) ?? '';
  const changed = change(JSON.parse(localStorage.getItem(key) ?? ''));
  if (changed) localStorage.setItem(key, JSON.stringify(changed));
  else localStorage.removeItem(key);
  window.dispatchEvent(new StorageEvent('storage', { key }));
}

beforeAll(async () => {
  // What failed in another file may still wait for its next try.
  const nextTry = firstValueFrom(changes);
  tellFailure();
  await nextTry;
  vi.useFakeTimers({ toFake: [...TIMERS, 'performance', 'Date'] });
});
afterAll(() => void vi.useRealTimers());

let people = 0;
beforeEach(() => {
  tellAnswer();
  localStorage.clear();
  answers.length = 0;
  tries.length = 0;
  people += 1;
  begin(`ann${people}`);
});
const pass = (ms = 0) => vi.advanceTimersByTimeAsync(ms);

it.each<[string, () => unknown, string[], string[]]>([
  ['sends in the order of typing', () => undefined, ['a one', 'b two'], []],
  ['tries again after a lost answer, with the same key', lost, ['a one', 'a one', 'b two'], []],
  ['keeps what is refused for the person, and goes on', refused, ['a one', 'b two'], ['a refused']],
  [
    'sends again what was changed meanwhile',
    () => void box.send('ONE', 'a'),
    ['a one', 'a ONE', 'b two'],
    [],
  ],
  ['forgets what was taken back meanwhile', () => box.takeBack('a'), ['a one', 'b two'], []],
  ['leaves out what another tab has sent', () => inAnotherTab('b', () => undefined), ['a one'], []],
  [
    'sends what another tab has changed',
    () => inAnotherTab('b', (letter) => ({ ...letter, input: 'TWO' })),
    ['a one', 'b TWO'],
    [],
  ],
])('%s', async (_, answer, expectedTries, left) => {
  answers.push(answer);
  box.send('one', 'a');
  box.send('two', 'b');
  await pass(5000);
  expect(tries).toEqual(expectedTries);
  expect(states()).toEqual(left);
  expect(Object.keys(localStorage).filter((key) => key.includes('outbox'))).toHaveLength(left.length);
});

it('tries again what was refused, behind the others', async () => {
  answers.push(refused);
  box.send('one', 'a');
  await pass();
  expect(box.all()[0]?.refusal).toBe('No');
  box.send('two', 'b');
  box.send('one', 'a');
  await pass();
  expect(tries).toEqual(['a one', 'b two', 'a one']);
});

it('keeps a draft until it is handed over', async () => {
  box.keep('on', 'a');
  tellChange();
  await pass(100);
  expect(states()).toEqual(['a draft']);
  box.send('one', 'a');
  await pass();
  expect(tries).toEqual(['a one']);
});

it('finishes what was being typed in a page once that is closed, and no sooner', async () => {
  const end = Promise.withResolvers<void>();
  inOneTab('other', () => end.promise);
  box.keep('one', 'a');
  box.keep('half', 'b');
  box.keep('two', 'c');
  for (const id of ['a', 'b']) inAnotherTab(id, (letter) => ({ ...letter, page: 'other' }));
  await pass(5000);
  begin(reactiveCurrentUserId() ?? '');
  await pass(5000);
  expect(tries).toEqual([]);
  end.resolve();
  await pass(1000);
  expect(tries).toEqual(['a one!']);
  expect(states()).toEqual(['b draft', 'c draft']);
});

it('does not hurry without a connection, and never rests for good', async () => {
  answers.push(...Array(50).fill(lost));
  box.send('one', 'a');
  await pass(60_000);
  expect(tries.length).toBeGreaterThan(3);
  expect(tries.length).toBeLessThan(9);
});

it('sends the letters of a person in their own session only', async () => {
  const ann = reactiveCurrentUserId() ?? '';
  answers.push(lost);
  box.send('one', 'a');
  await pass();
  reactiveAuthenticated(false);
  await pass(60_000);
  signIn('bob');
  tellChange();
  await pass(100);
  begin('bob');
  await pass(60_000);
  expect(tries).toEqual(['a one']);
  expect(box.all()).toEqual([]);
  begin(ann);
  await pass();
  expect(tries).toEqual(['a one', 'a one']);
});

it('tries less and less often what fails although the line works, also when the clock was put back', async () => {
  const failing = () => {
    tellAnswer();
    return lost();
  };
  answers.push(failing);
  box.send('one', 'a');
  await pass();
  vi.setSystemTime(Date.now() - 3_600_000);
  answers.push(...Array(100).fill(failing));
  const answering = setInterval(tellAnswer, 100);
  await pass(60_000);
  clearInterval(answering);
  expect(tries.length).toBeGreaterThan(4);
  expect(tries.length).toBeLessThan(10);
  expect(box.all()).toMatchObject([{ isStuck: true }]);
  box.takeBack('a');
  box.send('two', 'b');
  answers.length = 0;
  await pass();
  expect(states()).toEqual([]);
});

it('sends what finds no room in the store too, and knows that it would not outlive the app', async () => {
  const store = vi.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  answers.push(lost, lost);
  box.send('one', 'a');
  box.send('two', 'b');
  await pass();
  expect(box.all().map(isStored)).toEqual([false, false]);
  store.mockRestore();
  // Somebody has made room: the next try stores both, though it fails as well.
  await pass(1100);
  expect(tries).toHaveLength(2);
  expect(box.all().map(isStored)).toEqual([true, true]);
  await pass(5000);
  expect(tries).toEqual(['a one', 'a one', 'a one', 'b two']);
});

it('leaves out what it cannot read', async () => {
  const person = `eve${people}`;
  localStorage.setItem(`tarvo-${person}-outbox-trial-broken`, '{"id":');
  begin(person);
  box.send('one', 'a');
  await pass();
  expect(tries).toEqual(['a one']);
});
