/*
 * Opens one day in April of a weekly series, changes its times as the form would and checks what
 * is saved for the series, which began on 02-01. The change runs through `toSeriesInputs`, and
 * only fields that differ from before are kept.
 */
import { format } from 'date-fns';
import { expect, it } from 'vitest';
import { changedFields } from '@/core/data/changedFields';
import { type EventTimes, translateEventToFormValues } from './eventFormValues';
import { instanceOf, type SeriesRecord } from './eventRecord';
import { moveEndDay, moveStartTime, setAllDay } from './eventTimes';
import { toSeriesInputs } from './seriesChange';

type Times = EventTimes & { start: Date; end: Date };

const at = (local: string) => new Date(`2027-${local.replace(' ', 'T')}`);
const clock = (moment: string | null | undefined) => moment && format(new Date(moment), 'MM-dd HH:mm');
/**
 * Ends at midnight, which already belongs to the next day.
 */
const party = {
  originalOccurringOn: at('02-01 20:00').toISOString(),
  originalEndingOn: at('02-02 00:00').toISOString(),
};
/**
 * A single whole day, as the end names the day after it.
 */
const holiday = { originalStartDate: '2027-02-01', originalEndDate: '2027-02-02' };

// The results lie in February, though the changes are made in April. Picking 04-07 moves the end
// on by one day from 04-06, so the end of the series goes from 02-02 to 02-03.
it.each<[string, Partial<SeriesRecord>, (times: Times) => EventTimes, string]>([
  [
    'an end that comes back over midnight',
    party,
    (t) => moveStartTime(t, at('04-05 19:00')),
    '02-01 19:00 to 02-01 23:00',
  ],
  ['whole days instead of an evening', party, (t) => setAllDay(t, true), '2027-02-01 to 2027-02-02'],
  [
    'an end after midnight',
    holiday,
    (t) => setAllDay(t, false, at('04-05 23:10')),
    '02-01 23:30 to 02-02 00:30',
  ],
  [
    'a last day that was picked',
    party,
    (t) => moveEndDay(t, at('04-07 00:00')),
    '02-01 20:00 to 02-03 00:00',
  ],
])('%s changes a whole series', (_, dates, change, written) => {
  const series = { id: 's', name: 'Party', rrule: 'FREQ=WEEKLY;BYDAY=MO', ...dates } as SeriesRecord;
  const event = instanceOf(series, at('04-05 20:00').toISOString());
  const before = translateEventToFormValues(event);
  // Fields that did not change are missing from the input; the moments of `party` stand in for
  // them, such as the start when only the last day was picked.
  const input = {
    ...party,
    ...changedFields(
      ...toSeriesInputs(event, series, { ...before, when: change(before.when as Times) }, before),
    ),
  };
  const { originalStartDate, originalEndDate, originalOccurringOn, originalEndingOn } = input;
  // Names of days win where they are set; null or nothing falls back to the moments.
  const dated = [originalStartDate ?? clock(originalOccurringOn), originalEndDate ?? clock(originalEndingOn)];
  expect(dated.join(' to ')).toBe(written);
});
