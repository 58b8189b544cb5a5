/*
 * Lets one person make a series in one time zone and another move it for all days from a second
 * zone, then checks the stored rule. The rule counts days in the zone of its maker, so a day
 * picked abroad has to be translated before it changes the rule. `process.env.TZ` plays the device
 * of whoever acts: it is the maker's until the series exists and the mover's from then on.
 */
import { afterEach, expect, it } from 'vitest';
import { changedFields } from '@/core/data/changedFields';
import { household } from '../../../../backend/household';
import { translateEventToFormValues } from './eventFormValues';
import { isDated, moveStartDay, moveStartTime } from './eventTimes';
import { toSeriesInputs } from './seriesChange';

const home = process.env.TZ;
afterEach(() => {
  process.env.TZ = home;
});

type Texts = [string, string, string];

// In the first row 10:30 on Friday 08-06 in Tokyo is 18:30 on Thursday 08-05 in Los Angeles. The
// new time, Sunday 08-08 there, is Saturday 08-07 for the maker, hence the first Saturday. In the
// second row the day after a second Friday falls on the 9th to the 15th, which is not always the
// second Saturday, so the rule lists the dates.
it.each<[string, Texts, Texts, string]>([
  [
    'A first Thursday that is no first Friday there',
    ['America/Los_Angeles', '2027-03-04 18:30', 'FREQ=MONTHLY;BYDAY=+1TH'],
    ['Asia/Tokyo', '2027-08-06 10:30', '2027-08-08 10:30'],
    'FREQ=MONTHLY;BYDAY=+1SA',
  ],
  [
    'The night after a second Friday',
    ['America/New_York', '2027-03-12 20:00', 'FREQ=MONTHLY;BYDAY=+2FR'],
    ['Europe/Berlin', '2027-05-15 02:00', '2027-05-15 08:00'],
    'FREQ=MONTHLY;BYDAY=SA;BYMONTHDAY=9,10,11,12,13,14,15',
  ],
  [
    'One of two weekdays, while it has the same date there',
    ['America/Los_Angeles', '2027-03-01 07:00', 'FREQ=WEEKLY;BYDAY=MO,WE'],
    ['Asia/Tokyo', '2027-03-17 23:00', '2027-03-20 23:00'],
    'FREQ=WEEKLY;BYDAY=MO,SA',
  ],
  [
    'A day before the clocks change',
    ['Pacific/Auckland', '2027-10-04 07:00', 'FREQ=MONTHLY;BYMONTHDAY=4'],
    ['America/Los_Angeles', '2027-11-03 11:00', '2027-11-07 14:30'],
    'FREQ=MONTHLY;BYMONTHDAY=8',
  ],
])(
  '%s lands for all days where somebody abroad puts it',
  (...[, [maker, first, rrule], [mover, from, to], moved]) => {
    process.env.TZ = maker;
    const { ask, store } = household('2027-01-01T12:00:00Z', maker);
    store.table('people').update('bob', { timeZone: mover });
    const originalOccurringOn = new Date(first).toISOString();
    const originalEndingOn = new Date(Date.parse(first) + 3_600_000).toISOString();
    const userFamilyDutyInput = {
      name: 'Choir',
      rrule,
      originalOccurringOn,
      originalEndingOn,
      userIds: ['bob'],
    };
    const { id } = ask('ann', 'CreateUserFamilyDuty', { input: { userFamilyDutyInput } }).createUserFamilyDuty
      .userFamilyDuty;

    // From here on texts are read by the mover's clock; the series above had to be made by the
    // maker's.
    process.env.TZ = mover;
    // Looks for the exact moment, so a lesson on the right day at a wrong time is not found.
    const eventAt = (time: string) => {
      const date = time.slice(0, 10);
      const { dailyPlanItems } = ask('bob', 'events', { date, endDate: date, userIds: [] });
      const occurringOn = new Date(time).toISOString();
      return dailyPlanItems.find((event: { occurringOn: string }) => event.occurringOn === occurringOn);
    };
    const event = ask('bob', 'Event', { id: eventAt(from).id }).dailyPlanItem;
    const before = translateEventToFormValues(event);
    if (!isDated(before.when)) throw new Error('It has no date.');
    // Moving the day keeps the clock time, so the new time is set in a second step.
    const when = moveStartTime(moveStartDay(before.when, new Date(to)), new Date(to));
    const input = changedFields(...toSeriesInputs(event, event.userFamilyDuty, { ...before, when }, before));
    ask('bob', 'EditUserFamilyDuty', { input: { userFamilyDutyId: id, userFamilyDutyInput: input } });
    expect(store.table('eventSeries').get(id)?.rrule).toBe(moved);
    // The right rule alone is not enough: a lesson must also take place at the very moment that
    // was picked.
    expect(eventAt(to)).toBeDefined();
  },
);
