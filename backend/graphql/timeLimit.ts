import { Stopwatch } from '../stopwatch.ts';

// The records name each other: a short question can ask for all of them again and again.
const LONGEST_MS = 3000;
/** Lists of thousands of items have a few million. */
const MOST_LETTERS = 20_000_000;
const TOO_MUCH = 'This asks for too much at once';

// Operations run one after the other, so that these do for all. Outside of them there is none.
let operation: Stopwatch | undefined;
let answer: Stopwatch | undefined;
let letters = 0;

function check(watch: Stopwatch | undefined): void {
  if (watch?.hasPassed(LONGEST_MS)) throw new Error(TOO_MUCH);
}

/** Whoever does the same for many records calls this for each. */
export const checkTime = (): void => check(answer);

/** One long text can be asked for again and again, too. */
export function countLetters(count: number): void {
  letters += count;
  if (letters > MOST_LETTERS) throw new Error(TOO_MUCH);
}

export const isTooMuch = ({ message }: Error): boolean => message === TOO_MUCH;

export function withTimeLimit<T>(work: () => T): T {
  operation = new Stopwatch();
  answer = operation;
  letters = 0;
  try {
    return work();
  } finally {
    operation = undefined;
    answer = undefined;
  }
}

/**
 * However long a change has taken, its answer has the full time: without that, nothing of it would remain. Of several
 * changes in one operation, none begins late.
 */
export function change<T>(work: () => T): T {
  check(operation);
  const result = work();
  answer = operation && new Stopwatch();
  return result;
}
