// Apps follow a series on the clock of their reader. Whoever has other clocks than the series gets its days one by one.
import { dayOf } from '../../dates/dates.ts';
import { type Occurrence, recurrenceOf } from '../../dates/recurrence.ts';
import { haveSameClocks } from '../../dates/ruleDays.ts';
import type { EventRecord, EventSeries } from '../../records.ts';
import type { Store } from '../../storage/store.ts';

const DAY = 24 * 60 * 60 * 1000;
const OCCURRENCE_ID = /^(.+)~(\d{4}-\d\d-\d\d)$/;

export const isOccurrenceId = (id: string): boolean => OCCURRENCE_ID.test(id);

export const isOnOtherClock = ({ originalStartDate, timeZone }: EventSeries, reader: string): boolean =>
  originalStartDate === null && !haveSameClocks(timeZone, reader);

/** A day of a series as an event. Its id names the day, which stays when the series moves to another time. */
export function toEvent(series: EventSeries, { floating, at }: Occurrence): EventRecord {
  const { originalOccurringOn, originalEndingOn, originalStartDate, originalEndDate, ...rest } = series;
  const { rrule, exdates, timeZone, ...fields } = rest;
  const length = originalEndingOn ? Date.parse(originalEndingOn) - Date.parse(originalOccurringOn ?? '') : 0;
  return {
    ...fields,
    id: `${series.id}~${dayOf(floating)}`,
    occurringOn: new Date(at).toISOString(),
    endingOn: originalEndingOn && new Date(at + length).toISOString(),
    startDate: null,
    endDate: null,
    seriesId: series.id,
  };
}

export function findOccurrence(store: Store, id: string): EventRecord | undefined {
  const [, seriesId, day = ''] = OCCURRENCE_ID.exec(id) ?? [];
  const series = store.table('eventSeries').get(seriesId);
  if (!series || series.originalStartDate) return undefined;
  const start = Date.parse(day);
  const [occurrence] = recurrenceOf(series, series.timeZone).between(start, start + DAY - 1);
  return occurrence && toEvent(series, occurrence);
}
