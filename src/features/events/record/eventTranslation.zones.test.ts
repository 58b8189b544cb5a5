/*
 * Takes events from their record to the values of the form and on to the inputs that are saved,
 * and checks that days, clock times and reminders survive the way. The zone tests set
 * `process.env.TZ` first and make their dates afterwards, because local dates are read in the zone
 * that holds at that moment. One day of a series is built with `instanceOf`, and changes to it are
 * translated back to the first day of the series.
 */
import { format } from 'date-fns';
import { afterEach, describe, expect, it } from 'vitest';
import { toReadableValue } from '@/core/reminders/reminderMinutes';
import { NotifyType } from '@/graphql/operations.generated';
import { translateEventToFormValues } from './eventFormValues';
import {
  toMinutesBefore,
  translateEventFormOuputToDailyPlanItemInput,
  translateEventFormValuesToUserFamilyDutyInput,
  translateFormValuesToEvent,
} from './eventInputs';
import { type EventRecord, eventKindOf, instanceOf, type SeriesRecord } from './eventRecord';

const home = process.env.TZ;
afterEach(() => {
  process.env.TZ = home;
});

const clock = (date?: Date) => (date ? format(date, 'yyyy-MM-dd HH:mm') : 'never');
/**
 * Reads the text by the local clock, so the same text gives another moment in each zone.
 */
const instant = (local: string) => new Date(local).toISOString();
/**
 * Fills in only what these tests read, hence the cast. 2027-02-01, the first day used below, is a
 * Monday as the rule demands.
 */
const series = (fields: Partial<SeriesRecord>) =>
  ({ id: 's', name: 'Swimming', rrule: 'FREQ=WEEKLY;BYDAY=MO', ...fields }) as SeriesRecord;
/**
 * A function and not a constant: its moments must be worked out after the test has set its zone.
 */
const winterSeries = () =>
  series({
    originalOccurringOn: instant('2027-02-01T09:00'),
    originalEndingOn: instant('2027-02-01T10:00'),
  });

describe.each(['America/New_York', 'Europe/Berlin', 'Asia/Tokyo', 'UTC'])('in %s', (zone) => {
  it('keeps the days of an event made elsewhere', () => {
    process.env.TZ = zone;
    // The moments are midnight and the last second of a day two hours ahead of UTC. In New York
    // the first of them falls on 06-09, so the form has to go by `startDate` and `endDate`
    // instead.
    const event: EventRecord = {
      id: 'e',
      occurringOn: '2027-06-09T22:00:00.000Z',
      endingOn: '2027-06-12T21:59:59.999Z',
      startDate: '2027-06-10',
      endDate: '2027-06-13',
    };
    const values = translateEventToFormValues(event);
    // `endDate` names the day after the last one: 06-13 is shown as the last minute of 06-12 and
    // must be saved as 06-13 again.
    expect(clock(values.when.end)).toBe('2027-06-12 23:59');
    const input = translateEventFormOuputToDailyPlanItemInput(translateFormValuesToEvent(values));
    expect(input).toMatchObject({ startDate: '2027-06-10', endDate: '2027-06-13' });
  });

  it('shows one day of a series as the series has it on that day', () => {
    process.env.TZ = zone;
    // Begun in February and shown in April, after the clocks have changed in New York and Berlin.
    // The lesson stays at 09:00 by the clock, although its distance from UTC is no longer the same
    // there.
    const timed = translateEventToFormValues(instanceOf(winterSeries(), instant('2027-04-05T09:00')));
    expect(clock(timed.when.start)).toBe('2027-04-05 09:00');
    expect(clock(timed.when.end)).toBe('2027-04-05 10:00');

    const holiday = series({ originalStartDate: '2027-02-01', originalEndDate: '2027-02-03' });
    // The start of a whole day may come as the name of the day or as its local midnight. The
    // series spans two days, so both give 04-05 to 04-07, with 04-06 as the last day shown.
    for (const start of ['2027-04-05', instant('2027-04-05T00:00')]) {
      const whole = instanceOf(holiday, start);
      expect(whole).toMatchObject({ startDate: '2027-04-05', endDate: '2027-04-07' });
      expect(clock(translateEventToFormValues(whole).when.end)).toBe('2027-04-06 23:59');
    }
  });

  it('moves a whole series by the clock and leaves it its first day', () => {
    process.env.TZ = zone;
    const instance = instanceOf(winterSeries(), instant('2027-04-05T09:00'));
    const loaded = translateEventToFormValues(instance);
    // Fills in the form on 04-05 and saves for the whole series. `loaded` holds the times before
    // the change, against which the move is measured.
    const save = (start: string, end: string, allDay = false) => {
      const when = { ...loaded.when, start: new Date(start), end: new Date(end), allDay };
      const event = translateFormValuesToEvent(
        { ...loaded, when },
        { series: winterSeries(), loaded: loaded.when },
      );
      return translateEventFormValuesToUserFamilyDutyInput(event);
    };
    // Only the clock times move over to 02-01. The day that was opened, 04-05, must not become the
    // first day, or the lessons before it would be lost.
    expect(save('2027-04-05T10:15', '2027-04-05T11:30')).toMatchObject({
      originalOccurringOn: instant('2027-02-01T10:15'),
      originalEndingOn: instant('2027-02-01T11:30'),
      originalStartDate: null,
      rrule: 'FREQ=WEEKLY;BYDAY=MO',
    });
    // One whole day, so the end names the day after it.
    expect(save('2027-04-05T09:00', '2027-04-05T10:00', true)).toMatchObject({
      originalStartDate: '2027-02-01',
      originalEndDate: '2027-02-02',
    });
  });
});

