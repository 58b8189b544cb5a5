// What is in view is up to date: whoever learns that something may be out of date says so here.
import type { RefetchOn } from '@apollo/client';
import {
  audit,
  BehaviorSubject,
  buffer,
  debounceTime,
  filter,
  firstValueFrom,
  of,
  ReplaySubject,
  Subject,
  switchMap,
  timeout,
} from 'rxjs';
import { reactiveIsCutOff } from '@/core/state/reactiveVariables';

/** What has changed, as far as it is known. Without a folder or kind, it may be anything. */
export interface Change {
  discussionId?: string | undefined;
  /** The type of a tool: "ShoppingList", "Note". */
  tool?: string | undefined;
}

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 30_000;

/** One change may be told several times: by a live update for each thing that it concerns. */
const TOGETHER_MS = 30;

/** Changes that never stop hold up for this long what waits for their end. */
export const PATIENCE_MS = 5000;

const saving = new BehaviorSubject(0);
export const saved = saving.pipe(filter((count) => count === 0));

let savedCount = 0;
export const countSaved = (): number => savedCount;

/** Until the function that it gives is called, what is told may not be there to be read yet. */
export function beginSaving(): () => void {
  saving.next(saving.value + 1);
  return () => {
    savedCount += 1;
    saving.next(saving.value - 1);
  };
}

const announced = new Subject<Change>();
const isQuiet = saving.pipe(
  debounceTime(TOGETHER_MS),
  filter((count) => count === 0),
  timeout({ first: PATIENCE_MS, with: () => of(0) }),
);
/** All that was told within a moment, at once, and not before one's own changes are saved. */
export const changes = announced.pipe(buffer(announced.pipe(audit(() => isQuiet))));

const WITHOUT_DAYS = ['ShoppingList', 'CheckList', 'Note', 'Widget', 'ExpenseList'];

/** For large answers about days: they aren't asked for again when somebody ticks off their shopping. */
export const concernsDays = ({ source, payload }: RefetchOn.Context): boolean =>
  source !== 'change' || payload.some(({ tool }) => !tool || !WITHOUT_DAYS.includes(tool));

/** For people and their folders: what is written into a tool changes neither. */
export const concernsPeople = ({ source, payload }: RefetchOn.Context): boolean =>
  source !== 'change' || payload.some(({ tool }) => !tool);

let count = 0;
export const countChanges = (): number => count;

export function tellChange(change: Change = {}): void {
  count += 1;
  announced.next(change);
}

const shownUpTo = new BehaviorSubject(0);

/** For what reads all that is in view after a change. */
export async function tellReading(reading: Promise<unknown>): Promise<void> {
  const now = count;
  await Promise.allSettled([reading]);
  shownUpTo.next(Math.max(shownUpTo.value, now));
}

/** Ends as soon as what is in view shows all that has changed since the count was `before`, or when the patience does. */
export async function whenShown(before: number, patience: number): Promise<void> {
  const isShown = saved.pipe(
    switchMap(() => shownUpTo.pipe(filter((upTo) => count === before || upTo >= count))),
  );
  await firstValueFrom(isShown.pipe(timeout({ first: patience, with: () => of(0) })));
}

/**
 * Live updates begin, or go on after a break in which some may have been lost. Whoever listens later hears of the last
 * time.
 */
export const contacts = new ReplaySubject<void>(1);

let pause = FIRST_PAUSE_MS;
let next: ReturnType<typeof setTimeout> | undefined;

/** For a request that got no answer: what is in view is read again in a moment, later after each failure. */
export function tellFailure(): void {
  if (next) return;
  next = setTimeout(() => {
    next = undefined;
    tellChange();
  }, pause);
  pause = Math.min(2 * pause, LONGEST_PAUSE_MS);
}

/** The device has found a network. The first requests may still fail, which the next ones needn't wait long for. */
export function tellNetwork(): void {
  clearTimeout(next);
  next = undefined;
  pause = FIRST_PAUSE_MS;
  tellChange();
}

let answeredAt = 0;
/** By a clock that only runs forward. */
export const lastAnswerAt = (): number => answeredAt;

export function tellAnswer(): void {
  answeredAt = performance.now();
  reactiveIsCutOff(false);
  pause = FIRST_PAUSE_MS;
}
