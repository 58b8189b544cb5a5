// Apps follow a series on the clock of their reader. Where they can't, or needn't, they get its days one by one.

import { dayId } from '../../../src/core/dates/dayId.ts';
import { DAY, dayOf, fromFloating, toFloating } from '../../dates/dates.ts';
import { type Occurrence, recurrenceOf } from '../../dates/recurrence.ts';
import { isOnOtherClock, namingItsClock, ruleOn } from '../../dates/ruleDays.ts';
import type { EventRecord, EventSeries } from '../../records.ts';
import type { Store } from '../../storage/store.ts';

const OCCURRENCE_ID = /^(.+)~(\d{4}-\d\d-\d\d)$/;

/** The day of a series that an id names, on the clock of the series. */
export const dayNamed = (
  { id: seriesId }: EventSeries,
  id: string | null | undefined,
): string | undefined => {
  const [, named, day] = OCCURRENCE_ID.exec(id ?? '') ?? [];
  return named === seriesId ? day : undefined;
};

export const isOccurrenceId = (id: string): boolean => OCCURRENCE_ID.test(id);

/** The birthdays of a whole address book would be read with every page, and hardly one is on it. */
const isSeldom = ({ calendarId, rrule }: EventSeries): boolean =>
  calendarId !== null && /FREQ=YEARLY/.test(rrule ?? '');

export const comesByDay = (series: EventSeries, reader: string): boolean =>
  isOnOtherClock(series, reader) || isSeldom(series);

/** The rule as it reads on another clock, by its first day. */
export function shownRule(series: EventSeries, reader: string): string | null {
  const rule = ruleOn(series, reader);
  return rule && isOnOtherClock(series, reader) ? namingItsClock(rule, series) : rule;
}

export type Dates = Pick<EventRecord, 'occurringOn' | 'endingOn' | 'startDate' | 'endDate'>;

/** When a series would take place on a day. */
export function datesOn(series: EventSeries, day: string): Dates {
  const { originalStartDate, originalEndDate, originalOccurringOn, originalEndingOn, timeZone } = series;
  const midnight = Date.parse(day);
  const momentOf = (floating: number) => new Date(fromFloating(floating, timeZone)).toISOString();
  if (originalStartDate) {
    const length = originalEndDate ? Date.parse(originalEndDate) - Date.parse(originalStartDate) : DAY;
    const [startDate, endDate] = [day, dayOf(midnight + length)];
    return { occurringOn: momentOf(midnight), endingOn: momentOf(midnight + length - 1), startDate, endDate };
  }
  const start = toFloating(Date.parse(originalOccurringOn ?? ''), timeZone);
  const length = originalEndingOn ? toFloating(Date.parse(originalEndingOn), timeZone) - start : 0;
  const from = midnight + (start % DAY);
  const endingOn = originalEndingOn && momentOf(from + length);
  return { occurringOn: momentOf(from), endingOn, startDate: null, endDate: null };
}

/** On which day an event is, on the clock of its series. */
export const dayOn = ({ startDate, occurringOn }: EventRecord, { timeZone }: EventSeries): string | null =>
  startDate ?? (occurringOn && dayOf(toFloating(Date.parse(occurringOn), timeZone)));

/** A day of a series as an event. */
export function toEvent(series: EventSeries, { floating }: Pick<Occurrence, 'floating'>): EventRecord {
  const { originalOccurringOn, originalEndingOn, originalStartDate, originalEndDate, ...rest } = series;
  const { rrule, exdates, timeZone, ...fields } = rest;
  const day = dayOf(floating);
  const id = dayId(series, day);
  return { ...fields, id, ...datesOn(series, day), seriesId: series.id, standsFor: id };
}

/** Apps name a day of a series that they change by its start. */
export const dayStartingAt = (series: EventSeries, start: string): string =>
  dayId(series, recurrenceOf(series, series.timeZone).dayNamed(start));

/** An event, or one day of a series as it is or as somebody has changed it by itself; nothing once it was called off. */
export function findOccurrence(store: Store, id: string): EventRecord | undefined {
  const events = store.table('events');
  const [, seriesId, day = ''] = OCCURRENCE_ID.exec(id) ?? [];
  const series = store.table('eventSeries').get(seriesId);
  const [own] = events.where('standsFor', id);
  if (own || !series) return own ?? events.get(id);
  const start = Date.parse(day);
  const [occurrence] = recurrenceOf(series, series.timeZone).between(start, start + DAY - 1);
  return occurrence && toEvent(series, occurrence);
}
