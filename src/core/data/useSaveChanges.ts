import { useState } from 'react';
import { changedFields } from './changedFields';
import { createRetryKeys } from './useRetryKeys';

/**
 * Saves what somebody has changed in an input, however often it is tried. The server may have taken in an earlier try
 * whose answer was lost: what is as it was before that one is sent, too.
 */
export function createSaveChanges() {
  const once = createRetryKeys();
  const unanswered = new Map<string, object[]>();
  return async <Input extends object, Result>(
    what: string,
    input: Input,
    before: Input,
    /** The context tells the server what the lists of the input held before, and how its person sees the rest. */
    send: (
      changes: Partial<Input> & { idempotencyKey: string },
      context: { before: Input; input: Input },
      /** All that the server may have of it, unless others have changed it: first what was there before. */
      states: readonly Input[],
    ) => Promise<Result>,
  ): Promise<Result> => {
    const tries = (unanswered.get(what) ?? []) as Input[];
    unanswered.set(what, [...tries, input]);
    const states = [before, ...tries];
    const changes = changedFields(input, ...states);
    const result = await once(what, (idempotencyKey) =>
      send({ ...changes, idempotencyKey }, { before, input }, states),
    );
    unanswered.delete(what);
    return result;
  };
}

/** For changes that all begin on one screen. */
export const useSaveChanges = () => useState(createSaveChanges)[0];
