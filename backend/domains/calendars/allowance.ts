import { HttpError } from '../../http.ts';
import { Stopwatch } from '../../stopwatch.ts';

/** Ten events a day for more than ten years. */
const MOST = 50_000;
/** Everybody else waits meanwhile. */
export const MAX_MS = 3000;

/** Takes note of work that a calendar causes. */
export type Spend = (amount?: number) => void;

/** How much one calendar may bring, in number and time. */
export function allowance(ms = MAX_MS): Spend {
  const watch = new Stopwatch();
  let left = MOST;
  return (amount = 1) => {
    left -= amount;
    if (left < 0 || watch.hasPassed(ms))
      throw new HttpError(413, 'There is too much in this calendar to show it here.');
  };
}
