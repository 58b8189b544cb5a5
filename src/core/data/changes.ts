// What is in view is up to date: whoever learns that something may be out of date says so here.
import type { RefetchOn } from '@apollo/client';
import { auditTime, buffer, Subject } from 'rxjs';
import { reactiveIsCutOff } from '@/core/state/reactiveVariables';

/** What has changed, as far as it is known. Without a folder or kind, it may be anything. */
export interface Change {
  discussionId?: string | undefined;
  /** The type of a tool: "ShoppingList", "Note". */
  tool?: string | undefined;
}

const FIRST_PAUSE_MS = 1000;
const LONGEST_PAUSE_MS = 30_000;

/** One's own change is told twice: by its answer and by a live update. */
const TOGETHER_MS = 30;

const told = new Subject<Change>();
/** All that was told within a moment, at once. */
export const changes = told.pipe(buffer(told.pipe(auditTime(TOGETHER_MS))));

const WITHOUT_DAYS = ['ShoppingList', 'CheckList', 'Note', 'Widget', 'ExpenseList'];

/** For large answers about days: they aren't asked for again when somebody ticks off their shopping. */
export const concernsDays = ({ source, payload }: RefetchOn.Context): boolean =>
  source !== 'change' || payload.some(({ tool }) => !tool || !WITHOUT_DAYS.includes(tool));

let count = 0;
export const countChanges = (): number => count;

export function tellChange(change: Change = {}): void {
  count += 1;
  told.next(change);
}

let pause = FIRST_PAUSE_MS;
let isWaiting = false;

/** For a request that got no answer: what is in view is read again in a moment, later after each failure. */
export function tellFailure(): void {
  if (isWaiting) return;
  isWaiting = true;
  setTimeout(() => {
    isWaiting = false;
    tellChange();
  }, pause);
  pause = Math.min(2 * pause, LONGEST_PAUSE_MS);
}

export function tellAnswer(): void {
  reactiveIsCutOff(false);
  pause = FIRST_PAUSE_MS;
}
