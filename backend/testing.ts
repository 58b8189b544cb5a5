import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import type { Backend } from './server.ts';
import { openSession, type Tokens } from './signIn/sessions.ts';

/** Signs a person in without the page. */
export function signIn({ store, service }: Backend, personId: string): Tokens {
  return openSession(store, personId, service.now());
}

interface Result<T> {
  data: T;
  errors?: { message: string }[];
}

/** Sends one operation as the holder of this access token. */
export async function ask<T = Record<string, never>>(
  { url }: Backend,
  token: string,
  query: string,
  variables: object = {},
  extensions: object = {},
): Promise<Result<T>> {
  const response = await fetch(`${url}/graphql`, {
    method: 'POST',
    headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json' },
    body: JSON.stringify({ query, variables, extensions }),
  });
  return (await response.json()) as Result<T>;
}

/** The bytes that are in use, without what is only waiting to be cleared away. */
export function heldBytes(): number {
  setFlagsFromString('--expose-gc');
  runInNewContext('gc')();
  const { heapUsed, arrayBuffers } = process.memoryUsage();
  return heapUsed + arrayBuffers;
}
