import { randomInt, randomUUID } from 'node:crypto';
import type { Context } from '../../context.ts';
import type { ConfirmationCode, Person } from '../../records.ts';
import { countTry, mayTry } from '../../signIn/guesses.ts';
import { hashToken } from '../../signIn/secrets.ts';
import type { Store } from '../../storage/store.ts';

const PAUSE_SECONDS = 30;
const PER_HOUR = 10;
const GOOD_MINUTES = 30;

/** The codes of a person, the newest first. */
const codesOf = (store: Store, personId: string): ConfirmationCode[] =>
  store.table('confirmationCodes').where('personId', personId).reverse();

export function sendCode({ store, viewer, now, post }: Context): void {
  if (!viewer.email) throw new Error('Please enter an email address first.');
  const codes = store.table('confirmationCodes');
  const sentAt = now().toISOString();
  const age = (code: ConfirmationCode) => (now().getTime() - Date.parse(code.sentAt)) / 1000;
  const sent = codesOf(store, viewer.id);
  for (const old of sent) if (age(old) > 3600) codes.delete(old.id);
  // Whoever has just corrected the address needn't wait.
  if (sent[0]?.email === viewer.email && age(sent[0]) < PAUSE_SECONDS)
    throw new Error('Validation failed: Please wait before sending another confirmation code');
  if (sent.filter((code) => age(code) <= 3600).length >= PER_HOUR)
    throw new Error('Validation failed: You have exceeded the limit of confirmation code sends');
  const code = String(randomInt(1_000_000)).padStart(6, '0');
  codes.put({
    id: randomUUID(),
    personId: viewer.id,
    email: viewer.email,
    codeHash: hashToken(code),
    sentAt,
  });
  post({ to: viewer.email, subject: 'Your confirmation code for Tarvo is', code, sentAt });
}

export function confirmCode({ store, viewer, now }: Context, text: string): Person {
  // They got no answer and try again.
  if (viewer.emailConfirmed) return viewer;
  const codes = codesOf(store, viewer.id);
  const [code] = codes;
  const fits =
    code?.codeHash === hashToken(text.trim()) &&
    code.email === viewer.email &&
    mayTry(store, code.id, now()) &&
    now().getTime() - Date.parse(code.sentAt) < GOOD_MINUTES * 60_000;
  if (!fits) {
    if (code) countTry(store, code.id, now());
    throw new Error('Validation failed: Code does not match');
  }
  for (const { id } of codes) store.table('confirmationCodes').delete(id);
  return store.table('people').update(viewer.id, { emailConfirmed: true });
}
