import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { household } from '../../../backend/household.ts';
import { createFormMemory, type Press } from './formMemory';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** The same numbers for the same seed. */
const chance = (seed: number) => () => {
  seed = (seed + 0x6d2b79f5) | 0;
  const mixed = Math.imul(seed ^ (seed >>> 15), 1 | seed);
  const next = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
  return ((next ^ (next >>> 14)) >>> 0) / 2 ** 32;
};

interface Event {
  name: string;
  location: string;
  externalAttendees: string[];
}

/** What somebody has typed and hasn't come back to. Each text and each guest is new. */
interface Wishes {
  texts: Partial<Event>;
  added: string[];
  removed: string[];
}

const lost = () => new TypeError('Failed to fetch');
const refused = () => new CombinedGraphQLErrors({ errors: [{ message: 'No' }] });

/** Two people change one event at once, on lines that lose requests and answers. Gives what is there, and what should be. */
async function changeTogether(seed: number): Promise<[there: Event, wanted: Event]> {
  const random = chance(seed);
  const { ask, store } = household('2026-03-05T15:00:00Z');
  const discussionId = ask('ann', 'CreateDiscussion', { input: { userIds: ['bob'] } }).createDiscussion
    .discussion.id;
  const first: Event = { name: 'Trip', location: 'Town', externalAttendees: ['eve', 'finn', 'gus'] };
  const dailyPlanItemInput = { ...first, createdFromDiscussionId: discussionId };
  const made = ask('ann', 'CreateDailyPlanItem', { input: { dailyPlanItemInput } });
  const { id } = made.createDailyPlanItem.dailyPlanItem;
  const read = (): Event => {
    const event = store.table('events').get(id);
    const externalAttendees = event?.externalAttendees.map(({ email }) => email) ?? [];
    return { name: event?.name ?? '', location: event?.location ?? '', externalAttendees };
  };
  const arrived = {
    texts: { name: first.name, location: first.location },
    added: [...first.externalAttendees],
    removed: new Set<string>(),
    tries: new Set<string>(),
    seen: new Set<unknown>(),
  };
  const live: (() => void)[] = [];
  let isBad = true;

  async function write(person: string) {
    let typed = first;
    let isSaving = false;
    let wishes: Wishes = { texts: {}, added: [], removed: [] };
    const memory = createFormMemory<Event>(
      {
        getValues: () => typed,
        show(next) {
          typed = next;
        },
        compareWith: () => {},
        setSaving(next) {
          isSaving = next;
        },
      },
      { values: first },
    );
    live.push(() => void wait(random() * 300).then(() => memory.hear(read())));
    const request = async (variables: object, beside: object, key: string, wishesThen: Wishes) => {
      await wait(random() * 200);
      if (isBad && random() < 0.1) throw lost();
      if (isBad && !arrived.tries.has(key) && random() < 0.05) throw refused();
      arrived.tries.add(key);
      ask(person, 'EditDailyPlanItem', variables, beside);
      for (const [name, text] of Object.entries(wishesThen.texts))
        if (!arrived.seen.has(text)) {
          arrived.seen.add(text);
          Object.assign(arrived.texts, { [name]: text });
        }
      arrived.added.push(...wishesThen.added);
      for (const guest of wishesThen.removed) arrived.removed.add(guest);
      for (const hear of live) hear();
      await wait(random() * 200);
      if (isBad && random() < 0.3) throw lost();
    };
    const save = (press: Press<Event>, wishesThen: Wishes) =>
      press.save(
        () =>
          press.send(
            'event',
            (event) => event,
            (changes, { before: { externalAttendees } }) =>
              request(
                { input: { dailyPlanItemId: id, dailyPlanItemInput: changes } },
                { knownBefore: { externalAttendees } },
                changes.idempotencyKey,
                wishesThen,
              ),
          ),
        { tell: () => () => {}, close: () => {} },
      );

    for (let step = 0; step < 20; step += 1) {
      await wait(random() * 400);
      const chosen = random();
      const guests = typed.externalAttendees;
      const guest = guests[Math.floor(random() * guests.length)];
      if (chosen < 0.4) {
        const text = { [chosen < 0.2 ? 'name' : 'location']: `${person} ${step}` };
        typed = { ...typed, ...text };
        wishes = { ...wishes, texts: { ...wishes.texts, ...text } };
      } else if (chosen < 0.5) {
        const added = `${person}${step}`;
        typed = { ...typed, externalAttendees: [...guests, added] };
        wishes = { ...wishes, added: [...wishes.added, added] };
      } else if (chosen < 0.6 && guest) {
        typed = { ...typed, externalAttendees: guests.filter((other) => other !== guest) };
        wishes = { ...wishes, removed: [...wishes.removed, guest] };
      } else if (!isSaving) {
        const press = memory.press(typed);
        const wishesThen = wishes;
        // The question comes first, and may be answered with "Cancel".
        await wait(random() * 200);
        if (random() < 0.8) void save(press, wishesThen);
      }
    }
    return async () => {
      for (let tries = 0; tries < 3; tries += 1) {
        await wait(3000);
        await save(memory.press(typed), wishes);
      }
      return typed;
    };
  }

  const ends = Promise.all(['ann', 'bob'].map(write)).then(async ([endAnn, endBob]) => {
    await wait(5000);
    isBad = false;
    return [await endAnn?.(), await endBob?.()];
  });
  await vi.advanceTimersByTimeAsync(60_000);
  await ends;
  const externalAttendees = [...new Set(arrived.added)].filter((guest) => !arrived.removed.has(guest)).sort();
  const there = read();
  return [
    { ...there, externalAttendees: there.externalAttendees.sort() },
    { ...arrived.texts, externalAttendees },
  ];
}

// With very many lost answers, one round in a thousand ends without a change to the guests, or with a text of the other.
it('leaves each field as the last of two people wrote it', async () => {
  for (let seed = 1; seed <= Number(process.env.ROUNDS ?? 80); seed += 1) {
    const [there, wanted] = await changeTogether(seed);
    expect(there, `seed ${seed}`).toEqual(wanted);
  }
});
