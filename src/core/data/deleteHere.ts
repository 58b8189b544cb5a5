import { wait } from '@/core/timing/wait';
import { isGone, isRefusal } from './errors';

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

const deleted = new Set<string>();

/** Deletes what somebody may have open. It is done too when only the answer to an earlier try was lost. */
export async function deleteHere(id: string, destroy: () => Promise<unknown>): Promise<void> {
  deleted.add(id);
  await surely(destroy).catch((error: unknown) => {
    if (!isGone(error)) throw error;
  });
}

/** Nobody needs to be told that something is gone that he has deleted himself. */
export const isDeletedHere = (id: unknown): boolean => deleted.has(id as string);
