// Makes the events of a calendar file into events as the family's own are kept.
import { createHash } from 'node:crypto';
import { addDays, dayOf, startOfDay, todayIn } from '../../dates/dates.ts';
import { recurrenceOf } from '../../dates/recurrence.ts';
import { plainText } from '../../plainText.ts';
import type { CalendarAccount, EventRecord, EventSeries, OutsideCalendar } from '../../records.ts';
import { allowance, type Spend } from './allowance.ts';
import {
  type Change,
  changesByEvent,
  endBefore,
  exdatesOf,
  goOn,
  isCancelled,
  lasts,
  startOfDayOf,
} from './changedDays.ts';
import { Clocks, type Time } from './clocks.ts';
import { type Component, readDuration, ruleOf } from './iCalendar.ts';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
/** Every answer brings all series along, and old calendars are full of those that have ended. */
const DAYS_KEPT = 366;
/** What lasts longer than a year doesn't repeat. */
const LONGEST_REPEATED = 366 * DAY;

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

function lengthOf(event: Component, start: Time, clocks: Clocks): number {
  const given = event.first('DTEND');
  const end = given && clocks.read(given);
  if (!end) return readDuration(event.text('DURATION'));
  return start.isDay ? end.floating - start.floating : end.at - start.at;
}

function datesOf({ at, floating, isDay }: Time, length: number, timeZone: string): Dates {
  if (!isDay) {
    const endingOn = length > 0 ? new Date(at + length).toISOString() : null;
    return { occurringOn: new Date(at).toISOString(), endingOn, startDate: null, endDate: null };
  }
  const startDate = dayOf(floating);
  const lastDay = dayOf(floating + length);
  const endDate = lastDay > startDate ? lastDay : addDays(startDate, 1);
  return {
    occurringOn: new Date(startOfDay(startDate, timeZone)).toISOString(),
    endingOn: new Date(startOfDay(endDate, timeZone) - MINUTE).toISOString(),
    startDate,
    endDate,
  };
}

/** Midnight names a whole day in the app's own rules, and a moment in those of others. */
const withExactEnd = (rrule: string) => rrule.replace(/(UNTIL=\d{8}T\d{4})00Z/i, '$101Z');

const idOf = (...names: string[]) =>
  createHash('sha256').update(names.join('\n')).digest('base64url').slice(0, 24);

/** What repeats in the same way from one day on. */
interface Stretch {
  fields: Omit<EventRecord, keyof Dates | 'seriesId'>;
  start: Time;
  length: number;
  rrule: string;
  timeZone: string;
  leftOut: readonly Time[];
}

/** Reads the events of one calendar file. */
class Reader {
  readonly found: Found = { events: [], series: [], cutShort: [] };
  readonly #source: Source;
  readonly #spend: Spend = allowance();
  readonly #clocks: Clocks;
  readonly #entries: readonly Component[];
  readonly #changes: ReadonlyMap<string, Change[]>;
  readonly #ids = new Set<string>();
  /** The first day that still counts, as a floating time. */
  readonly #oldest: number;

  constructor(file: Component, source: Source) {
    this.#source = source;
    this.#clocks = new Clocks(file, source.timeZone, this.#spend);
    this.#entries = file.parts.filter(({ kind }) => kind === 'VEVENT');
    this.#spend(this.#entries.length);
    this.#changes = changesByEvent(this.#entries, this.#clocks);
    this.#oldest = Date.parse(addDays(todayIn(source.timeZone, source.now), -DAYS_KEPT));
  }

  read(): Found {
    const repeating = new Set(
      this.#entries.filter((entry) => entry.text('RRULE')).map((entry) => entry.text('UID')),
    );
    for (const entry of this.#entries) {
      // Its series brings it along.
      if (lasts({ entry }) && repeating.has(entry.text('UID'))) continue;
      this.#spend(0);
      if (!isCancelled(entry)) this.#add(entry);
    }
    return this.found;
  }

