// Everything that people have typed or done and that the server hasn't got yet.
import { CombinedGraphQLErrors } from '@apollo/client/errors';
import { randomUUID } from 'expo-crypto';
import { useSyncExternalStore } from 'react';
import { reactiveAuthenticated, reactiveTokenResponse } from '@/core/state/reactiveVariables';
import { deleteItemSync, generateStorageKey, getItemSync, setItemSync } from '@/core/state/storage';
import { keepPage } from '@/platform/history/keepPage';
import { inOneTab } from '@/platform/storage/inOneTab';
import { allKeys } from '@/platform/storage/keyValueStore';
import { watchStored } from '@/platform/storage/watchStored';
import { changes, lastAnswerAt, tellFailure } from './changes';
import { errorSentence, TellableError } from './errors';

export interface Letter<Input = unknown> {
  /** Also its retry key: the server makes one thing of it, however often it arrives. */
  id: string;
  kind: string;
  /** What has the same goes out in order, one after the other. */
  lane: string;
  /** Grows in the order of typing. */
  place: number;
  input: Input;
  /** Only typed so far; handed over; or back, for the person to decide. */
  state: 'draft' | 'waiting' | 'refused';
  /** In which a draft was typed last. */
  page?: string | undefined;
  /** Why the server won't take it. */
  refusal?: string;
  /** Whether a try got no answer. */
  hasFailed?: boolean;
  /** It fails although the line works: what is behind it waits in vain. */
  isStuck?: boolean;
}

interface Options<Input> {
  /**
   * Puts the answer where people see it before it resolves: then the letter goes. It may have been changed or taken back
   * meanwhile, also in another tab.
   */
  send: (input: Input, id: string, isCurrent: () => boolean) => Promise<unknown>;
  laneOf?: (input: Input) => string;
  /** What goes out of a draft whose page was closed. Without it, or when it gives nothing, the draft stays one. */
  finish?: (input: Input) => Input | undefined;
}

/** The server has understood and won't do it, however often it is asked. Its errors of GraphQL mean the same. */
export class Refusal extends TellableError {}

export const isRefusal = (error: unknown): boolean =>
  error instanceof Refusal ||
  (CombinedGraphQLErrors.is(error) && !error.message.includes('Authenticated user required'));

/** A failed mutation is told as a change too, which must not lead to the next try at once. */
const REST_MS = 500;
const LONGEST_REST_MS = 300_000;

interface Kind extends Pick<Options<never>, 'send'> {
  readers: Set<() => void>;
  finish: (letter: Letter) => void;
  /** Its letters in order, until one of them changes. */
  list?: readonly Letter[] | undefined;
}

const kinds = new Map<string, Kind>();
const busy = new Set<string>();
/** For which the store had no room. */
const unstored = new Set<string>();
/** How long what has failed rests, by lane. */
const rests = new Map<string, { since: number; pause: number }>();
let letters = new Map<string, Letter>();
let prefix = '';
let session: string | undefined;

/** One that can't be read holds up no other. */
function parse(text: string | undefined): Letter | undefined {
  try {
    return text ? JSON.parse(text) : undefined;
  } catch (error) {
    console.warn('Something unsent is unreadable', error);
    return undefined;
  }
}

/** The letters of the person who was signed in last, by the key under which each is stored. */
function own(): Map<string, Letter> {
  const current = generateStorageKey('outbox/');
  if (prefix === current) return letters;
  prefix = current;
  const keys = allKeys().filter((key) => key.startsWith(prefix));
  letters = new Map();
  for (const key of keys) {
    const letter = parse(getItemSync(key, false));
    if (letter) letters.set(key, letter);
  }
  for (const kind of kinds.values()) kind.list = undefined;
  return letters;
}

/** Takes over what a letter says now. */
function show(key: string, letter: Letter | undefined): void {
  const known = own();
  const kind = kinds.get((letter ?? known.get(key))?.kind ?? '');
  if (letter) known.set(key, letter);
  else known.delete(key);
  if (!kind) return;
  kind.list = undefined;
  for (const reader of [...kind.readers]) reader();
}

/** Another tab may have sent or changed it. */
function read(key: string): void {
  if (unstored.has(key)) return;
  const text = getItemSync(key, false);
  if (text !== JSON.stringify(own().get(key))) show(key, parse(text));
}

let letPageGo = () => {};

function store(key: string, letter: Letter | undefined): void {
  unstored.delete(key);
  try {
    if (letter) setItemSync(key, JSON.stringify(letter), false);
    else deleteItemSync(key, false);
  } catch (error) {
    unstored.add(key);
    console.warn('What is unsent is kept in memory only', error);
  }
  letPageGo();
  letPageGo = unstored.size > 0 ? keepPage() : () => {};
  show(key, letter);
}

const inOrder = (some: readonly Letter[]) => [...some].sort((a, b) => a.place - b.place);
const keyOf = ({ kind, id }: Pick<Letter, 'kind' | 'id'>) => generateStorageKey(`outbox/${kind}/${id}`);

function nextIn(lane: string): string | undefined {
  const waiting = [...own().values()].filter(
    (letter) => letter.lane === lane && letter.state === 'waiting' && kinds.has(letter.kind),
  );
  const [next] = inOrder(waiting);
  return next && keyOf(next);
}

/** The line may be down for all; or this one fails alone, and is tried less and less often. */
function rest(lane: string): boolean {
  const now = performance.now();
  const before = rests.get(lane);
  const isStuck = before !== undefined && lastAnswerAt() > before.since;
  const pause = isStuck ? Math.min(2 * before.pause, LONGEST_REST_MS) : REST_MS;
  rests.set(lane, { since: now, pause });
  if (isStuck) setTimeout(sendWaiting, pause + 1);
  else tellFailure();
  return isStuck;
}

