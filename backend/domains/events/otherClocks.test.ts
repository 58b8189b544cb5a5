import { expect, test } from 'vitest';
import { household } from '../../household.ts';

// Choir is on Fridays at 8 PM in New York, where the clocks go forward on 14 March; in Berlin they do on the 28th.
const choir = {
  name: 'Choir',
  originalOccurringOn: '2027-02-27T01:00:00Z',
  originalEndingOn: '2027-02-27T02:30:00Z',
  rrule: 'FREQ=WEEKLY;BYDAY=FR',
  userIds: ['ann', 'bob'],
};

function choirSeenFrom(timeZone: string) {
  const home = household('2027-02-20T12:00:00Z');
  home.store.table('people').update('bob', { timeZone });
  const { id } = home.ask('ann', 'CreateUserFamilyDuty', { input: { userFamilyDutyInput: choir } })
    .createUserFamilyDuty.userFamilyDuty;
  const seen = (person: string) => {
    const range = { date: '2027-02-20', endDate: '2027-04-04', userIds: [] };
    const { dailyPlanItems, userFamilyDuties } = home.ask(person, 'events', range);
    return { days: dailyPlanItems, series: userFamilyDuties };
  };
  const inZone = new Intl.DateTimeFormat('en-US', {
    timeZone,
    weekday: 'short',
    month: 'short',
    day: 'numeric',
    hour: 'numeric',
  });
  const times = () =>
    seen('bob').days.map(({ occurringOn }: { occurringOn: string }) =>
      inZone.format(new Date(occurringOn)).replaceAll('\u202f', ' '),
    );
  const change = (person: string, userFamilyDutyInput: object) =>
    home.ask(person, 'EditUserFamilyDuty', { input: { userFamilyDutyId: id, userFamilyDutyInput } })
      .editUserFamilyDuty.userFamilyDuty;
  return { ...home, id, seen, times, change };
}

test.each([
  [
    'Europe/Berlin',
    ['Sat, Feb 27, 2 AM', 'Sat, Mar 6, 2 AM', 'Sat, Mar 13, 2 AM'],
    ['Sat, Mar 20, 1 AM', 'Sat, Mar 27, 1 AM', 'Sat, Apr 3, 2 AM'],
  ],
  [
    'Pacific/Auckland',
    ['Sat, Feb 27, 2 PM', 'Sat, Mar 6, 2 PM', 'Sat, Mar 13, 2 PM'],
    ['Sat, Mar 20, 1 PM', 'Sat, Mar 27, 1 PM', 'Sat, Apr 3, 1 PM'],
  ],
])(
  'A series happens at the same moment in %s, also while only one of them has changed its clocks',
  (...[zone, before, after]) => {
    const { seen, times } = choirSeenFrom(zone);
    expect(times()).toEqual([...before, ...after]);
    expect(seen('bob').series).toEqual([]);
    expect(seen('ann')).toMatchObject({ days: [], series: [{ rrule: choir.rrule }] });
  },
);

test('Single days of a series are changed and deleted by people with different clocks', () => {
  const { ask, id, seen, times } = choirSeenFrom('Europe/Berlin');
  const [, second, , fourth] = seen('bob').days;
  ask('bob', 'DestroyDailyPlanItem', { input: { dailyPlanItemId: second.id } });
  ask('ann', 'ExcludeEvent', { input: { userFamilyDutyId: id, dateTime: '2027-03-13T01:00:00.000Z' } });
  const dailyPlanItemInput = { name: 'Concert' };
  ask('bob', 'EditDailyPlanItem', { input: { dailyPlanItemId: fourth.id, dailyPlanItemInput } });
  expect(times().toSorted()).toEqual([
    'Sat, Apr 3, 2 AM',
    'Sat, Feb 27, 2 AM',
    'Sat, Mar 20, 1 AM',
    'Sat, Mar 27, 1 AM',
  ]);
  const { days, series } = seen('ann');
  expect(days).toMatchObject([{ name: 'Concert', occurringOn: '2027-03-20T00:00:00.000Z' }]);
  expect(series[0].exdates).toEqual(['06', '13', '20'].map((day) => `2027-03-${day}T01:00:00.000Z`));
});

