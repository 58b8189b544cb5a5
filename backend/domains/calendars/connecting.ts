import { randomUUID } from 'node:crypto';
import type { Context } from '../../context.ts';
import { HttpError } from '../../http.ts';
import { guardedFetch } from '../../proxy/guardedFetch.ts';
import type { CalendarAccount, OutsideCalendar } from '../../records.ts';
import type { Row, Table } from '../../storage/store.ts';
import type { Source } from '../../types.generated.ts';
import { accountsOf, announceCalendars, viewersOf } from './accounts.ts';
import { allowance, type Spend } from './allowance.ts';
import { type Component, decodeCalendar, hasEnd, readICalendar } from './iCalendar.ts';
import { readEvents } from './outsideEvents.ts';

/** Years of a busy calendar fit in. */
export const MAX_CALENDAR_BYTES = 20 * 1024 * 1024;
const MAX_MS = 30_000;

const COLORS: Partial<Record<Source, string>> = {
  google: '#A9C7F5',
  apple: '#D5D5DB',
  live_connect: '#A5CDEB',
  exchange: '#A8D5BA',
  office365: '#F3BBA5',
  teamsnap: '#F5CB9B',
};

interface CalendarFile {
  content: Component;
  /** How long it is, if its end is missing. */
  brokenOffAt: number | null;
  /** What it may still cost. */
  spend: Spend;
}

export function parseCalendar(text: string, ms?: number): CalendarFile {
  const spend = allowance(ms);
  const content = readICalendar(text, spend);
  if (!content) throw new HttpError(400, 'This is no calendar. Its address or file usually ends in ".ics".');
  return { content, brokenOffAt: hasEnd(text) ? null : text.length, spend };
}

/** Gets the calendar of an address as calendar services hand it out, "webcal:" included. */
export async function fetchCalendar(address: string): Promise<string> {
  const { status, body } = await guardedFetch(address.replace(/^webcals?:/i, 'https:'), {
    maxBytes: MAX_CALENDAR_BYTES,
    maxMs: MAX_MS,
  });
  if (status !== 200) throw new HttpError(502, 'There is no calendar at this address');
  return decodeCalendar(body);
}

/** Rows that stay as they were aren't written again. */
function replaceRows<R extends Row & { calendarId: string | null }>(
  table: Table<R>,
  calendarId: string,
  rows: readonly R[],
): boolean {
  const before = new Map(table.where('calendarId', calendarId).map((row) => [row.id, row]));
  const changed = rows.filter((row) => JSON.stringify(before.get(row.id)) !== JSON.stringify(row));
  for (const row of changed) table.put(row);
  for (const { id } of rows) before.delete(id);
  for (const id of before.keys()) table.delete(id);
  return changed.length > 0 || before.size > 0;
}

/** Gives a calendar the events of its file, and tells whether any has changed. */
export function fillCalendar(
  { store, now }: Pick<Context, 'store' | 'now'>,
  calendar: OutsideCalendar,
  { content, brokenOffAt, spend }: CalendarFile,
): boolean {
  const account = store.table('calendarAccounts').get(calendar.accountId);
  const owner = store.table('people').get(account?.personId);
  if (!account || !owner) return false;
  const source = { calendar, account, timeZone: owner.timeZone, now: now() };
  const found = readEvents(content, source, spend);
  store.table('outsideCalendars').update(calendar.id, {
    checkedAt: now().toISOString(),
    unreadSince: null,
    brokenOffAt,
    cutShort: found.cutShort,
  });
  const events = replaceRows(store.table('events'), calendar.id, found.events);
  return replaceRows(store.table('eventSeries'), calendar.id, found.series) || events;
}

interface Given {
  file: CalendarFile;
  address: string | null;
  /** For a calendar that doesn't tell its own. */
  name: string;
}

/** Adds a calendar to the viewer's account of a service; one that is there already gets its events anew. */
export function connect(context: Context, source: Source, { file, address, name }: Given): void {
  const { store, viewer, now } = context;
  const account =
    accountsOf(context, viewer.id).find((other) => other.source === source) ??
    store.table('calendarAccounts').put({ id: randomUUID(), personId: viewer.id, source, sharedWithIds: [] });
  const calendars = store.table('outsideCalendars');
  const title = file.content.text('X-WR-CALNAME') || name;
  const before = calendars
    .where('accountId', account.id)
    .find((other) => other.address === address && (address !== null || other.name === title));
  const [color] = /^#[\da-f]{6}/i.exec(file.content.text('X-APPLE-CALENDAR-COLOR')) ?? [];
  const calendar = calendars.put({
    id: before?.id ?? randomUUID(),
    accountId: account.id,
    name: title,
    color: color ?? COLORS[source] ?? '#D5D5DB',
    shown: true,
    address,
    checkedAt: now().toISOString(),
    unreadSince: null,
    brokenOffAt: null,
    cutShort: [],
  });
  fillCalendar(context, calendar, file);
  announceCalendars(context, viewersOf(context, account));
}

/** Shows the events of these calendars of an account, and hides those of all others. */
export function chooseCalendars(context: Context, account: CalendarAccount, ids: readonly string[]): void {
  const calendars = context.store.table('outsideCalendars');
  for (const { id } of calendars.where('accountId', account.id))
    calendars.update(id, { shown: ids.includes(id) });
  announceCalendars(context, viewersOf(context, account));
}

export function disconnect(context: Context, account: CalendarAccount): void {
  const { store } = context;
  const viewers = viewersOf(context, account);
  for (const { id } of store.table('outsideCalendars').where('accountId', account.id)) {
    replaceRows(store.table('events'), id, []);
    replaceRows(store.table('eventSeries'), id, []);
    store.table('outsideCalendars').delete(id);
  }
  store.table('calendarAccounts').delete(account.id);
  announceCalendars(context, viewers);
}
