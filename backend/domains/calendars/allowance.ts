import { HttpError } from '../../http.ts';

/** Ten events a day for more than ten years. */
const MOST = 50_000;
const MAX_MS = 3000;

/** Takes note of work that a calendar causes. */
export type Spend = (amount?: number) => void;

/** How much one calendar may bring, in number and time: while it is read, everybody else waits. */
export function allowance(): Spend {
  const end = performance.now() + MAX_MS;
  let left = MOST;
  return (amount = 1) => {
    left -= amount;
    if (left < 0 || performance.now() > end)
      throw new HttpError(413, 'There is too much in this calendar to show it here.');
  };
}