test('All days are moved by whoever reads them on another day, and keep what was left out', () => {
  const { ask, change, seen, times } = choirSeenFrom('Europe/Berlin');
  ask('bob', 'DestroyDailyPlanItem', { input: { dailyPlanItemId: seen('bob').days[1].id } });
  // From 2 AM to 8 AM in Berlin, which is Saturday in New York too.
  const moved = change('bob', {
    originalOccurringOn: '2027-02-27T07:00:00Z',
    originalEndingOn: '2027-02-27T08:00:00Z',
  });
  expect(moved.rrule).toBe('FREQ=WEEKLY;BYDAY=SA;TZID=America/New_York:20270227T020000:FREQ=WEEKLY&BYDAY=SA');
  expect(times().slice(0, 2)).toEqual(['Sat, Feb 27, 8 AM', 'Sat, Mar 13, 8 AM']);
  expect(seen('ann').series).toMatchObject([
    { rrule: 'FREQ=WEEKLY;BYDAY=SA', exdates: ['2027-03-06T07:00:00.000Z'] },
  ]);
});

test('All days keep their time when the first is moved over a change of the clocks that comes later abroad', () => {
  const { change, seen } = choirSeenFrom('Europe/Berlin');
  change('ann', { originalOccurringOn: '2027-03-13T01:00:00Z', originalEndingOn: '2027-03-13T02:30:00Z' });
  const [start, end] = ['2027-03-15T01:00:00Z', '2027-03-15T02:30:00Z'];
  change('bob', { originalOccurringOn: start, originalEndingOn: end, rrule: 'FREQ=WEEKLY;BYDAY=MO' });
  const [sundayAt8, until930] = ['2027-03-15T00:00:00.000Z', '2027-03-15T01:30:00.000Z'];
  const moved = { originalOccurringOn: sundayAt8, originalEndingOn: until930, rrule: 'FREQ=WEEKLY;BYDAY=SU' };
  expect(seen('ann').series).toMatchObject([moved]);
});

test('A rule is read and written on the clock of whoever changes it', () => {
  const { change, seen, times, ask } = choirSeenFrom('Europe/Berlin');
  expect(change('bob', { name: 'Singing' }).rrule).toBe(
    'FREQ=WEEKLY;BYDAY=SA;TZID=America/New_York:20270226T200000:FREQ=WEEKLY&BYDAY=FR',
  );
  const [, , third] = seen('bob').days;
  // "Today and everyday moving forward", on the third Saturday.
  change('bob', { rrule: 'FREQ=WEEKLY;BYDAY=SA;UNTIL=20270312T000000Z' });
  ask('bob', 'DestroyDailyPlanItem', { input: { dailyPlanItemId: third.id } });
  expect(times()).toEqual(['Sat, Feb 27, 2 AM', 'Sat, Mar 6, 2 AM']);
  expect(seen('ann').series[0].rrule).toBe('FREQ=WEEKLY;BYDAY=FR;UNTIL=20270311T000000Z');
  change('bob', { rrule: 'FREQ=WEEKLY;BYDAY=FR' });
  expect(seen('ann').series[0].rrule).toBe('FREQ=WEEKLY;BYDAY=TH');
});

test('A series stays where it was made when its maker travels, and moves along once it is set anew', () => {
  const { change, seen, store } = choirSeenFrom('America/New_York');
  store.table('people').update('ann', { timeZone: 'Europe/Berlin' });
  expect(seen('ann').days).toHaveLength(6);
  expect(seen('bob').series).toMatchObject([{ rrule: 'FREQ=WEEKLY;BYDAY=FR' }]);
  change('ann', { originalOccurringOn: '2027-02-27T19:00:00Z', rrule: 'FREQ=WEEKLY;BYDAY=SA' });
  expect(seen('ann').series).toMatchObject([{ rrule: 'FREQ=WEEKLY;BYDAY=SA' }]);
  expect(
    seen('bob').days.map(({ occurringOn }: { occurringOn: string }) => occurringOn.slice(5, 16)),
  ).toEqual(['02-27T19:00', '03-06T19:00', '03-13T19:00', '03-20T19:00', '03-27T19:00', '04-03T18:00']);
});
