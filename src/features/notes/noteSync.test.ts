import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createNoteSync, type NoteText, type UnsavedText } from './noteSync';

let sent: NoteText[];
let shown: string[];
let answers: (() => Promise<number>)[];
let kept: UnsavedText | undefined;
const failures = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  [sent, shown, answers] = [[], [], []];
  kept = undefined;
  failures.mockClear();
});
afterEach(() => void vi.useRealTimers());

/** A note of version 1 that says "a", open in an editor. */
async function open() {
  const sync = createNoteSync(
    {
      save: async (text) => {
        sent.push(text);
        return answers.shift()?.() ?? text.version + 1;
      },
      show: async (body, before) => {
        shown.push(body);
        return before === undefined ? body : `${body} and mine`;
      },
      keep: (text) => {
        kept = text;
      },
      onFailure: failures,
    },
    kept,
  );
  sync.read({ version: 1, body: 'a', isTheirs: true });
  await pass(0);
  return sync;
}
const lost = () => Promise.reject(new TypeError('Failed to fetch'));
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const bodies = () => sent.map(({ version, body }) => `${version} ${body}`);

it('saves once typing pauses, over the newest version, and nothing that is known', async () => {
  const sync = await open();
  sync.type('a');
  await pass(500);
  sync.type('ab');
  await pass(400);
  sync.type('abc');
  await pass(500);
  sync.read({ version: 2, body: 'abc', isTheirs: true });
  sync.type('abcd');
  await pass(500);
  expect(bodies()).toEqual(['1 abc', '2 abcd']);
  expect(shown).toEqual(['a']);
});

it('shows what others write, sends it back to nobody, and goes on with what is typed then', async () => {
  const sync = await open();
  answers.push(lost);
  sync.type('mine');
  await pass(500);
  sync.read({ version: 2, body: 'theirs', isTheirs: true });
  await pass(5000);
  expect([bodies(), shown]).toEqual([['1 mine'], ['a', 'theirs']]);
  expect(failures).toHaveBeenLastCalledWith(undefined);
  sync.type('theirs and mine');
  await pass(500);
  expect(bodies()).toEqual(['1 mine', '2 theirs and mine']);
});

it('sends what is typed during a save after it, and takes what came meanwhile only if it is newer', async () => {
  const sync = await open();
  let answer = (_version: number) => {};
  answers.push(() => new Promise((resolve) => (answer = resolve)));
  sync.type('b');
  await pass(500);
  sync.type('bc');
  sync.read({ version: 2, body: 'b', isTheirs: true });
  await pass(500);
  answer(2);
  await pass(500);
  expect(bodies()).toEqual(['1 b', '2 bc']);
  expect(shown).toEqual(['a']);
});

it('tries again without a connection, and not what the server refuses', async () => {
  const sync = await open();
  answers.push(lost);
  sync.type('b');
  await pass(500);
  expect(failures).toHaveBeenLastCalledWith(expect.any(TypeError));
  await pass(5000);
  expect(bodies()).toEqual(['1 b', '1 b']);
  expect(failures).toHaveBeenLastCalledWith(undefined);

  answers.push(() => Promise.reject(new CombinedGraphQLErrors({ errors: [{ message: 'No' }] })));
  sync.type('c');
  await pass(10_000);
  expect(sent).toHaveLength(3);
});

it('goes on with what is typed when only the name or the folder was changed, or its own answer was lost', async () => {
  const sync = await open();
  sync.type('ab');
  sync.read({ version: 2, body: 'a', isTheirs: true });
  await pass(500);
  answers.push(lost);
  sync.type('abc');
  await pass(500);
  sync.type('abcd');
  sync.read({ version: 4, body: 'abc', isTheirs: true });
  await pass(500);
  expect(bodies()).toEqual(['2 ab', '3 abc', '4 abcd']);
  expect(shown).toEqual(['a']);
});

it('sends after a restart what the server never got, unless somebody has written since', async () => {
  answers.push(lost);
  const sync = await open();
  sync.type('b');
  await pass(500);
  sync.end();

  const again = await open();
  await pass(0);
  expect([bodies(), shown, kept]).toEqual([['1 b', '1 b'], ['a', 'b'], undefined]);
  again.end();

  kept = { version: 0, body: 'c', before: '' };
  await open();
  await pass(500);
  expect([shown.at(-1), kept]).toEqual(['a', undefined]);
});

it('keeps what one person writes on two devices at once, also when the server refuses the later save', async () => {
  const sync = await open();
  answers.push(() => Promise.reject(new CombinedGraphQLErrors({ errors: [{ message: 'Changed' }] })));
  sync.type('mine');
  await pass(500);
  sync.read({ version: 2, body: 'theirs', isTheirs: false });
  await pass(500);
  expect(bodies()).toEqual(['1 mine', '2 theirs and mine']);
  expect([kept, failures.mock.lastCall]).toEqual([undefined, [undefined]]);
});

it('shows the text that somebody else takes back to what it was before', async () => {
  const sync = await open();
  sync.type('ab');
  await pass(500);
  sync.read({ version: 2, body: 'ab', isTheirs: false });
  sync.read({ version: 3, body: 'a', isTheirs: true });
  await pass(500);
  expect(shown).toEqual(['a', 'a']);
});
