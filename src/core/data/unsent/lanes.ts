// How letters get to the server: those of a lane one after the other, by one tab at a time, until each has an answer.
import { reactiveAuthenticated, reactiveTokenResponse } from '@/core/state/reactiveVariables';
import { inOneTab } from '@/platform/storage/inOneTab';
import { changes, lastAnswerAt, tellFailure } from '../changes';
import { errorSentence, isRefusal } from '../errors';
import {
  allLetters,
  currentOwner,
  inOrder,
  type Letter,
  latest,
  removeLetter,
  storeAgain,
  storeLetter,
} from './letters';

/** A failed mutation is told as a change too, which must not lead to the next try at once. */
const REST_MS = 500;
const LONGEST_REST_MS = 300_000;

/** Sends one letter of its kind. */
export type Send<Input> = (input: Input, id: string, isCurrent: () => boolean) => Promise<unknown>;

/** By kind. What has none yet waits. */
export const senders = new Map<string, Send<never>>();

let session: string | undefined;
/** Lanes that this tab is at. */
const busy = new Set<string>();
/** How long lanes pause after a failure. */
const rests = new Map<string, { since: number; pause: number }>();

/** For each sign-in, once its person is known. */
export function beginSession(): void {
  session = reactiveTokenResponse().session;
  rests.clear();
}

export function sendWaiting(): void {
  storeAgain();
  for (const lane of new Set(allLetters().map((letter) => letter.lane))) if (!isResting(lane)) sendLane(lane);
}

export async function sendLane(lane: string): Promise<void> {
  const owner = currentOwner();
  const name = owner + lane;
  if (busy.has(name)) return;
  busy.add(name);
  // Who signs in next is known a moment after the new session has begun.
  const isTheirs = () =>
    reactiveAuthenticated() && reactiveTokenResponse().session === session && currentOwner() === owner;
  const sendNext = async () => {
    const next = isTheirs() ? nextIn(lane) : undefined;
    return !next || (await deliver(next));
  };
  try {
    while (isTheirs() && nextIn(lane) && (await inOneTab(name, sendNext)));
  } finally {
    busy.delete(name);
  }
}

function nextIn(lane: string): Letter | undefined {
  const isNext = (letter: Letter) =>
    letter.lane === lane && letter.state === 'waiting' && senders.has(letter.kind);
  return inOrder(allLetters().filter(isNext))[0];
}

/** False when no answer came. */
async function deliver(next: Letter): Promise<boolean> {
  const letter = latest(next);
  if (letter?.state !== 'waiting') return true;
  // What was changed meanwhile goes out again, and changes what was just made.
  const isCurrent = () => latest(letter) === letter;
  try {
    await senders.get(letter.kind)?.(letter.input as never, letter.id, isCurrent);
    rests.delete(letter.lane);
    if (isCurrent()) removeLetter(letter);
  } catch (error) {
    if (!isRefusal(error)) {
      const isStuck = rest(letter.lane);
      const isKnown = letter.hasFailed && letter.isStuck === isStuck;
      if (isCurrent() && !isKnown) storeLetter({ ...letter, hasFailed: true, isStuck });
      return false;
    }
    rests.delete(letter.lane);
    if (isCurrent()) storeLetter({ ...letter, state: 'refused', refusal: errorSentence(error) });
  }
  return true;
}

/** The line may be down for all; or this lane fails alone, and is tried less and less often. Then it is stuck. */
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

changes.subscribe(() => {
  sendWaiting();
  // A first failure was told of just now.
  if ([...rests].some(([lane, { pause }]) => pause === REST_MS && isResting(lane))) tellFailure();
});
