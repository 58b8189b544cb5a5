import { HOUR, MINUTE } from '../../dates/dates.ts';
import { HttpError } from '../../http.ts';
import type { OutsideCalendar, Person } from '../../records.ts';
import type { Service } from '../../service.ts';
import { Stopwatch } from '../../stopwatch.ts';
import { announceCalendars, viewersOf } from './accounts.ts';
import { MAX_MS } from './allowance.ts';
import { fetchCalendar, fillCalendar, parseCalendar } from './connecting.ts';
import { hasEnd } from './iCalendar.ts';

/** The time that all calendars of a person may take together in an hour. */
interface Turn {
  began: number;
  left: number;
}

const turns = new WeakMap<Service, Map<string, Turn>>();

function turnOf(service: Service, personId: string): Turn {
  const byPerson = turns.get(service) ?? new Map<string, Turn>();
  turns.set(service, byPerson);
  const began = service.now().getTime();
  const last = byPerson.get(personId);
  if (last && began - last.began < HOUR) return last;
  const turn = { began, left: MAX_MS };
  byPerson.set(personId, turn);
  return turn;
}

/** A file that breaks the reader costs its own calendar the news, and no other. */
function fill(
  service: Service,
  calendar: OutsideCalendar,
  owner: Person,
  text: string,
  ms: number,
): boolean | undefined {
  try {
    return service.store.transaction(() => fillCalendar(service, calendar, parseCalendar(text, ms)), owner);
  } catch (error) {
    if (!(error instanceof HttpError)) console.error('A calendar could not be read:', error);
    return undefined;
  }
}

/** Looks for what has changed in a calendar. When it can't be read, its events stay. */
export async function readAgain(
  service: Service,
  { id, accountId, address }: OutsideCalendar,
): Promise<void> {
  const { store, now } = service;
  const accounts = store.table('calendarAccounts');
  const turn = turnOf(service, accounts.get(accountId)?.personId ?? '');
  if (!address || turn.left <= 0) return;
  const text = await fetchCalendar(address).catch(() => undefined);
  if (service.isClosed) return;
  const calendars = store.table('outsideCalendars');
  // Meanwhile it may have been disconnected.
  const calendar = calendars.get(id);
  const account = accounts.get(calendar?.accountId);
  const owner = store.table('people').get(account?.personId);
  if (!calendar || !account || !owner) return;

  const moment = now().toISOString();
  const unread = { checkedAt: moment, unreadSince: calendar.unreadSince ?? moment };
  const brokenOffAt = text === undefined || hasEnd(text) ? null : text.length;
  if (text === undefined) calendars.update(id, unread);
  // Some calendars never write their end: they come the same way again.
  else if (brokenOffAt !== null && brokenOffAt !== calendar.brokenOffAt)
    calendars.update(id, { ...unread, brokenOffAt });
  else {
    const { left } = turn;
    const watch = new Stopwatch();
    const hasChanged = fill(service, calendar, owner, text, left);
    turn.left -= watch.ms;
    if (hasChanged) announceCalendars(service.contextFor(owner), viewersOf(service, account));
    // When others have taken its time it stays due, and comes first in the next hour.
    if (hasChanged === undefined && (turn.left > 0 || left === MAX_MS)) calendars.update(id, unread);
  }
}

/** Reads what nobody has looked at for an hour, what has waited longest first. */
export async function readDue(service: Service): Promise<void> {
  const due = new Date(service.now().getTime() - HOUR).toISOString();
  const calendars = service.store.table('outsideCalendars').all();
  for (const calendar of calendars.sort((one, other) => one.checkedAt.localeCompare(other.checkedAt)))
    if (!service.isClosed && calendar.checkedAt <= due) await readAgain(service, calendar);
}

/** Reads every calendar that has an address once an hour. */
export function keepCalendarsFresh(service: Service): void {
  let isReading = false;
  const read = () => {
    if (service.isClosed) clearInterval(timer);
    if (service.isClosed || isReading) return;
    isReading = true;
    readDue(service)
      .catch((error) => console.error('Calendars could not be read:', error))
      .finally(() => {
        isReading = false;
      });
  };
  const timer = setInterval(read, MINUTE).unref();
  read();
}