it('lasts as long on the wall in the night in which the clock changes', () => {
  process.env.TZ = 'America/New_York';
  const night = series({
    originalOccurringOn: instant('2027-02-06T22:00'),
    originalEndingOn: instant('2027-02-07T07:00'),
  });
  // From 22:00 to 07:00 is nine hours on the wall, but only eight pass in this night, as the clock
  // skips one. Adding nine real hours would end at 08:00.
  const values = translateEventToFormValues(instanceOf(night, instant('2027-03-13T22:00')));
  expect(clock(values.when.end)).toBe('2027-03-14 07:00');
});

// The location comes from the event itself, while the rule, which the event lacks, comes from its
// series.
it('shows what was changed on its own with its own values', () => {
  const own: EventRecord = { id: 'e', location: 'Pool 2', userFamilyDuty: series({ location: 'Pool 1' }) };
  expect(eventKindOf(own)).toBe('item');
  expect(translateEventToFormValues(own)).toMatchObject({
    location: 'Pool 2',
    when: { rrule: 'FREQ=WEEKLY;BYDAY=MO' },
  });
});

it('sends no value that only to-dos have', () => {
  // The fields for folder and list set it in the forms of both.
  const values = { ...translateEventToFormValues({ id: 'e' }), sectionId: null };
  // The key itself must be gone from both inputs; a null in it would fail as well.
  const event = translateFormValuesToEvent(values);
  expect(translateEventFormOuputToDailyPlanItemInput(event)).not.toHaveProperty('sectionId');
  expect(translateEventFormValuesToUserFamilyDutyInput(event)).not.toHaveProperty('sectionId');
});

it('keeps an event without a date undated', () => {
  // This moment is read as no date at all. Saving has to write null and not send the moment back
  // as if somebody had picked it.
  const values = translateEventToFormValues({ id: 'e', occurringOn: '2000-01-01T00:00:00Z' });
  expect(values.when.start).toBeUndefined();
  const input = translateEventFormOuputToDailyPlanItemInput(translateFormValuesToEvent(values));
  expect(input).toMatchObject({ occurringOn: null });
  expect(input.startDate).toBeUndefined();
});

// A comma works as a decimal point, so both spellings give 2.5 × 60 = 150. A lone point counts as
// zero.
it.each([
  ['2.5', 150],
  ['2,5', 150],
  ['.', 0],
])('takes "%s" hours for %i minutes', (typed, minutes) => {
  const reminder = { notify: true, notifyAmount: toReadableValue(typed), notifyType: NotifyType.hours };
  expect(toMinutesBefore(reminder)).toEqual([minutes]);
});

// An amount may be a fraction of its unit: 90 minutes are 1.5 hours. No reminder reads as 0 and
// must be written as an empty list again, not as a list with a zero.
it.each([
  { minutesBefore: [90], notifyType: 'hours', amount: '1.5' },
  { minutesBefore: [1440], notifyType: 'days', amount: '1' },
  { minutesBefore: [], notifyType: 'minutes', amount: '0' },
] as const)('reads $minutesBefore as $amount $notifyType and writes the same', (reminder) => {
  const { minutesBefore, notifyType, amount } = reminder;
  const values = translateEventToFormValues({ id: 'e', minutesBefore: [...minutesBefore], notifyType });
  expect(values.notifyAmount).toBe(amount);
  expect(translateFormValuesToEvent(values).minutesBefore).toEqual(minutesBefore);
});
