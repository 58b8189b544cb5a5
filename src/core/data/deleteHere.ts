import { isGone } from './errors';
import { surely } from './surely';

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