  #fieldsOf(entry: Component, start: Time) {
    const { calendar, account } = this.#source;
    const names = [calendar.id, entry.text('UID'), entry.text('RECURRENCE-ID')];
    let id = idOf(...names);
    // Some files give all their events the same name.
    if (this.#ids.has(id)) id = idOf(...names, String(start.at), entry.text('SUMMARY'));
    this.#ids.add(id);

    const url = entry.text('URL');
    const description = entry.text('DESCRIPTION');
    const created = entry.first('CREATED');
    return {
      id,
      name: entry.text('SUMMARY') || 'Busy',
      emoji: null,
      description: (/<\w[^<>]*>/.test(description) ? plainText(description) : description) || null,
      location: entry.text('LOCATION') || null,
      folderId: null,
      listId: null,
      userIds: [account.personId],
      invitedIds: [],
      createdById: account.personId,
      minutesBefore: [],
      notifyType: null,
      source: account.source,
      calendarId: calendar.id,
      externalUrl: /^https?:\/\//i.test(url) ? url : null,
      background: calendar.color,
      externalAttendees: [],
      createdAt: new Date((created && this.#clocks.read(created)?.at) ?? start.at).toISOString(),
    };
  }

  #timesOf = (entry: Component, name: string): Time[] =>
    entry.all(name).flatMap((property) => this.#clocks.readAll(property));

  #add(entry: Component): void {
    const begin = entry.first('DTSTART');
    const start = begin && this.#clocks.read(begin);
    if (!start) return;
    const fields = this.#fieldsOf(entry, start);
    const length = lengthOf(entry, start, this.#clocks);
    const repeats = entry.text('RRULE') !== '' && !entry.first('RECURRENCE-ID');
    const rrule = repeats && length <= LONGEST_REPEATED ? ruleOf(entry) : undefined;
    const changes = repeats ? (this.#changes.get(entry.text('UID')) ?? []) : [];
    const single = changes.filter((change) => !lasts(change)).map(({ which }) => which);
    const leftOut = [...this.#timesOf(entry, 'EXDATE'), ...single];
    const addSingle = (id: string, time: Time) => {
      const dates = datesOf(time, length, this.#source.timeZone);
      this.found.events.push({ ...fields, id, ...dates, seriesId: null });
    };

    const timeZone = this.#clocks.zoneOf(begin);
    const series = rrule
      ? this.#seriesOf({ fields, start, length, rrule, timeZone, leftOut }, changes.filter(lasts))
      : [];
    this.found.series.push(...series);
    if (!rrule) addSingle(fields.id, start);
    if (repeats && !rrule) this.found.cutShort.push(fields.name);

    const known = new Set([start, ...leftOut].map(({ at }) => at));
    for (const time of this.#timesOf(entry, 'RDATE')) {
      if (known.has(time.at) || series.some((one) => recurrenceOf(one, one.timeZone).fallsAt(time.at)))
        continue;
      known.add(time.at);
      addSingle(idOf(fields.id, String(time.at)), time);
    }
  }

  /** A change that lasts ends a series, and another one begins. */
  #seriesOf(stretch: Stretch, [change, ...later]: readonly Change[]): EventSeries[] {
    const { fields, start, length, rrule, timeZone, leftOut } = stretch;
    // A series is on every page of the calendar, a long one many times over.
    this.#spend(50 + length / DAY);
    const dates = datesOf(start, length, this.#source.timeZone);
    const ended = change ? endBefore(rrule, change.which) : rrule;
    const series = {
      ...fields,
      originalOccurringOn: dates.occurringOn,
      originalEndingOn: dates.endingOn,
      originalStartDate: dates.startDate,
      originalEndDate: dates.endDate,
      rrule: start.isDay ? ended : withExactEnd(ended),
      timeZone,
      exdates: exdatesOf(leftOut, start, timeZone),
    };
    const kept = recurrenceOf(series, timeZone).next(this.#oldest) ? [series] : [];
    const next = change && this.#stretchFrom(change, { ...series, rrule }, leftOut);
    return next ? [...kept, ...this.#seriesOf(next, later)] : kept;
  }

  #stretchFrom(
    { which, entry }: Change,
    before: EventSeries & { rrule: string },
    leftOut: readonly Time[],
  ): Stretch | undefined {
    const begin = entry.first('DTSTART');
    const start = begin && this.#clocks.read(begin);
    if (!start || isCancelled(entry)) return undefined;
    const dayOn = (time: Time) => startOfDayOf(time, before.timeZone);
    const moved = dayOn(start) - dayOn(which);
    return {
      fields: this.#fieldsOf(entry, start),
      start,
      length: lengthOf(entry, start, this.#clocks),
      rrule: ruleOf(entry) || goOn(before, which, moved / DAY),
      timeZone: this.#clocks.zoneOf(begin),
      // What was left out stays so at its new time.
      leftOut: leftOut.map((time) => ({
        ...time,
        isDay: true,
        floating: dayOn(time) + moved,
      })),
    };
  }
}

export const readEvents = (file: Component, source: Source): Found => new Reader(file, source).read();
