import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { chance } from '@/testing/chance';
import { household } from '../../../backend/household.ts';
import { createFormMemory, type Press } from './formMemory';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));
const lost = () => new TypeError('Failed to fetch');
const refused = () => new CombinedGraphQLErrors({ errors: [{ message: 'No' }] });

interface Event {
  name: string;
  location: string;
  externalAttendees: string[];
}

const first: Event = { name: 'Trip', location: 'Town', externalAttendees: ['eve', 'finn', 'gus'] };

/** All that somebody has changed so far. No text and no guest comes twice. */
interface Changes {
  texts: Partial<Event>;
  added: string[];
  removed: string[];
}

/** What the event should be: of each text the last that has arrived, and all guests whom nobody has taken out. */
function createWanted() {
  const texts = { name: first.name, location: first.location };
  const guests = new Set(first.externalAttendees);
  const known = new Set<unknown>();
  return {
    arrive({ texts: typed, added, removed }: Changes) {
      for (const [name, text] of Object.entries(typed)) {
        if (!known.has(text)) Object.assign(texts, { [name]: text });
        known.add(text);
      }
      for (const guest of added) if (!known.has(guest)) guests.add(guest);
      for (const guest of removed) {
        known.add(guest);
        guests.delete(guest);
      }
    },
    event: (): Event => ({ ...texts, externalAttendees: [...guests].sort() }),
  };
}

/** Two people change one event at once, on lines that lose requests and answers. */
async function changeTogether(seed: number) {
  const random = chance(seed);
  const { ask, store } = household('2026-03-05T15:00:00Z');
  const folder = ask('ann', 'CreateDiscussion', { input: { userIds: ['bob'] } }).createDiscussion.discussion;
  const dailyPlanItemInput = { ...first, createdFromDiscussionId: folder.id };
  const made = ask('ann', 'CreateDailyPlanItem', { input: { dailyPlanItemInput } });
  const { id: dailyPlanItemId } = made.createDailyPlanItem.dailyPlanItem;
  const read = (): Event => {
    const {
      name = '',
      location = '',
      externalAttendees = [],
    } = store.table('events').get(dailyPlanItemId) ?? {};
    const guests = externalAttendees.map(({ email }) => email).sort();
    return { name, location: location ?? '', externalAttendees: guests };
  };
  const wanted = createWanted();
  const keys = new Set<string>();
  const live: (() => void)[] = [];
  let isBad = true;

  async function write(person: string) {
    let typed = first;
    let changes: Changes = { texts: {}, added: [], removed: [] };
    let isSaving = false;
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

    const save = (press: Press<Event>, changesThen: Changes) => {
      const action = () =>
        press.send(
          'event',
          (event) => event,
          async (input, { before: { externalAttendees } }) => {
            await wait(random() * 200);
            if (isBad && random() < 0.1) throw lost();
            if (isBad && !keys.has(input.idempotencyKey) && random() < 0.05) throw refused();
            keys.add(input.idempotencyKey);
            const variables = { input: { dailyPlanItemId, dailyPlanItemInput: input } };
            ask(person, 'EditDailyPlanItem', variables, { knownBefore: { externalAttendees } });
            wanted.arrive(changesThen);
            for (const hear of live) hear();
            await wait(random() * 200);
            if (isBad && random() < 0.3) throw lost();
          },
        );
      return press.save(action, { tell: () => () => {}, close: () => {} });
    };

    for (let step = 0; step < 20; step += 1) {
      await wait(random() * 400);
      const chosen = random();
      const guests = typed.externalAttendees;
      const guest = guests[Math.floor(random() * guests.length)];
      const word = `${person}${step}`;
      if (chosen < 0.4) {
        const text = { [chosen < 0.2 ? 'name' : 'location']: word };
        typed = { ...typed, ...text };
        changes = { ...changes, texts: { ...changes.texts, ...text } };
      } else if (chosen < 0.5) {
        typed = { ...typed, externalAttendees: [...guests, word] };
        changes = { ...changes, added: [...changes.added, word] };
      } else if (chosen < 0.6 && guest) {
        typed = { ...typed, externalAttendees: guests.filter((other) => other !== guest) };
        changes = { ...changes, removed: [...changes.removed, guest] };
      } else if (!isSaving) {
        const [press, changesThen] = [memory.press(typed), changes];
        await wait(random() * 200);
        // The question that comes first may be answered with "Cancel".
        if (random() < 0.8) void save(press, changesThen);
      }
    }
    return {
      async finish() {
        for (let tries = 0; tries < 3; tries += 1) {
          await wait(3000);
          await save(memory.press(typed), changes);
        }
      },
      shown: () => ({ ...typed, externalAttendees: [...typed.externalAttendees].sort() }),
    };
  }

  const writers = Promise.all([write('ann'), write('bob')]);
  await vi.advanceTimersByTimeAsync(20_000);
  isBad = false;
  const [ann, bob] = await writers;
  const end = ann.finish().then(bob.finish);
  await vi.advanceTimersByTimeAsync(40_000);
  await end;
  return { stored: read(), wanted: wanted.event(), shown: [ann.shown(), bob.shown()] };
}

// With so many lost answers one round in a thousand ends without a change to the guests, or with the text of the other.
it('leaves each field as the last of two people wrote it', async () => {
  for (let seed = 1; seed <= Number(process.env.ROUNDS ?? 80); seed += 1) {
    const { stored, wanted, shown } = await changeTogether(seed);
    expect([stored, ...shown], `seed ${seed}`).toEqual([wanted, wanted, wanted]);
  }
});
