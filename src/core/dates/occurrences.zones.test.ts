import { format } from 'date-fns';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type {
  EventScheduleCalendarFragment,
  TaskScheduleFragment,
  TasksFragment,
} from '@/graphql/operations.generated';
import { getISODateTimeFromMinutes } from './clockTimes';
import { translateEvents } from './eventRecords';
import { getEventStartAndEndTime } from './eventRules';
import { addMinutes, zoneOffset } from './floatingTime';
import { taskScheduleToTasks, taskScheduleToTasksForReminders, timeRangeForTask } from './taskRecords';

const home = process.env.TZ;
afterEach(() => {
  process.env.TZ = home;
  vi.useRealTimers();
});

const instant = (local: string) => new Date(local.replace(' ', 'T')).toISOString();
const local = (date?: Date) => (date ? format(date, 'yyyy-MM-dd HH:mm') : 'never');
const until = (local: string) => `UNTIL=${instant(local).slice(0, 19).replace(/[-:]/g, '')}Z`;
/** How the calendar names an occurrence: with the offset of its series' beginning. */
const named = (occurrence: string, first: string) =>
  addMinutes(new Date(`${occurrence.replace(' ', 'T')}Z`), zoneOffset(instant(first))).toISOString();

interface Case {
  first: string;
  end?: string;
  rule: () => string;
  exdates?: () => string[];
  window: [string, number];
  starts: string[];
  lastEnd?: string;
}

const timed: Record<string, Case> = {
  'a winter series seen in summer': {
    first: '2024-01-08 09:00',
    rule: () => 'FREQ=WEEKLY;BYDAY=MO',
    window: ['2024-07-01', 7],
    starts: ['2024-07-01 09:00'],
  },
  'a summer series seen in winter': {
    first: '2024-07-01 09:00',
    end: '2024-07-01 10:30',
    rule: () => 'FREQ=WEEKLY;INTERVAL=2',
    window: ['2025-01-13', 7],
    starts: ['2025-01-13 09:00'],
    lastEnd: '2025-01-13 10:30',
  },
  'the weeks in which clocks change': {
    first: '2024-03-04 09:00',
    rule: () => 'FREQ=WEEKLY',
    window: ['2024-03-04', 35],
    starts: ['03-04', '03-11', '03-18', '03-25', '04-01'].map((day) => `2024-${day} 09:00`),
  },
  'exclusions across a clock change, named by the calendar and by their instant': {
    first: '2024-01-08 09:00',
    rule: () => 'FREQ=WEEKLY',
    exdates: () => [named('2024-07-08 09:00', '2024-01-08 09:00'), instant('2024-07-15 09:00')],
    window: ['2024-07-01', 28],
    starts: ['2024-07-01 09:00', '2024-07-22 09:00'],
  },
  'a series that ends on a day still happens on it': {
    first: '2024-05-06 21:00',
    rule: () => `FREQ=DAILY;${until('2024-05-08 00:00')}`,
    window: ['2024-05-07', 7],
    starts: ['2024-05-07 21:00', '2024-05-08 21:00'],
  },
  'an end written as a day': {
    first: '2024-05-06 21:00',
    rule: () => 'FREQ=DAILY;UNTIL=20240508',
    window: ['2024-05-07', 7],
    starts: ['2024-05-07 21:00', '2024-05-08 21:00'],
  },
  'an end at a moment of a day': {
    first: '2024-05-06 21:00',
    rule: () => `FREQ=DAILY;${until('2024-05-08 17:59')}`,
    window: ['2024-05-07', 7],
    starts: ['2024-05-07 21:00'],
  },
  'what only other calendars write': {
    first: '2024-05-06 21:00',
    rule: () => 'RRULE:FREQ=DAILY;X-ENDS=NEVER;COUNT=2;',
    window: ['2024-05-07', 7],
    starts: ['2024-05-07 21:00'],
  },
  'an unreadable rule': {
    first: '2024-05-06 21:00',
    rule: () => 'FREQ=SOMETIMES',
    window: ['2024-05-07', 7],
    starts: [],
  },
  'the last minute of a day': {
    first: '2024-05-01 23:59',
    rule: () => 'FREQ=DAILY',
    window: ['2024-05-08', 1],
    starts: ['2024-05-08 23:59'],
  },
  'midnight belongs to the day that it begins': {
    first: '2024-05-01 00:00',
    rule: () => 'FREQ=DAILY',
    window: ['2024-05-08', 1],
    starts: ['2024-05-08 00:00'],
  },
  'one that began the evening before': {
    first: '2024-05-01 22:00',
    end: '2024-05-02 02:00',
    rule: () => 'FREQ=DAILY',
    window: ['2024-05-08', 1],
    starts: ['2024-05-07 22:00', '2024-05-08 22:00'],
  },
  'one that ended with the day before': {
    first: '2024-05-01 22:00',
    end: '2024-05-02 00:00',
    rule: () => 'FREQ=DAILY',
    window: ['2024-05-08', 1],
    starts: ['2024-05-08 22:00'],
  },
};

