import { wait } from './wait';

/** The answer; where the line is slow or missing, what is known already. */
export const orKnown = <Value>(answer: Promise<Value>, known: Value, patienceMs: number): Promise<Value> =>
  Promise.race([answer.catch(() => known), wait(patienceMs).then(() => known)]);
