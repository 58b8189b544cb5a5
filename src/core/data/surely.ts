import { wait } from '@/core/timing/wait';
import { isRefusal } from './errors';

const PAUSE_MS = 1000;

/** Asks once more for what may be done twice: without an answer nobody knows whether it was done. */
export async function surely<Answer>(ask: () => Promise<Answer>): Promise<Answer> {
  try {
    return await ask();
  } catch (error) {
    if (isRefusal(error)) throw error;
    await wait(PAUSE_MS);
    return ask();
  }
}