const event = (fields: Partial<EventScheduleCalendarFragment>) =>
  ({ id: '1', exdates: [], ...fields }) as EventScheduleCalendarFragment;
const series = (fields: Partial<TaskScheduleFragment>) =>
  ({ id: '42', exdates: [], ...fields }) as TaskScheduleFragment;
const drawn = (events: ReturnType<typeof translateEvents>) => events.map(getEventStartAndEndTime);

it.each([
  ['is skipped: by the offset before', '2024-03-08 02:30', '2024-03-10', '2024-03-10T07:30:00.000Z'],
  ['comes twice: the first', '2024-11-01 01:30', '2024-11-03', '2024-11-03T05:30:00.000Z'],
])('in the night when clocks change, a time %s', (_, first, day, start) => {
  process.env.TZ = 'America/New_York';
  const originalEndingOn = addMinutes(new Date(instant(first)), 30).toISOString();
  const times = { originalOccurringOn: instant(first), originalEndingOn };
  const events = drawn(translateEvents([], [event({ ...times, rrule: 'FREQ=DAILY' })], day, 1));
  expect(events.map((shown) => shown.start.toISOString())).toEqual([start]);
  expect(events.every((shown) => shown.end > shown.start)).toBe(true);
});

describe.each(['America/New_York', 'Europe/Berlin', 'Asia/Tokyo', 'UTC'])('in %s', (zone) => {
  beforeEach(() => {
    process.env.TZ = zone;
  });

  it.each(Object.entries(timed))(
    'keeps the time on the wall: %s',
    (_, { first, end, rule, exdates, window, ...expected }) => {
      const duty = event({
        originalOccurringOn: instant(first),
        originalEndingOn: instant(end ?? first),
        rrule: rule(),
        exdates: exdates?.(),
      });
      const events = drawn(translateEvents([], [duty], ...window));
      expect(events.map(({ start }) => local(start))).toEqual(expected.starts);
      if (expected.lastEnd) expect(local(events.at(-1)?.end)).toBe(expected.lastEnd);
    },
  );

  it('gives whole days from midnight to the last minute, also begun on a day whose clock changed', () => {
    for (const day of ['2024-03-10', '2024-03-31', '2024-10-27', '2024-11-03']) {
      const duty = event({
        originalStartDate: day,
        originalEndDate: `${day.slice(0, 8)}${Number(day.slice(8)) + 1}`
          .replace(/-(\d)$/, '-0$1')
          .replace('03-32', '04-01'),
        originalOccurringOn: instant(`${day} 00:00`),
        originalEndingOn: instant(`${day} 23:59`),
        rrule: 'FREQ=DAILY',
        exdates: ['2025-01-03T00:00:00+00:00'],
      });
      const events = drawn(translateEvents([], [duty], '2025-01-02', 3));
      expect(events.map(({ start, end }) => [local(start), local(end)])).toEqual([
        ['2025-01-02 00:00', '2025-01-02 23:59'],
        ['2025-01-04 00:00', '2025-01-04 23:59'],
      ]);
    }
  });

  it.each([
    [
      'early morning',
      () => ({ originalOccurringOn: instant('2024-01-08 00:30') }),
      6,
      '2024-05-10 00:30',
      '2024-05-15 00:30',
    ],
    [
      'a whole day',
      () => ({ originalStartDate: '2024-01-08', originalEndDate: '2024-01-09' }),
      7,
      '2024-05-10 00:00',
      '2024-05-16 00:00',
    ],
  ])('reminds of to-dos from today on: %s', (_, dates, count, first, last) => {
    vi.useFakeTimers({ now: new Date('2024-05-10T21:30:00'), toFake: ['Date'] });
    const task = series({ ...dates(), rrule: 'FREQ=DAILY' });
    const rows = taskScheduleToTasksForReminders(task, 6).map(({ timeRange }) =>
      local(timeRange.currentOffsetStart),
    );
    expect([rows.length, rows[0], rows.at(-1)]).toEqual([count, first, last]);
    // Without a number of days: everything since the beginning and the next one, each once.
    const keys = taskScheduleToTasks(task).map(({ key }) => key);
    expect(keys).toHaveLength(new Set(keys).size);
    expect(local(taskScheduleToTasks(task).at(-1)?.timeRange?.currentOffsetStart)).toMatch(
      /^2024-05-1[01] 00/,
    );
  });

  it('keeps a to-do without a time on its day, whatever the clock said when its series began', () => {
    const task = {
      startDate: '2024-07-08',
      endDate: '2024-07-09',
      occurringOn: null,
      taskSchedule: { originalOccurringOn: instant('2024-01-08 00:00') },
    } as TasksFragment & { taskSchedule: { originalOccurringOn: string } };
    expect(local(timeRangeForTask(task)?.currentOffsetStart)).toBe('2024-07-08 00:00');
  });

  it('counts the minutes of a day on the wall, also when the clock changes', () => {
    for (const day of ['2024-03-10', '2024-03-31', '2024-10-27', '2024-11-03'])
      expect(local(new Date(getISODateTimeFromMinutes(new Date(`${day}T12:00`), 620)))).toBe(`${day} 10:30`);
  });
});
