// A small household in memory, for tests. People ask with the very documents that the apps send.
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { type DocumentNode, type FragmentDefinitionNode, Kind, parse, print, visit } from 'graphql';
import type { Change, Context, Work } from './context.ts';
import { run } from './graphql/graphql.ts';
import type { Letter } from './mailbox.ts';
import { newPerson } from './people.ts';
import { firstFolder } from './seed/people.ts';
import { Store } from './storage/store.ts';

const folder = join(import.meta.dirname, '../src/graphql');
const definitions = readdirSync(folder)
  .filter((file) => file.endsWith('.graphql'))
  .flatMap((file) => parse(readFileSync(join(folder, file), 'utf8')).definitions);

export function documentOf(name: string): string {
  const used = new Set<DocumentNode['definitions'][number]>();
  const use = (definition: DocumentNode['definitions'][number] | undefined) => {
    if (!definition || used.has(definition)) return;
    used.add(definition);
    visit(definition, { FragmentSpread: (spread) => use(fragment(spread.name.value)) });
  };
  use(definitions.find((entry) => entry.kind === Kind.OPERATION_DEFINITION && entry.name?.value === name));
  return print({ kind: Kind.DOCUMENT, definitions: [...used] });
}

const fragment = (name: string) =>
  definitions.find(
    (entry): entry is FragmentDefinitionNode =>
      entry.kind === Kind.FRAGMENT_DEFINITION && entry.name.value === name,
  );

// biome-ignore lint/suspicious/noExplicitAny: answers are read field by field
type Answer = any;

/** What requests tell beside their inputs. */
type Beside = Pick<Context, 'retryKey' | 'knownBefore'>;

export interface Household {
  store: Store;
  /** Sends an operation as this person; fails when the answer holds an error. */
  ask: (person: string, operation: string, variables?: object, beside?: Beside) => Answer;
  /** What goes on outside the operations, as the chat does. */
  contextOf: (person: string) => Context;
  changes: Change[];
  letters: Letter[];
  /** Does what was put off for later. */
  finishWork: () => void;
  setNow: (moment: string) => void;
}

/** People share one family, apart from "stranger". */
export function household(
  now: string,
  timeZone = 'America/New_York',
  people = ['ann', 'bob', 'stranger'],
): Household {
  const store = new Store();
  let clock = new Date(now);
  const changes: Change[] = [];
  const letters: Letter[] = [];
  const waiting: [string, Work][] = [];
  for (const id of people) {
    const email = `${id}@example.com`;
    store.table('people').put(newPerson(clock, { id, firstName: id, email, timeZone }));
  }
  const contextOf = (id: string): Context => ({
    store,
    viewer: store.table('people').get(id)!,
    now: () => clock,
    baseUrl: 'http://localhost',
    linkUrl: 'http://localhost',
    changed: (change) => void changes.push(change),
    post: (letter) => void letters.push(letter),
    later: (_, work) => void waiting.push([id, work]),
  });
  const relatives = people.filter((id) => id !== 'stranger');
  const [makerId = ''] = relatives;
  if (makerId) {
    store.table('families').put({ id: 'family', name: null, makerId });
    for (const id of relatives.slice(1)) store.table('people').update(id, { hostIds: [makerId] });
    const { id } = firstFolder(contextOf(makerId), store.table('people').getAll(relatives));
    store.table('folders').update(id, { archivedAt: now });
  }
  return {
    store,
    changes,
    letters,
    contextOf,
    ask: (person, operation, variables = {}, beside = {}) => {
      const query = documentOf(operation);
      const { data, errors } = run(
        { query, variables: variables as Record<string, unknown> },
        { ...contextOf(person), ...beside },
      );
      if (errors?.[0]) throw errors[0];
      return data;
    },
    finishWork: () => {
      for (const [id, work] of waiting.splice(0)) store.transaction(() => work(contextOf(id)));
    },
    setNow: (moment) => {
      clock = new Date(moment);
    },
  };
}