function isResting(lane: string): boolean {
  const { since, pause } = rests.get(lane) ?? { since: 0, pause: 0 };
  return performance.now() - since < pause;
}

/** Sends one letter. False when no answer came. */
async function deliver(key: string): Promise<boolean> {
  const whose = own();
  const current = () => {
    if (own() === whose) read(key);
    return own().get(key);
  };
  const letter = current();
  if (letter?.state !== 'waiting') return true;
  // What was changed meanwhile goes out again, and changes what was just made.
  const isSame = () => current() === letter;
  try {
    await kinds.get(letter.kind)?.send(letter.input as never, letter.id, isSame);
    rests.delete(letter.lane);
    if (isSame()) store(key, undefined);
  } catch (error) {
    if (!isRefusal(error)) {
      const isStuck = rest(letter.lane);
      const isKnown = letter.hasFailed && letter.isStuck === isStuck;
      if (isSame() && !isKnown) store(key, { ...letter, hasFailed: true, isStuck });
      return false;
    }
    rests.delete(letter.lane);
    if (isSame()) store(key, { ...letter, state: 'refused', refusal: errorSentence(error) });
  }
  return true;
}

async function work(lane: string): Promise<void> {
  const whose = own();
  const name = prefix + lane;
  if (busy.has(name)) return;
  busy.add(name);
  // Who signs in next is known a moment after the new session has begun.
  const isTheirs = () =>
    reactiveAuthenticated() && reactiveTokenResponse().session === session && own() === whose;
  const sendNext = async () => {
    const key = isTheirs() ? nextIn(lane) : undefined;
    return key === undefined || (await deliver(key));
  };
  try {
    while (isTheirs() && nextIn(lane) && (await inOneTab(name, sendNext)));
  } finally {
    busy.delete(name);
  }
}

function sendWaiting(): void {
  for (const lane of new Set([...own().values()].map((letter) => letter.lane)))
    if (!isResting(lane)) work(lane);
}

let ownPage: string | undefined;

/** Names this page, and is locked until it is closed. */
function thisPage(): string {
  if (!ownPage) {
    ownPage = randomUUID();
    void inOneTab(ownPage, () => new Promise(() => {}));
  }
  return ownPage;
}

/** Whose end is waited for. */
const otherPages = new Set<string>();

/** Nobody leaves the fields of a page that is closed: another one, or the next start, does it for them. */
function finishDrafts(): void {
  for (const { page } of own().values()) {
    if (!page || page === ownPage || otherPages.has(page)) continue;
    otherPages.add(page);
    void inOneTab(page, async () => {
      otherPages.delete(page);
      for (const key of [...own().keys()]) {
        read(key);
        const letter = own().get(key);
        if (letter?.page === page) kinds.get(letter.kind)?.finish(letter);
      }
    });
  }
}

/** For each sign-in, once its person is known: what they left unsent goes out, at once and after every break. */
export function startSending(): void {
  session = reactiveTokenResponse().session;
  rests.clear();
  finishDrafts();
  sendWaiting();
}

changes.subscribe(() => {
  sendWaiting();
  // A first failure was told of just now.
  if ([...rests].some(([lane, { pause }]) => pause === REST_MS && isResting(lane))) tellFailure();
});
watchStored((key) => {
  own();
  if (!key.startsWith(prefix)) return;
  read(key);
  finishDrafts();
});

/**
 * A place for one kind of thing that people would miss. It outlives the screen, the page and the session, and is sent
 * until the server has taken or refused it. The feature's file has to be loaded at the start: see StartupHooks.
 */
export function outbox<Input>(kind: string, options: Options<Input>) {
  const record: Kind = {
    send: options.send,
    readers: new Set(),
    finish(letter) {
      const input = options.finish?.(letter.input as Input);
      if (input) put('waiting', input, letter.id);
      else store(keyOf(letter), { ...letter, page: undefined });
    },
  };
  kinds.set(kind, record);

  function put(state: Letter['state'], input: Input, id: string): string {
    const before = own().get(keyOf({ kind, id }));
    const last = Math.max(Date.now(), ...[...own().values()].map((letter) => letter.place + 1));
    // Tried again, what was refused goes behind all others.
    const place = before && before.state !== 'refused' ? before.place : last;
    const lane = `${kind} ${options.laneOf?.(input) ?? ''}`;
    const page = state === 'draft' && options.finish ? thisPage() : undefined;
    store(keyOf({ kind, id }), { id, kind, lane, place, input, state, page });
    if (state === 'waiting') work(lane);
    return id;
  }

  /** In the order of typing. */
  function all(): readonly Letter<Input>[] {
    const letters = own();
    record.list ??= inOrder([...letters.values()].filter((letter) => letter.kind === kind));
    return record.list as readonly Letter<Input>[];
  }

  function subscribe(reader: () => void): () => void {
    record.readers.add(reader);
    return () => void record.readers.delete(reader);
  }

  return {
    all,
    subscribe,
    /** All letters, for a component: it is drawn anew when they change. */
    useAll: () => useSyncExternalStore(subscribe, all),
    /** Stores what is being typed, without sending it. */
    keep: (input: Input, id: string = randomUUID()) => put('draft', input, id),
    /** Hands it over. The same id again changes it, or tries again what was refused. */
    send: (input: Input, id: string = randomUUID()) => put('waiting', input, id),
    /** Whether it is still there: another tab may have sent it. */
    has(id: string): boolean {
      const key = keyOf({ kind, id });
      read(key);
      return own().has(key);
    },
    takeBack: (id: string) => store(keyOf({ kind, id }), undefined),
  };
}

export type Outbox<Input> = ReturnType<typeof outbox<Input>>;
