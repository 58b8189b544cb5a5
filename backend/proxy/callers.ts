import { type Call, HttpError } from '../http.ts';
import type { Person } from '../records.ts';
import type { Service } from '../service.ts';
import { personOf } from '../signIn/sessions.ts';

/** Who asks. Only the token counts: where else it might be checked is an address from outside. */
export function callerOf({ request }: Call, { store, now }: Service): Person {
  const person = personOf(store, request.headers.authorization, now());
  if (!person) throw new HttpError(401, 'Sign in first');
  return person;
}
