// People from outside the family: they are invited by letter, and answer on a page of their own.
import { randomUUID } from 'node:crypto';
import { isDeepStrictEqual } from 'node:util';
import type { Context } from '../../context.ts';
import { fromFloating } from '../../dates/dates.ts';
import type { Attendee, EventRecord } from '../../records.ts';
import { randomToken } from '../../signIn/secrets.ts';
import type { Store } from '../../storage/store.ts';
import type { AnyEvent } from './eventAccess.ts';

/** What a guest has proposed, once that was answered. */
const settled = { counterHumanized: null, proposedStart: null };

const TABLES = ['events', 'eventSeries'] as const;

export const emailsOf = ({ externalAttendees }: Pick<AnyEvent, 'externalAttendees'>): string[] =>
  externalAttendees.map(({ email }) => email);

/** Whoever has been invited already keeps the answer given. */
export const guestsFor = (emails: readonly string[], before: readonly Attendee[]): Attendee[] =>
  [...new Set(emails)].map(
    (email) =>
      before.find((guest) => guest.email === email) ?? {
        id: randomUUID(),
        token: randomToken(),
        email,
        status: 'needs_action',
        responseComment: null,
        counterHumanized: null,
        proposedStart: null,
      },
  );

/** When an event takes place. Whoever comes each week isn't asked again because that ends one day. */
function timesOf(event: AnyEvent) {
  const [moment, last, startDate, endDate, rule = null] =
    'rrule' in event
      ? [
          event.originalOccurringOn,
          event.originalEndingOn,
          event.originalStartDate,
          event.originalEndDate,
          event.rrule?.replace(/;?(UNTIL|COUNT)=[^;]*/gi, ''),
        ]
      : [event.occurringOn, event.endingOn, event.startDate, event.endDate];
  return startDate ? { start: startDate, end: endDate, rule } : { start: moment, end: last ?? moment, rule };
}

/** Writes to whoever is new to a stored event. Another time asks everybody again, except those who have proposed it. */
export function inviteGuests<E extends AnyEvent>(context: Context, event: E, before?: AnyEvent): E {
  const { store, post, viewer, baseUrl, now } = context;
  const { start } = timesOf(event);
  const hasMoved = before && start && !isDeepStrictEqual(timesOf(event), timesOf(before));
  const write = ({ email, token }: Attendee, news: string) =>
    post({
      to: email,
      subject: `${viewer.firstName ?? 'Somebody'} ${news}: ${event.name}`,
      link: `${baseUrl}/invitation/${token}`,
      sentAt: now().toISOString(),
    });
  const externalAttendees = event.externalAttendees.map((guest): Attendee => {
    const earlier = before?.externalAttendees.find(({ id }) => id === guest.id);
    if (!earlier) write(guest, 'invites you');
    if (!earlier || !hasMoved) return guest;
    if (earlier.proposedStart === start) return { ...guest, ...settled, status: 'accepted' };
    write(guest, 'has another time for you');
    return { ...guest, ...settled, status: 'needs_action' };
  });
  if (!hasMoved || externalAttendees.length === 0) return event;
  return store
    .table('rrule' in event ? 'eventSeries' : 'events')
    .update(event.id, { externalAttendees }) as E;
}

interface Invitation {
  event: AnyEvent;
  guest: Attendee;
  change: (answer: Partial<Attendee>) => AnyEvent;
}

function findGuest(store: Store, isMeant: (guest: Attendee) => boolean): Invitation | undefined {
  for (const name of TABLES)
    for (const event of store.table(name).all()) {
      const guest = event.externalAttendees.find(isMeant);
      if (!guest) continue;
      const change: Invitation['change'] = (answer) => {
        const externalAttendees = event.externalAttendees.map((other) =>
          other.id === guest.id ? { ...guest, ...answer } : other,
        );
        return store.table(name).update(event.id, { externalAttendees });
      };
      return { event, guest, change };
    }
  return undefined;
}

export const findInvitation = (store: Store, token: string): Invitation | undefined =>
  findGuest(store, (guest) => guest.token === token);

/** Only a single event with a time can move for the sake of one guest. */
export const canPropose = (event: AnyEvent): event is EventRecord =>
  'occurringOn' in event && event.occurringOn !== null && event.startDate === null;

const ANSWERS = { yes: 'accepted', maybe: 'tentative', no: 'declined', other: 'waiting' } as const;
const LONGEST_NOTE = 1000;

export interface Answer {
  answer: string;
  note: string;
  /** The wall-clock time that would suit the guest, in the zone of whoever invited. */
  time: string;
}

export function answerInvitation(
  { event, change }: Invitation,
  { answer, note, time }: Answer,
  timeZone: string,
): AnyEvent | undefined {
  if (!Object.hasOwn(ANSWERS, answer)) return undefined;
  const status = ANSWERS[answer as keyof typeof ANSWERS];
  const floating = Date.parse(`${time}Z`);
  const proposes = status === 'waiting' && canPropose(event) && !Number.isNaN(floating);
  if (status === 'waiting' && !proposes) return undefined;
  const moment = proposes ? new Date(fromFloating(floating, timeZone)) : undefined;
  return change({
    status,
    responseComment: note.trim().slice(0, LONGEST_NOTE) || null,
    proposedStart: moment?.toISOString() ?? null,
    counterHumanized: moment ? describeMoment(moment, timeZone) : null,
  });
}

export const describeMoment = (moment: Date, timeZone: string): string =>
  new Intl.DateTimeFormat('en-US', {
    weekday: 'short',
    month: 'short',
    day: 'numeric',
    hour: 'numeric',
    minute: '2-digit',
    timeZone,
  })
    .format(moment)
    .replaceAll('\u202f', ' ');

/** Moves an event to the time that a guest has proposed, or turns that time down. */
export function settleProposal(
  context: Context,
  id: string,
  accept: boolean,
  mayChange: (event: AnyEvent) => boolean,
): { event: AnyEvent; guest: Attendee } {
  const { store } = context;
  const invitation = findGuest(store, (guest) => guest.id === id);
  if (!invitation || !mayChange(invitation.event)) throw new Error('You do not have access to this event.');
  const { event, guest, change } = invitation;
  let changed = change({ ...settled, status: accept ? 'accepted' : 'needs_action' });
  if (accept && guest.proposedStart && canPropose(event)) {
    const start = Date.parse(guest.proposedStart);
    const length = event.endingOn ? Date.parse(event.endingOn) - Date.parse(event.occurringOn ?? '') : 0;
    const times = { occurringOn: guest.proposedStart, endingOn: new Date(start + length).toISOString() };
    changed = inviteGuests(context, store.table('events').update(event.id, times), event);
  }
  return { event: changed, guest: changed.externalAttendees.find((other) => other.id === id) ?? guest };
}
