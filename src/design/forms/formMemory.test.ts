import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { createFormMemory, type MemoryOptions } from './formMemory';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

interface Event {
  name: string;
  place: string;
  /** Only helps the form. */
  turned?: number;
}

const opened: Event = { name: 'Trip', place: 'Town' };
const lost = () => Promise.reject(new TypeError('Failed to fetch'));
const refused = () => Promise.reject(new CombinedGraphQLErrors({ errors: [{ message: 'No' }] }));

/** A form over the event, with what it tells and what it sends. */
function open(options: Partial<MemoryOptions<Event>> = {}) {
  const told: string[] = [];
  const sent: object[] = [];
  let typed = opened;
  let defaults: Partial<Event> = opened;
  const memory = createFormMemory<Event>(
    {
      getValues: () => typed,
      show(next) {
        typed = next;
      },
      compareWith(next) {
        defaults = next;
      },
      setSaving: () => {},
    },
    { values: opened, toInput: ({ name, place }) => ({ name, place }), ...options },
  );
  return {
    told,
    sent,
    hear: memory.hear,
    type(changes: Partial<Event>) {
      typed = { ...typed, ...changes };
    },
    press: () => memory.press(typed),
    async save(answer: () => Promise<unknown>, press = memory.press(typed)) {
      const ask = ({ idempotencyKey, ...changes }: Partial<Event> & { idempotencyKey: string }) => {
        sent.push(changes);
        return answer();
      };
      const saved = press.save(() => press.send('event', (event) => event, ask), {
        tell() {
          told.push('not saved');
          return () => told.push('taken back');
        },
        close: () => told.push('closed'),
      });
      await vi.advanceTimersByTimeAsync(5000);
      await saved;
    },
    changed: () => (Object.keys(typed) as (keyof Event)[]).filter((name) => defaults[name] !== typed[name]),
  };
}

it.each<[string, Partial<Event>, Event, string[]]>([
  ['what was sent', {}, { name: 'Journey', place: 'Home' }, ['taken back', 'closed']],
  ['what was sent, while more was typed', { place: 'Rome' }, { ...opened, name: 'Journey' }, ['taken back']],
  ['something else', {}, { ...opened, place: 'Home' }, []],
])('after a save without an answer, news shows %s', async (_, typed, news, told) => {
  const form = open();
  form.type({ name: 'Journey' });
  await form.save(lost);
  expect([form.told, form.sent]).toEqual([['not saved'], [{ name: 'Journey' }, { name: 'Journey' }]]);
  form.type(typed);
  form.hear(news);
  expect(form.told).toEqual(['not saved', ...told]);
});

it('asks again by itself, and sends nothing that others have changed since', async () => {
  const form = open();
  form.type({ name: 'Journey' });
  const answers = [lost, lost, lost, async () => {}];
  await form.save(() => answers.shift()?.() ?? lost());
  form.hear({ ...opened, place: 'Home' });
  await form.save(() => answers.shift()?.() ?? lost());
  expect(form.sent).toEqual([1, 2, 3, 4].map(() => ({ name: 'Journey' })));
  expect(form.told).toEqual(['not saved', 'taken back', 'closed']);
});

it.each([
  ['was refused', refused, []],
  ['got no answer', lost, ['name']],
])('knows whether the old name is a change, typed back after the new one %s', async (_, answer, changed) => {
  const form = open();
  form.type({ name: 'Journey' });
  // "Cancel" is the answer to the question that this press leads to.
  form.press();
  form.type({ name: 'Trip' });
  expect(form.changed()).toEqual([]);
  form.type({ name: 'Journey' });
  await form.save(answer);
  form.type({ name: 'Trip' });
  expect(form.changed()).toEqual(changed);
});

it('sends what was pressed, though others have changed more until the question is answered', async () => {
  const form = open();
  form.type({ name: 'Journey' });
  const press = form.press();
  form.hear({ ...opened, place: 'Home' });
  await form.save(async () => {}, press);
  expect([form.sent, form.told]).toEqual([[{ name: 'Journey' }], ['closed']]);
});

it('closes whatever helps the form alone, and knows when nothing was changed', async () => {
  const form = open();
  form.type({ turned: 9 });
  await form.save(lost);
  expect(form.told).toEqual(['closed']);
});

it('keeps a form as it was opened that the server merges, and still hears that it is saved', async () => {
  const form = open({ isKept: true });
  form.type({ name: 'Journey' });
  await form.save(lost);
  form.hear({ name: 'Journey', place: 'Home' });
  expect([form.told, form.press().values.place]).toEqual([['not saved', 'taken back', 'closed'], 'Town']);
});

it('counts all that is new as changed until it is saved, also what was there from the beginning', async () => {
  const form = open({ values: undefined });
  await form.press().save(lost, { tell: () => () => {}, close: () => form.told.push('closed') });
  expect([form.changed(), form.told]).toEqual([['name', 'place'], []]);
});
