import { format } from 'date-fns';
import { expect, it } from 'vitest';
import type { CalendarViewName } from '@/core/config/calendarViewKinds';
import { defaultSettings } from '@/core/state/settingsDefaults';
import type { CalendarItemsQuery } from '@/graphql/operations.generated';
import { type AnswerToFile, type CalendarFilters, fileByDay } from './dayBuckets';

const instant = (local: string) => new Date(`2027-05-${local.replace(' ', 'T')}`).toISOString();
const people = (names: string) => [...names].map((id) => ({ id }));

/** "10" to "12" are whole days; "10 22:00" to "11 01:00" are times. All of them lie in May 2027; the 10th is a Monday. */
function event(name: string, from: string, to: string, who = '', more: object = {}) {
  const isTimed = from.includes(' ');
  const afterLast = isTimed ? null : `2027-05-${Number(to) + 1}`;
  return {
    id: name,
    name,
    source: 'internal',
    occurringOn: instant(isTimed ? from : `${from} 00:00`),
    endingOn: isTimed ? instant(to) : null,
    startDate: isTimed ? null : `2027-05-${from}`,
    endDate: afterLast,
    collaborators: people(who),
    ...more,
  };
}

const task = (name: string, day: string, who = '') => ({
  id: name,
  name,
  status: 'pending',
  startDate: `2027-05-${day}`,
  endDate: `2027-05-${Number(day) + 1}`,
  users: people(who),
});

interface Question {
  view?: CalendarViewName;
  from?: string;
  to?: string;
  filters?: Partial<CalendarFilters>;
  unsent?: AnswerToFile['unsent'];
}

const file = (
  answer: object,
  { view = 'week', from = '09', to = '15', filters = {}, unsent }: Question = {},
) =>
  fileByDay({
    answer: {
      dailyPlanItems: [],
      userFamilyDuties: [],
      tasks: [],
      taskSchedules: [],
      ...answer,
    } as unknown as CalendarItemsQuery,
    unsent,
    calendarView: view,
    date: `2027-05-${from}`,
    endDate: `2027-05-${to}`,
    filters: { ...defaultSettings(false).calendar, ...filters },
  });

/** "12: Trip -, Dentist": the names of a day, an empty row as "-", and the timed ones after a comma. */
function read({ events }: ReturnType<typeof file>): string[] {
  return Object.entries(events)
    .sort()
    .map(([day, { allDayEvents, scheduledEvents }]) => {
      const rows = allDayEvents.map((row) => row?.name ?? '-').join(' ');
      const timed = scheduledEvents.map(({ name }) => `, ${name}`).join('');
      return `${day.slice(8)}: ${rows}${timed}`.trim();
    });
}

it.each<[string, object[], Question | undefined, string[]]>([
  [
    'numbers the days of a day view',
    [event('Trip', '10', '12')],
    { view: 'day', from: '11', to: '11' },
    ['10: Trip (1/3)', '11: Trip (2/3)', '12: Trip (3/3)'],
  ],
  [
    'files a night under both its days',
    [event('Night', '10 22:00', '11 01:00')],
    undefined,
    ['10: , Night', '11: , Night'],
  ],
  ['ends a party at midnight', [event('Party', '10 20:00', '11 00:00')], undefined, ['10: , Party']],
  [
    'keeps a deadline at the last minute on its day',
    [event('Deadline', '10 23:59', '10 23:59')],
    undefined,
    ['10: , Deadline'],
  ],
  [
    'takes 24 hours for all day',
    [event('Shift', '10 09:00', '11 09:00'), event('Almost', '10 09:00', '11 08:59')],
    undefined,
    ['10: Shift, Almost', '11: Shift, Almost'],
  ],
  [
    'files what ends before it starts under its start',
    [event('Odd', '10 09:00', '08 09:00')],
    undefined,
    ['10: , Odd'],
  ],
  [
    'orders by time, then by name',
    [
      event('B', '10 09:00', '10 10:00'),
      event('A', '10 09:00', '10 10:00'),
      event('C', '10 08:00', '10 10:00'),
    ],
    undefined,
    ['10: , C, A, B'],
  ],
  [
    'keeps the rows of what goes on',
    [event('A', '10', '12'), event('B', '10', '10'), event('C', '11', '11')],
    undefined,
    ['10: A B', '11: A C', '12: A -'],
  ],
  [
    'leaves a row free above what goes on',
    [event('A', '10', '10'), event('B', '10', '11')],
    undefined,
    ['10: A B', '11: - B'],
  ],
  [
    'begins the rows anew with the week',
    [event('A', '15', '15'), event('B', '15', '16')],
    undefined,
    ['15: A B', '16: B'],
  ],
  [
    'keeps rows from Saturday to Sunday at weekends',
    [event('A', '15', '15'), event('B', '15', '16')],
    { view: 'weekends', from: '15', to: '16' },
    ['15: A B', '16: - B'],
  ],
])('%s', (_, dailyPlanItems, question, expected) => {
  expect(read(file({ dailyPlanItems }, question))).toEqual(expected);
});

