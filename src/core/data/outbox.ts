import { randomUUID } from 'expo-crypto';
import { useSyncExternalStore } from 'react';
import { finishDrafts, finishers, thisPage } from './unsent/closedPages';
import { beginSession, type Send, senders, sendLane, sendWaiting } from './unsent/lanes';
import {
  allLetters,
  type Letter,
  latest,
  lettersOf,
  removeLetter,
  storeLetter,
  subscribeTo,
} from './unsent/letters';

interface Options<Input> {
  /**
   * Puts the answer where people see it before it resolves: then the letter goes. It may have been changed or taken back
   * meanwhile, also in another tab.
   */
  send: Send<Input>;
  laneOf?: (input: Input) => string;
  /** What goes out of a draft whose page was closed. Without it, or when it gives nothing, the draft stays one. */
  finish?: (input: Input) => Input | undefined;
}

/**
 * A place for one kind of thing that people would miss. It outlives the screen, the page and the session, and is sent
 * until the server has taken or refused it. The feature's file has to be loaded at the start: see StartupHooks.
 */
export function outbox<Input>(kind: string, options: Options<Input>) {
  senders.set(kind, options.send);
  finishers.set(kind, (draft) => {
    const input = options.finish?.(draft.input as Input);
    if (input) put('waiting', input, draft.id);
    else storeLetter({ ...draft, page: undefined });
  });

  function put(state: Letter['state'], input: Input, id: string): string {
    const before = all().find((letter) => letter.id === id);
    const last = Math.max(Date.now(), ...allLetters().map((letter) => letter.place + 1));
    // Tried again, what was refused goes behind all others.
    const place = before && before.state !== 'refused' ? before.place : last;
    const lane = `${kind} ${options.laneOf?.(input) ?? ''}`;
    const page = state === 'draft' && options.finish ? thisPage() : undefined;
    storeLetter({ id, kind, lane, place, input, state, page });
    if (state === 'waiting') sendLane(lane);
    return id;
  }

  const all = () => lettersOf(kind) as readonly Letter<Input>[];
  const subscribe = (reader: () => void) => subscribeTo(kind, reader);

  return {
    /** In the order of typing. */
    all,
    subscribe,
    /** All letters, for a component: it is drawn anew when they change. */
    useAll: () => useSyncExternalStore(subscribe, all),
    /** Stores what is being typed, without sending it. */
    keep: (input: Input, id: string = randomUUID()) => put('draft', input, id),
    /** Hands it over. The same id again changes it, or tries again what was refused. */
    send: (input: Input, id: string = randomUUID()) => put('waiting', input, id),
    /** Whether it is still there: another tab may have sent it. */
    has: (id: string) => latest({ kind, id }) !== undefined,
    takeBack: (id: string) => removeLetter({ kind, id }),
  };
}

export type Outbox<Input> = ReturnType<typeof outbox<Input>>;

/** For each sign-in, once its person is known: what they left unsent goes out, at once and after every break. */
export function startSending(): void {
  beginSession();
  finishDrafts();
  sendWaiting();
}
