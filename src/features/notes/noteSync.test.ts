import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { chance } from '@/testing/chance';
import { household } from '../../../backend/household.ts';
import { createNoteSync, type NoteText, type SaveAnswer, type SentText, type UnsavedText } from './noteSync';

let sent: string[];
let shown: string[];
let answers: (() => Promise<SaveAnswer>)[];
let kept: UnsavedText | undefined;
let isTaken = false;
let editor: (body: string) => Promise<string | null>;
const failures = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  [sent, shown, answers] = [[], [], []];
  kept = undefined;
  isTaken = false;
  editor = async (body) => body;
  failures.mockClear();
});
afterEach(() => void vi.useRealTimers());

const keep = (text: UnsavedText | undefined) => {
  kept = text;
  isTaken = false;
};

/** A note of version 1 that says "a", open in an editor. */
async function open() {
  const sync = createNoteSync({
    save: async ({ body }, version) => {
      sent.push(`${version} ${body}`);
      return answers.shift()?.() ?? { isSaved: true, note: { version: version + 1, body } };
    },
    show: (body) => {
      shown.push(body);
      return editor(body);
    },
    keep,
    wasSent: () => isTaken,
    takeUp: () => kept,
    onFailure: failures,
  });
  sync.read({ version: 1, body: 'a' });
  await pass(0);
  return sync;
}
const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);
const lost = () => Promise.reject(new TypeError('Failed to fetch'));
const refused = () => Promise.reject(new CombinedGraphQLErrors({ errors: [{ message: 'No' }] }));
const tooLate = (body: string) => async () => ({ isSaved: false, note: { version: 2, body } });

it('saves once typing pauses, over the newest version, and nothing that is known', async () => {
  const sync = await open();
  sync.type('a');
  await pass(500);
  sync.type('ab');
  await pass(400);
  sync.type('abc');
  await pass(500);
  sync.read({ version: 2, body: 'abc' });
  sync.type('abcd');
  await pass(500);
  expect(sent).toEqual(['1 abc', '2 abcd']);
  expect(shown).toEqual(['a']);
});

it('sends what is typed during a save after it, and takes what came meanwhile only if it is newer', async () => {
  const sync = await open();
  const answer = Promise.withResolvers<SaveAnswer>();
  answers.push(() => answer.promise);
  sync.type('b');
  await pass(500);
  sync.type('bc');
  sync.read({ version: 2, body: 'b' });
  await pass(500);
  answer.resolve({ isSaved: true, note: { version: 2, body: 'b' } });
  await pass(500);
  expect(sent).toEqual(['1 b', '2 bc']);
  expect(shown).toEqual(['a']);
});

it('tries again without a connection, and not what the server refuses', async () => {
  const sync = await open();
  answers.push(lost);
  sync.type('b');
  await pass(500);
  expect(failures).toHaveBeenLastCalledWith(expect.any(TypeError));
  await pass(5000);
  expect(sent).toEqual(['1 b', '1 b']);
  expect(failures).toHaveBeenLastCalledWith(undefined);

  answers.push(refused);
  sync.type('c');
  await pass(10_000);
  expect(sent).toHaveLength(3);
});

it('goes on with what is typed when only the name or the folder was changed, or its own answer was lost', async () => {
  const sync = await open();
  sync.type('ab');
  sync.read({ version: 2, body: 'a' });
  await pass(500);
  answers.push(lost);
  sync.type('abc');
  await pass(500);
  sync.type('abcd');
  sync.read({ version: 4, body: 'abc' });
  await pass(500);
  expect(sent).toEqual(['2 ab', '3 abc', '4 abcd']);
  expect(shown).toEqual(['a']);
});

it('says nothing of a save that came too late, and sends both texts', async () => {
  const sync = await open();
  answers.push(tooLate('a, theirs'));
  sync.type('mine, a');
  await pass(500);
  expect(sent).toEqual(['1 mine, a', '2 mine, a, theirs']);
  expect(shown).toEqual(['a', 'mine, a, theirs']);
  expect([kept, failures.mock.calls.flat().filter(Boolean)]).toEqual([undefined, []]);
});

it('goes on after a restart with what the server may not have, also when somebody has written since', async () => {
  answers.push(lost, lost);
  const sync = await open();
  sync.type('a b');
  await pass(500);
  sync.type('a b c');
  await pass(500);
  sync.end();

  // The first of them had arrived.
  answers.push(async () => ({ isSaved: true, note: { version: 3, body: 'theirs, a b' } }));
  await open();
  await pass(500);
  expect(sent.slice(2)).toEqual(['1 a b', '3 theirs, a b c']);
  expect([shown.at(-1), kept]).toEqual(['theirs, a b c', undefined]);
});

it('keeps all that was left unsaved when the note is closed again before it shows that', async () => {
  const left = { version: 1, before: 'a', sent: { key: 'key', body: 'a b' }, body: 'a b c' };
  kept = left;
  editor = () => new Promise(() => {});
  const sync = await open();
  expect([sync.end(), kept]).toEqual([left, left]);
});