it('tells where a bar begins and how far it goes', () => {
  const { events } = file({ dailyPlanItems: [event('Trip', '10', '12')] }, { filters: { weekStartsOn: 2 } });
  expect(Object.values(events).map(({ allDayEvents: [row] }) => row?.multiDay)).toEqual([
    { showTitle: true, daysRemaining: 3, first: true },
    { showTitle: true, daysRemaining: 2, first: false },
    { showTitle: false, daysRemaining: 1, first: false },
  ]);
});

it('copies an endless event only onto the days near the range, and still counts all of them', () => {
  const endless = event('Typo', '10', '10', '', { endDate: '2127-05-10' });
  const { events } = file({ dailyPlanItems: [endless] }, { view: 'day', from: '12', to: '12' });
  expect(Object.keys(events).length).toBeLessThan(20);
  expect(events['2027-05-12']?.allDayEvents[0]?.name).toBe('Typo (3/36524)');
});

it('hides an event when all its people are hidden, a to-do as soon as one is', () => {
  const answer = { dailyPlanItems: [event('E', '10', '10', 'ab')], tasks: [task('T', '10', 'ab')] };
  const seen = (excludedPeople: string[]) => {
    const { events, tasks } = file(answer, { filters: { excludedPeople } });
    return [Object.keys(events).length, Object.keys(tasks).length];
  };
  expect([seen([]), seen(['a']), seen(['a', 'b'])]).toEqual([
    [1, 1],
    [1, 0],
    [0, 0],
  ]);
});

it('shows what was ticked without a connection as done', () => {
  const input = { key: 't-T', taskPartialInput: { status: 'complete' } };
  const unsent = [{ input, state: 'waiting', hasFailed: true }] as unknown as AnswerToFile['unsent'];
  const { tasks } = file({ tasks: [task('T', '10'), task('U', '10')] }, { unsent });
  expect(tasks['2027-05-10']?.allDayTasks.map(({ isComplete }) => isComplete)).toEqual([true, false]);
});

it('hides folders, calendars, to-dos and meals by the settings', () => {
  const answer = {
    dailyPlanItems: [
      event('Folder', '10', '10', '', { createdFrom: { externalChatId: 'f' } }),
      event('Google', '10', '10', '', { source: 'google' }),
      event('Own', '10', '10'),
    ],
    tasks: [task('T', '10')],
    listItems: { nodes: [{ id: 'm', name: 'Soup', mealCategoryType: 'dinner' }] },
  };
  const all = file(answer);
  expect(read(all)).toEqual(['10: Folder Google Own']);
  expect(all.tasks['2027-05-10']?.allDayTasks).toHaveLength(1);
  expect(all.mealPlans['2027-05-09']?.mealPlans[0]?.key).toBe('m:dinner:Soup:2027-05-09');
  const { excludedCalendars } = defaultSettings(false).calendar;
  const few = file(answer, {
    filters: {
      excludedFolders: { f: ['excluded'] },
      excludedCalendars: { ...excludedCalendars, google: ['excluded'] },
      showTasks: false,
      showMealPlan: false,
    },
  });
  expect([read(few), few.tasks, few.mealPlans]).toEqual([['10: Own'], {}, {}]);
});

it('expands series over all days of a view, of an old view name too', () => {
  const series = {
    id: 's',
    name: 'Run',
    source: 'internal',
    rrule: 'FREQ=DAILY',
    exdates: [],
    originalOccurringOn: instant('03 07:00'),
    originalEndingOn: instant('03 08:00'),
  };
  const days = (view: string) =>
    Object.keys(file({ userFamilyDuties: [series] }, { view: view as CalendarViewName }).events).length;
  expect(['day', 'weekends', 'week', 'board', 'month'].map(days)).toEqual([1, 2, 7, 7, 42]);
  const [first] = Object.values(file({ userFamilyDuties: [series] }).events);
  expect(format(first?.scheduledEvents[0]?.timeRange.currentOffsetStart as Date, 'HH:mm')).toBe('07:00');
});
