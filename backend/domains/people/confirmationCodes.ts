import { randomInt, randomUUID } from 'node:crypto';
import type { Context } from '../../context.ts';
import type { ConfirmationCode, Person } from '../../records.ts';
import { hashToken } from '../../secrets.ts';
import type { Store } from '../../store.ts';

const PAUSE_SECONDS = 30;
const PER_HOUR = 10;
const GOOD_MINUTES = 30;
const MAX_GUESSES = 10;

/** Wrong guesses, by code. A refused mutation leaves nothing in the store, so they are counted here. */
const guesses = new WeakMap<Store, Map<string, number>>();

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
  const codes = codesOf(store, viewer.id);
  const [code] = codes;
  const counts = guesses.get(store) ?? new Map<string, number>();
  guesses.set(store, counts);
  const tried = code ? (counts.get(code.id) ?? 0) : 0;
  const fits =
    code?.codeHash === hashToken(text.trim()) &&
    code.email === viewer.email &&
    tried < MAX_GUESSES &&
    now().getTime() - Date.parse(code.sentAt) < GOOD_MINUTES * 60_000;
  if (!fits) {
    if (code) counts.set(code.id, tried + 1);
    throw new Error('Validation failed: Code does not match');
  }
  for (const { id } of codes) store.table('confirmationCodes').delete(id);
  return store.table('people').update(viewer.id, { emailConfirmed: true });
}
