import { randomUUID } from 'expo-crypto';
import { useState } from 'react';
import { surely } from './surely';

/**
 * Gives what makes or changes a thing once, however often it is tried: the server may have done it already, and only its
 * answer was lost. Each attempt at the same thing carries the same key until one succeeds.
 */
export function createRetryKeys() {
  const keys = new Map<string, string>();
  return async <Result>(what: string, make: (idempotencyKey: string) => Promise<Result>): Promise<Result> => {
    const key = keys.get(what) ?? randomUUID();
    keys.set(what, key);
    const result = await surely(() => make(key));
    keys.delete(what);
    return result;
  };
}

/** For attempts that all begin on one screen. */
export const useRetryKeys = () => useState(createRetryKeys)[0];
