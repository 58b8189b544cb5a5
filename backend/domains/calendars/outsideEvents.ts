// Makes the events of a calendar file into events as the family's own are kept.
import { createHash } from 'node:crypto';
import { addDays, dayOf, offsetAt, startOfDay, todayIn, toFloating } from '../../dates/dates.ts';
import { plainText } from '../../plainText.ts';
import type { CalendarAccount, EventRecord, EventSeries, OutsideCalendar } from '../../records.ts';
import { Clocks, type Component, readDuration, ruleOf, type Time } from './iCalendar.ts';

const MINUTE = 60_000;
/** Every answer brings all series along, and old calendars are full of those that have ended. */
const DAYS_KEPT = 366;

interface Source {
  calendar: Pick<OutsideCalendar, 'id' | 'color'>;
  account: Pick<CalendarAccount, 'personId' | 'source'>;
  /** Of the calendar's owner. */
  timeZone: string;
  now: Date;
}

interface Found {
  events: EventRecord[];
  series: EventSeries[];
  /** The names of those that repeat in a way that isn't known here. */
  cutShort: string[];
}

interface Dates {
  occurringOn: string;
  endingOn: string | null;
  startDate: string | null;
  endDate: string | null;
}

function datesOf(event: Component, start: Time, clocks: Clocks, timeZone: string): Dates {
  const given = event.first('DTEND');
  const end = given && clocks.read(given);
  const length = end ? end.at - start.at : readDuration(event.text('DURATION'));
  if (!start.isDay) {
    const endingOn = length > 0 ? new Date(start.at + length).toISOString() : null;
    return { occurringOn: new Date(start.at).toISOString(), endingOn, startDate: null, endDate: null };
  }
  const startDate = dayOf(start.floating);
  const lastDay = dayOf(end?.floating ?? start.floating + length);
  const endDate = lastDay > startDate ? lastDay : addDays(startDate, 1);
  return {
    occurringOn: new Date(startOfDay(startDate, timeZone)).toISOString(),
    endingOn: new Date(startOfDay(endDate, timeZone) - MINUTE).toISOString(),
    startDate,
    endDate,
  };
}

const idOf = (...names: string[]) =>
  createHash('sha256').update(names.join('\n')).digest('base64url').slice(0, 24);

/** By event, the occurrences that a file tells of once more, changed or called off. */
function replacedOccurrences(entries: readonly Component[], clocks: Clocks): Map<string, Time[]> {
  const replaced = new Map<string, Time[]>();
  for (const entry of entries) {
    const which = entry.first('RECURRENCE-ID');
    const time = which && clocks.read(which);
    if (!time) continue;
    const uid = entry.text('UID');
    replaced.set(uid, [...(replaced.get(uid) ?? []), time]);
  }
  return replaced;
}

/** The occurrences that a series leaves out, named as the app names them. */
function exdatesOf(entry: Component, start: Time, replaced: Time[], clocks: Clocks, timeZone: string) {
  const leftOut = entry
    .all('EXDATE')
    .flatMap(({ value, params }) =>
      value.split(',').flatMap((part) => clocks.read({ value: part, params }) ?? []),
    );
  const offset = offsetAt(start.at, timeZone);
  const exdates = [...leftOut, ...replaced].map(({ floating, at }) =>
    start.isDay
      ? `${dayOf(floating)}T00:00:00+00:00`
      : new Date(toFloating(at, timeZone) - offset).toISOString(),
  );
  return [...new Set(exdates)];
}

export function readEvents(file: Component, { calendar, account, timeZone, now }: Source): Found {
  const oldest = addDays(todayIn(timeZone, now), -DAYS_KEPT).replaceAll('-', '');
  const clocks = new Clocks(file, timeZone);
  const found: Found = { events: [], series: [], cutShort: [] };
  const entries = file.parts.filter(({ kind }) => kind === 'VEVENT');
  const ids = new Set<string>();

  const replaced = replacedOccurrences(entries, clocks);

  for (const entry of entries) {
    const begin = entry.first('DTSTART');
    const start = begin && clocks.read(begin);
    if (!start || /^cancelled$/i.test(entry.text('STATUS'))) continue;
    const uid = entry.text('UID');
    const occurrence = entry.text('RECURRENCE-ID');
    let id = idOf(calendar.id, uid, occurrence);
    // Some files give all their events the same name.
    if (ids.has(id)) id = idOf(calendar.id, uid, occurrence, String(start.at), entry.text('SUMMARY'));
    ids.add(id);

    const url = entry.text('URL');
    const description = entry.text('DESCRIPTION');
    const created = entry.first('CREATED');
    const fields = {
      id,
      name: entry.text('SUMMARY') || 'Busy',
      emoji: null,
      description: (/<\w[^<>]*>/.test(description) ? plainText(description) : description) || null,
      location: entry.text('LOCATION') || null,
      folderId: null,
      listId: null,
      userIds: [account.personId],
      createdById: account.personId,
      minutesBefore: [],
      notifyType: null,
      source: account.source,
      calendarId: calendar.id,
      externalUrl: /^https?:\/\//i.test(url) ? url : null,
      background: calendar.color,
      externalAttendees: [],
      createdAt: new Date((created && clocks.read(created)?.at) ?? start.at).toISOString(),
      idempotencyKey: null,
    };
    const dates = datesOf(entry, start, clocks, timeZone);
    const repeats = !occurrence && entry.first('RRULE') !== undefined;
    const rrule = repeats ? ruleOf(entry) : undefined;
    if (!rrule) {
      if (repeats) found.cutShort.push(fields.name);
      found.events.push({ ...fields, ...dates, seriesId: null });
      continue;
    }
    const [, until] = /UNTIL=(\d{8})/i.exec(rrule) ?? [];
    if (until && until < oldest) continue;
    found.series.push({
      ...fields,
      originalOccurringOn: dates.occurringOn,
      originalEndingOn: dates.endingOn,
      originalStartDate: dates.startDate,
      originalEndDate: dates.endDate,
      rrule,
      exdates: exdatesOf(entry, start, replaced.get(uid) ?? [], clocks, timeZone),
    });
  }
  return found;
}
