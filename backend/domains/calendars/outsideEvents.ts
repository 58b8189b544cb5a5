// Makes the events of a calendar file into events as the family's own are kept.
import { createHash } from 'node:crypto';
import { moveRule } from '../../../src/core/dates/moveRule.ts';
import { addDays, DAY, dayOf, MINUTE, startOfDay, todayIn } from '../../dates/dates.ts';
import { recurrenceOf } from '../../dates/recurrence.ts';
import { plainText } from '../../plainText.ts';
import type { CalendarAccount, EventRecord, EventSeries, OutsideCalendar } from '../../records.ts';
import type { Spend } from './allowance.ts';
import { type Change, changesByEvent, isCancelled, lasts, withoutOutdated } from './changedDays.ts';
import { Clocks, type Time } from './clocks.ts';
import { type Component, readDuration } from './iCalendar.ts';
import { dayIn, exdatesOf, type Repetition, readRepetition, ruleBetween } from './repetition.ts';

/** Every answer brings all series along, and old calendars are full of those that have ended. */
const DAYS_KEPT = 366;
/** What lasts longer than a year doesn't repeat. */
const LONGEST_REPEATED = 366 * DAY;
/** A series is on every page of the calendar, a long one many times over. */
const COST_OF_SERIES = 20;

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
  const property = event.first('DTEND');
  const end = property && clocks.read(property);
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

const idOf = (...names: string[]) =>
  createHash('sha256').update(names.join('\n')).digest('base64url').slice(0, 24);

/** What repeats in the same way from one day on. */
interface Stretch {
  fields: Omit<EventRecord, keyof Dates | 'seriesId' | 'standsFor'>;
  start: Time;
  timeZone: string;
  length: number;
  /** Without one of its own it goes on as before. */
  repetition: Repetition | undefined;
}

/** Reads the events of one calendar file. */
class Reader {
  readonly found: Found = { events: [], series: [], cutShort: [] };
  readonly #source: Source;
  readonly #spend: Spend;
  readonly #clocks: Clocks;
  readonly #entries: readonly Component[];
  readonly #changes: ReadonlyMap<string, Change[]>;
  readonly #series: ReadonlyMap<string, Component>;
  readonly #ids = new Set<string>();
  /** The first day that still counts, as a floating time. */
  readonly #oldest: number;

  constructor(file: Component, source: Source, spend: Spend) {
    this.#source = source;
    this.#spend = spend;
    this.#clocks = new Clocks(file, source.timeZone, spend);
    const entries = file.parts.filter(({ kind }) => kind === 'VEVENT');
    spend(entries.length);
    this.#entries = withoutOutdated(entries, this.#clocks);
    this.#changes = changesByEvent(this.#entries, this.#clocks);
    const repeating = entries.filter((entry) => entry.text('RRULE') && !entry.first('RECURRENCE-ID'));
    this.#series = new Map(repeating.map((entry) => [entry.text('UID'), entry]));
    this.#oldest = Date.parse(addDays(todayIn(source.timeZone, source.now), -DAYS_KEPT));
  }

  read(): Found {
    for (const entry of this.#entries) {
      // Its series brings it along.
      if (lasts({ entry }) && this.#series.has(entry.text('UID'))) continue;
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
    const name = entry.text('SUMMARY') || this.#series.get(entry.text('UID'))?.text('SUMMARY');
    return {
      id,
      name: name || 'Busy',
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

  #stretchOf(entry: Component): Stretch | undefined {
    const begin = entry.first('DTSTART');
    const start = begin && this.#clocks.read(begin);
    if (!start || isCancelled(entry)) return undefined;
    const fields = this.#fieldsOf(entry, start);
    const length = lengthOf(entry, start, this.#clocks);
    const clock = { start, timeZone: this.#clocks.zoneOf(begin) };
    const repetition = length > LONGEST_REPEATED ? undefined : readRepetition(entry, clock, this.#clocks);
    return { ...clock, fields, length, repetition };
  }

  #add(entry: Component): void {
    const stretch = this.#stretchOf(entry);
    if (!stretch) return;
    const { fields, start, length, repetition } = stretch;
    const repeats = entry.text('RRULE') !== '' && !entry.first('RECURRENCE-ID');
    const changes = repeats ? (this.#changes.get(entry.text('UID')) ?? []) : [];
    const single = changes.filter((change) => !lasts(change)).map(({ which }) => which);
    const leftOut = [...this.#timesOf(entry, 'EXDATE'), ...single];
    const addSingle = (id: string, time: Time) => {
      const dates = datesOf(time, length, this.#source.timeZone);
      this.found.events.push({ ...fields, id, ...dates, seriesId: null, standsFor: null });
    };

    const series =
      repeats && repetition ? this.#seriesOf(repetition, stretch, leftOut, changes.filter(lasts)) : [];
    this.found.series.push(...series);
    if (!repeats || !repetition) addSingle(fields.id, start);
    if (repeats && !repetition) this.found.cutShort.push(fields.name);

    const known = new Set([start, ...leftOut].map(({ at }) => at));
    for (const time of this.#timesOf(entry, 'RDATE')) {
      if (known.has(time.at) || series.some((one) => recurrenceOf(one, one.timeZone).fallsAt(time.at)))
        continue;
      known.add(time.at);
      addSingle(idOf(fields.id, String(time.at)), time);
    }
  }

  /** A change that lasts ends a series, and another one begins. All name their days as the first rule has them. */
  #seriesOf(
    repetition: Repetition,
    first: Stretch,
    leftOut: readonly Time[],
    changes: readonly Change[],
  ): EventSeries[] {
    const dayOn = (time: Time) => dayIn(repetition, time);
    const stretches = [first, ...changes.map(({ entry }) => this.#stretchOf(entry))];
    const begins = [first.start, ...changes.map(({ which }) => which)].map(dayOn);
    return stretches.flatMap((stretch, index) => {
      this.#spend(0);
      const [from = 0, to = Infinity] = begins.slice(index);
      if (!stretch) return [];
      const moved = dayIn(stretch, stretch.start) - from;
      const rrule = stretch.repetition
        ? ruleBetween(stretch.repetition, from + moved, to + moved)
        : moveRule(ruleBetween(repetition, from, to), dayOf(from), dayOf(from + moved));
      const exdates = exdatesOf(
        stretch,
        leftOut.map((time) => dayOn(time) + moved),
      );
      return this.#keep(stretch, rrule, exdates);
    });
  }

  #keep({ fields, start, timeZone, length }: Stretch, rrule: string, exdates: string[]): EventSeries[] {
    const dates = datesOf(start, length, this.#source.timeZone);
    const series: EventSeries = {
      ...fields,
      originalOccurringOn: dates.occurringOn,
      originalEndingOn: dates.endingOn,
      originalStartDate: dates.startDate,
      originalEndDate: dates.endDate,
      rrule,
      timeZone,
      exdates,
    };
    if (!recurrenceOf(series, timeZone).next(this.#oldest)) return [];
    this.#spend(Math.max(COST_OF_SERIES, length / DAY));
    return [series];
  }
}

export const readEvents = (file: Component, source: Source, spend: Spend): Found =>
  new Reader(file, source, spend).read();
