import { Stopwatch } from '../stopwatch.ts';

// The records name each other: a short question can ask for all of them again and again.
const LONGEST_MS = 3000;
const TOO_MUCH = 'This asks for too much at once';
/** Operations run one after the other, so that one does for all. Outside of them there is none. */
let watch: Stopwatch | undefined;

/** Whoever does the same for many records calls this for each. */
export function checkTime(): void {
  if (watch?.hasPassed(LONGEST_MS)) throw new Error(TOO_MUCH);
}

export const isTooMuch = ({ message }: Error): boolean => message === TOO_MUCH;

export function withTimeLimit<T>(work: () => T): T {
  watch = new Stopwatch();
  try {
    return work();
  } finally {
    watch = undefined;
  }
}
