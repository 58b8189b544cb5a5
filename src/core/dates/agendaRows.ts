import { addDays, addMinutes, endOfDay, format, isValid } from 'date-fns';
import { sendError } from '@/core/reporting/crashReporter';
import { getCalendarEventKeyFromDate } from './calendarKeys';
import { dateDisplayFormat } from './dateDisplayFormat';
import { startOfLocalDay, utcToTimeZoneOffset, zoneOffset } from './floatingTime';
import { getDaysLater } from './intervals';

export interface ScheduledItem {
  id: string;
  /** Days; the end is the day after the last one. Only whole-day items have them. */
  startDate?: string | null;
  endDate?: string | null;
  occurringOn?: string | null;
  endingOn?: string | null;
  /** The first occurrence of the series that the item belongs to. */
  originalOccurringOn?: string | null;
}

interface Moment {
  utc: string;
  /** The time on the wall, written as UTC. */
  timezone: string;
}

export type AgendaListItem<Item extends ScheduledItem = ScheduledItem> = Item & {
  uuid: string;
  is: { allDay: boolean; past: boolean; firstItemOfTheDay: boolean };
  formatted: {
    event: { startDate: Moment; endDate: Moment };
    instance: { startDate: Moment };
    day: { name: string; number: string; month: string; fullDayAndMonth: string };
    time: string;
    /** What else a row of an item on several days says. */
    metadata?: string;
  };
};

const time = (date: Date) => format(date, dateDisplayFormat.time);

export function getFormattedTimeString(start: Date, end: Date): string {
  const [from, to] = [time(start), time(end)];
  if (from === to) return to;
  return from.slice(-2) === to.slice(-2) ? `${from.slice(0, -3)} - ${to}` : `${from} - ${to}`;
}

/** An occurrence keeps the wall-clock time of its series, also when the clock has changed since. */
function timesOf(item: ScheduledItem): { allDay: boolean; start: Date; end: Date } {
  const { startDate, endDate, occurringOn, endingOn, originalOccurringOn } = item;
  if (startDate && endDate)
    return {
      allDay: true,
      start: startOfLocalDay(startDate),
      end: addMinutes(startOfLocalDay(endDate), -1),
    };
  const read = (instant: string | null | undefined) => {
    const date = new Date(instant ?? Number.NaN);
    return originalOccurringOn ? utcToTimeZoneOffset(date, zoneOffset(originalOccurringOn)) : date;
  };
  return { allDay: false, start: read(occurringOn), end: read(endingOn) };
}

export function getMultipleKeysForEventDates(start: Date, end: Date, item: ScheduledItem): string[] {
  if (!isValid(start) || !isValid(end)) {
    const { startDate, endDate, occurringOn, endingOn, originalOccurringOn } = item;
    const isMissing = !startDate && (!occurringOn || !endingOn);
    if (!isMissing)
      sendError('The days of an event cannot be listed', undefined, {
        start: String(start),
        end: String(end),
        eventStartDate: startDate,
        eventEndDate: endDate,
        eventOccurringOn: occurringOn,
        eventEndingOn: endingOn,
        eventOriginalOccurringOn: originalOccurringOn,
      });
    return [];
  }
  return Array.from({ length: getDaysLater(start, end) + 1 }, (_, day) =>
    getCalendarEventKeyFromDate(addDays(start, day)),
  );
}

function metadataOf(allDay: boolean, start: Date, end: Date, day: number, days: number): string | undefined {
  if (days === 1) return undefined;
  if (!allDay && day === 0) return time(start);
  if (!allDay && day === days - 1) return `until ${time(end)}`;
  return `(${day + 1}/${days})`;
}

function rowsOf<Item extends ScheduledItem>(item: Item, now: number) {
  const { allDay, start, end } = timesOf(item);
  const moment = (date: Date): Moment => ({
    utc: date.toISOString(),
    timezone: (allDay ? date : addMinutes(date, -date.getTimezoneOffset())).toISOString(),
  });
  return getMultipleKeysForEventDates(start, end, item).map((dayKey, day, { length: days }) => {
    const rowStart = addDays(start, day);
    const ownDay = days > 1 ? { [allDay ? 'startDate' : 'occurringOn']: dayKey } : {};
    const row: AgendaListItem<Item> = {
      ...item,
      ...ownDay,
      uuid: `${item.id}-${rowStart.toISOString()}`,
      is: {
        allDay,
        // A day of a longer event is over at its midnight, the last one with the event.
        past: Math.min(endOfDay(rowStart).getTime(), allDay ? Number.POSITIVE_INFINITY : end.getTime()) < now,
        firstItemOfTheDay: false,
      },
      formatted: {
        event: { startDate: moment(start), endDate: moment(end) },
        instance: { startDate: moment(rowStart) },
        day: {
          name: format(rowStart, dateDisplayFormat.abbreviatedDayName),
          number: format(rowStart, dateDisplayFormat.dayNumber),
          month: format(rowStart, dateDisplayFormat.abbreviatedMonth),
          fullDayAndMonth: format(rowStart, dateDisplayFormat.fullDayAndMonth),
        },
        time: allDay || days > 1 ? 'All Day' : getFormattedTimeString(start, end),
        metadata: metadataOf(allDay, start, end, day, days),
      },
    };
    return { row, rowStart, dayKey };
  });
}

/** The agenda of an event list: one row for each day that an event touches, in the order in which they begin. */
export function expandScheduledEventsIntoAgendaListItems<Item extends ScheduledItem>(
  items: readonly Item[] | null | undefined,
  now = Date.now(),
): AgendaListItem<Item>[] {
  const rows = (items ?? [])
    .flatMap((item) => rowsOf(item, now))
    .sort((a, b) => a.rowStart.getTime() - b.rowStart.getTime());
  return rows.map(({ row, dayKey }, index) => ({
    ...row,
    is: { ...row.is, firstItemOfTheDay: rows[index - 1]?.dayKey !== dayKey },
  }));
}
