// Whoever has forgotten their password gets a code in the terminal of this computer, which leads to a new one.
import { randomInt } from 'node:crypto';
import { findByEmail } from '../people.ts';
import type { Person } from '../records.ts';
import type { Service } from '../service.ts';
import type { Store } from '../storage/store.ts';
import { countTry, guesserOf, mayTry } from './guesses.ts';
import { hashPassword, isPassword } from './secrets.ts';
import { endOtherSessions } from './sessions.ts';

const MINUTE = 60_000;
const PAUSE = MINUTE / 2;
const GOOD = 30 * MINUTE;
/** More than a code that only confirms an address: this one opens an account, and may be guessed at for years. */
const DIGITS = 8;

/** The same for every reason: it tells nothing of the address. */
const NO_FIT =
  "This code doesn't work here. Please look again, or ask for another one. After ten wrong ones, wait a quarter of an hour.";

interface Code {
  text: string;
  sentAt: number;
  isUsed: boolean;
}

/** The newest of each person. */
const codes = new WeakMap<Store, Map<string, Code>>();

function codesOf(store: Store): Map<string, Code> {
  const known = codes.get(store) ?? new Map<string, Code>();
  codes.set(store, known);
  return known;
}

const isGood = ({ sentAt }: Code, now: Date) => now.getTime() - sentAt < GOOD;

/** Nothing tells the caller whether the address is known. */
export function sendCode({ store, now, mailbox }: Service, email: string): void {
  const person = findByEmail(store, email);
  if (!person?.email) return;
  const sentAt = now().getTime();
  const last = codesOf(store).get(person.id);
  const isOpen = last && !last.isUsed && isGood(last, now());
  // The form was sent twice.
  if (isOpen && sentAt - last.sentAt < PAUSE) return;
  // Whoever asks again, or asks for somebody else, doesn't spoil the code that is just being typed.
  const text = isOpen ? last.text : String(randomInt(10 ** DIGITS)).padStart(DIGITS, '0');
  codesOf(store).set(person.id, { text, sentAt, isUsed: false });
  mailbox.print({
    to: person.email,
    subject: 'If you have forgotten your password, this code leads to a new one:',
    code: text,
  });
}

/** Gives the person the new password, and signs out whoever knew the old one. Or tells why not. */
export async function takePassword(
  { store, now }: Service,
  { email, code, password }: { email: string; code: string; password: string },
  cookies?: string,
): Promise<Person | string> {
  const person = findByEmail(store, email);
  if (!person) return NO_FIT;
  const sent = codesOf(store).get(person.id);
  const tries = `code of ${guesserOf(store, person.id, cookies)}`;
  const fits =
    sent && isGood(sent, now()) && mayTry(store, tries, now()) && code.replace(/\s/g, '') === sent.text;
  // The form was sent twice, or again as its answer was lost.
  if (fits && sent.isUsed && (await isPassword(password, person.passwordHash ?? ''))) return person;
  if (!fits || sent.isUsed) {
    countTry(store, tries, now());
    return NO_FIT;
  }
  sent.isUsed = true;
  const passwordHash = await hashPassword(password);
  return store.transaction(() => {
    endOtherSessions(store, person.id, undefined);
    return store.table('people').update(person.id, { passwordHash });
  });
}
