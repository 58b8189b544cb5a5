import { HttpError } from '../../http.ts';
import type { OutsideCalendar } from '../../records.ts';
import type { Service } from '../../service.ts';
import { announceCalendars, viewersOf } from './accounts.ts';
import { fetchCalendar, fillCalendar } from './connecting.ts';
import type { Component } from './iCalendar.ts';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;

/** A file that breaks the reader costs its own calendar the news, and no other. */
function fill(service: Service, calendar: OutsideCalendar, file: Component): boolean | undefined {
  try {
    return service.store.transaction(() => fillCalendar(service, calendar, file));
  } catch (error) {
    if (!(error instanceof HttpError)) console.error('A calendar could not be read:', error);
    return undefined;
  }
}

/** Looks for what has changed in a calendar. When it can't be read, its events stay. */
export async function readAgain(service: Service, { id, address }: OutsideCalendar): Promise<void> {
  if (!address) return;
  const file = await fetchCalendar(address).catch(() => undefined);
  if (service.isClosed) return;
  const { store, now } = service;
  const calendars = store.table('outsideCalendars');
  // Meanwhile it may have been disconnected.
  const calendar = calendars.get(id);
  const account = store.table('calendarAccounts').get(calendar?.accountId);
  const owner = store.table('people').get(account?.personId);
  if (!calendar || !account || !owner) return;
  const hasChanged = file && fill(service, calendar, file);
  if (hasChanged === undefined) {
    const moment = now().toISOString();
    calendars.update(id, { checkedAt: moment, unreadSince: calendar.unreadSince ?? moment });
    return;
  }
  if (hasChanged) announceCalendars(service.contextFor(owner), viewersOf(service, account));
}

async function readDue(service: Service): Promise<void> {
  const due = new Date(service.now().getTime() - HOUR).toISOString();
  for (const calendar of service.store.table('outsideCalendars').all())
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