it('waits with what others have saved until a word is composed, without asking the server again and again', async () => {
  const sync = await open();
  sync.type('a b');
  editor = async () => null;
  sync.read({ version: 2, body: 'x a' });
  await pass(5000);
  expect(sent.length).toBeLessThan(2);
  editor = async (body) => body;
  await pass(1000);
  expect([shown.at(-1), sent.at(-1)]).toEqual(['x a b', '2 x a b']);
});

it('shows the text that somebody else takes back to what it was before', async () => {
  const sync = await open();
  sync.type('ab');
  await pass(500);
  sync.read({ version: 2, body: 'ab' });
  sync.read({ version: 3, body: 'a' });
  await pass(500);
  expect(shown).toEqual(['a', 'a']);
});

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Two people write one note at once, on slow lines that lose some answers; one of them is offline for a while. */
async function writeTogether(seed: number, body: string) {
  const random = chance(seed);
  const { ask, store } = household('2026-03-05T15:00:00Z');
  const folder = { name: 'Home', userIds: ['ann', 'bob'] };
  const discussionId = ask('ann', 'CreateDiscussion', { input: folder }).createDiscussion.discussion.id;
  const { id } = ask('ann', 'CreateNote', { input: { input: { discussionId, body } } }).createNote.note;
  const live: (() => void)[] = [];
  const typed = { ann: [''], bob: [''] };

  async function write(person: keyof typeof typed, alphabet: string, isOffline: (count: number) => boolean) {
    let editor = '';
    let count = 0;
    let caret: number | undefined;
    const request = async (operation: string, variables: object) => {
      await wait(100 + random() * 900);
      if (isOffline(count)) return lost();
      const answer = ask(person, operation, variables);
      if (operation === 'EditNote') for (const refresh of live) refresh();
      await wait(100 + random() * 900);
      return isOffline(count) || random() < 0.05 ? lost() : answer;
    };
    const read = async (): Promise<NoteText> => (await request('Note', { id })).note;
    const save = async (text: SentText, version: number): Promise<SaveAnswer> => {
      const input = { id, version, input: { body: text.body, idempotencyKey: text.key } };
      try {
        return { isSaved: true, note: (await request('EditNote', { input })).editNote.note };
      } catch (error) {
        if (error instanceof TypeError) throw error;
        return { isSaved: false, note: await read() };
      }
    };
    const show = async (text: string, now?: string) => {
      await wait(random() * 50);
      if (now !== undefined && now !== editor) return null;
      editor = text;
      caret = undefined;
      return editor;
    };
    const sync = createNoteSync({
      save,
      show,
      keep,
      wasSent: () => false,
      takeUp: () => undefined,
      onFailure: () => {},
    });
    const refresh = (): Promise<void> => read().then(sync.read, refresh);
    live.push(() => void refresh());
    sync.read({ version: 1, body });
    await wait(100);
    for (; count < 70; count += 1) {
      editor = editor.replace('<br>', '');
      let key = alphabet[Math.floor(random() * alphabet.length)] ?? '';
      if (caret === undefined || random() < 0.15) {
        const places = [...editor.matchAll(/(?<=<p>[^<]*)(?<! )(?=[ <])/g)];
        caret = places[Math.floor(random() * places.length)]?.index ?? 0;
        typed[person].unshift('');
        if (editor[caret - 1] !== '>') key = ` ${key}`;
      }
      typed[person][0] += key.trim();
      const end = random() < 0.05 ? '</p><p>' : '';
      editor = editor.slice(0, caret) + key + end + editor.slice(caret);
      caret = end ? undefined : caret + key.length;
      sync.type(editor);
      await wait(random() < 0.15 ? 400 + random() * 2500 : 60 + random() * 200);
    }
    return () => editor;
  }

  const writers = Promise.all([
    write('ann', 'ABCDE', (count) => seed % 2 === 0 && count > 30 && count < 50),
    write('bob', 'VWXYZ', () => false),
  ]);
  await pass(180_000);
  const stored = store.table('notes').get(id)?.body ?? '';
  const words = (text: string) =>
    text
      .split(/<[^>]*>| /)
      .filter(Boolean)
      .sort();
  expect(words(stored), `seed ${seed}`).toEqual(words([body, ...typed.ann, ...typed.bob].join(' ')));
  expect((await writers).map((editor) => editor())).toEqual([stored, stored]);
}

it('loses and doubles no word of two people who write at once', async () => {
  for (let seed = 1; seed <= Number(process.env.ROUNDS ?? 40); seed += 1)
    await writeTogether(seed, seed % 3 ? '<p>milk and eggs</p><p>bread</p>' : '<p><br></p>');
});

it('adds nothing twice that another tab has saved while this one slept', async () => {
  const sync = await open();
  answers.push(lost, tooLate('a b x'));
  sync.type('a b');
  await pass(500);
  isTaken = true;
  sync.type('a b c');
  await pass(1000);
  expect(sent).toEqual(['1 a b', '1 a b c', '2 a b c x']);
});
