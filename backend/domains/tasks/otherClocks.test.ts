import { expect, test } from 'vitest';
import { fromFloating, offsetAt } from '../../dates/dates.ts';
import { household } from '../../household.ts';

const BERLIN = 'Europe/Berlin';

interface Named {
  occurringOn: string;
  originalOccurringOn: string;
}

/** Apps give each occurrence the time of day that the first one has on their clock. */
const shownAt = ({ occurringOn, originalOccurringOn }: Named, timeZone: string) => {
  const floating = Date.parse(occurringOn) + offsetAt(Date.parse(originalOccurringOn), timeZone);
  return new Date(fromFloating(floating, timeZone)).toISOString().slice(0, 16);
};

/**
 * Ann repeats a to-do on Fridays, from February on. Her clocks in New York go forward on 14 March, those of Bob in
 * Berlin on the 28th.
 */
function fridays(time: string, rrule = 'FREQ=WEEKLY;BYDAY=FR', first = '2027-02-26') {
  const home = household('2027-03-20T12:00:00Z');
  const { ask, store } = home;
  store.table('people').update('bob', { timeZone: BERLIN });
  const input = { name: 'Home', userIds: ['bob'] };
  const { id: discussionId } = ask('ann', 'CreateDiscussion', { input }).createDiscussion.discussion;
  const list = { discussionId, input: { type: 'TaskList', name: 'Chores' } };
  const listId = ask('ann', 'CreateList', { input: list }).createList.list.id;
  const originalOccurringOn = new Date(`${first} ${time} GMT-0500`).toISOString();
  const taskScheduleInput = { listId, name: 'Call Rose', rrule, originalOccurringOn };
  const { id } = ask('ann', 'CreateTaskSchedule', { input: { taskScheduleInput } }).createTaskSchedule
    .taskSchedule;
  const rows = (person: string, status = 'pending') =>
    ask(person, 'AllTodos', {
      query: `status:${status} sort:due_date`,
      startDate: '2027-03-13',
      endDate: '2027-04-03',
    }).todos.nodes;
  return {
    ...home,
    id,
    rows,
    shown: (person: string, status?: string) =>
      rows(person, status).map((row: Named) => shownAt(row, person === 'bob' ? BERLIN : 'America/New_York')),
    series: () => store.table('schedules').get(id),
    change: (person: string, changes: object) =>
      ask(person, 'EditTaskSchedule', { input: { taskScheduleId: id, taskScheduleInput: changes } })
        .editTaskSchedule.taskSchedule,
  };
}

test.each([
  [
    '20:00',
    'FREQ=WEEKLY;BYDAY=SA;TZID=America/New_York:20270226T200000:FREQ=WEEKLY&BYDAY=FR',
    '2027-03-20T00:00',
  ],
  // Past midnight in Berlin, but for these two weeks.
  [
    '18:30',
    'FREQ=WEEKLY;BYDAY=FR;TZID=America/New_York:20270226T183000:FREQ=WEEKLY&BYDAY=FR',
    '2027-03-19T22:30',
  ],
])(
  'A to-do at %s is due at the same moment for whoever has changed the clocks later',
  (...[time, rule, due]) => {
    const { ask, id, setNow, shown } = fridays(time);
    expect([shown('ann')[0], shown('bob')[0]]).toEqual([due, due]);
    expect(ask('bob', 'TaskSchedule', { id }).taskSchedule.rrule).toBe(rule);
    setNow('2027-03-30T12:00:00Z');
    expect(shown('bob').at(-1)).toBe(shown('ann').at(-1));
  },
);

test('What one of them ticks off or leaves out is done for the other, on the same day', () => {
  const { ask, id, rows, series, shown } = fridays('18:30');
  const [today, next] = rows('bob');
  const taskPartialInput = { status: 'complete', instanceOccurringOn: today.occurringOn };
  ask('bob', 'EditTaskPartial', { input: { id, taskType: 'TaskSchedule', taskPartialInput } });
  expect([shown('ann', 'complete'), shown('bob', 'complete')]).toEqual([
    ['2027-03-19T22:30'],
    ['2027-03-19T22:30'],
  ]);
  ask('bob', 'ExcludeTask', { input: { taskScheduleId: id, dateTime: next.occurringOn } });
  expect(series()?.exdates).toEqual(['2027-03-19T23:30:00.000Z', '2027-03-26T23:30:00.000Z']);
  for (const person of ['ann', 'bob']) expect(shown(person)).toHaveLength(1);
});

test('All occurrences are changed on the clock of whoever changes them', () => {
  const { ask, id, change, rows, series, shown } = fridays('18:30');
  ask('bob', 'ExcludeTask', { input: { taskScheduleId: id, dateTime: rows('bob')[1].occurringOn } });
  const before = series();
  change('bob', { name: 'Ring Rose' });
  expect(series()).toEqual({ ...before, name: 'Ring Rose' });
  // From 11:30 to 9 PM, on the Friday that the form shows.
  expect(change('bob', { originalOccurringOn: '2027-02-26T20:00:00.000Z' }).rrule).toBe(
    'FREQ=WEEKLY;BYDAY=FR;TZID=America/New_York:20270226T160000:FREQ=WEEKLY&BYDAY=FR',
  );
  expect(series()).toMatchObject({
    timeZone: 'America/New_York',
    originalOccurringOn: '2027-02-26T21:00:00.000Z',
    exdates: ['2027-03-26T21:00:00.000Z'],
  });
  expect([shown('ann')[0], shown('bob')[0]]).toEqual(['2027-03-19T20:00', '2027-03-19T20:00']);
});

test.each([
  [
    '2027-01-31',
    'BYMONTHDAY=31',
    'at another time',
    { originalOccurringOn: '2027-02-01T02:00:00Z' },
    'BYMONTHDAY=31',
  ],
  [
    '2027-01-31',
    'BYMONTHDAY=31',
    'every other month',
    { rrule: 'FREQ=MONTHLY;INTERVAL=2;BYMONTHDAY=1' },
    'INTERVAL=2;BYMONTHDAY=31',
  ],
  [
    '2027-05-14',
    'BYDAY=+2FR',
    'at another time',
    { originalOccurringOn: '2027-05-15T06:00:00Z' },
    'BYDAY=SA;BYMONTHDAY=9,10,11,12,13,14,15',
  ],
])(
  'What repeats monthly from %s on, by %s, is on the right days once somebody abroad wants it %s',
  (...[first, days, , changes, moved]) => {
    const { change, series } = fridays('20:00', `FREQ=MONTHLY;${days}`, first);
    change('bob', changes);
    expect(series()?.rrule).toBe(`FREQ=MONTHLY;${moved}`);
  },
);
