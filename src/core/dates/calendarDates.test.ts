import { format } from 'date-fns';
import { afterEach, expect, it, vi } from 'vitest';
import { getSettingsValue, saveLocalSettings } from '@/core/state/settings';
import type { TodoListItemDataFragment } from '@/graphql/operations.generated';
import {
  daysOfTheWeek,
  getCalendarHeaderDisplay,
  getDayOfWeekIndex,
  getDayOfWeekIndexFromZeroSundayIndex,
  getTruncatedMonthName,
  getWeekKeysFromViewDate,
} from './calendarLabels';
import { cycleCalendarViewDateRange, getCalendarStartAndEndDatesByView } from './calendarViews';
import { getClosestHalfHour } from './clockTimes';
import { eventsByExternalCalendars, eventsByUserIds } from './eventRules';
import { occurrenceDatesForTime, occurrenceDatesForTimeRange } from './occurrenceFields';
import { tasksByUserIds, translateGroupedTasksToShareableText } from './taskRules';
import { translateTodoListItemDataFragment } from './todoDateLabel';

const at = (text: string) => new Date(text);
const startWeeksOn = (weekStartsOn: 0 | 1) =>
  saveLocalSettings({ calendar: { ...getSettingsValue('calendar'), weekStartsOn } });

afterEach(() => {
  vi.useRealTimers();
  startWeeksOn(0);
});

it.each([
  ['month', 0, '2024-05-15', '04-28 00:00', '06-01 23:59'],
  ['month', 1, '2024-05-15', '04-29 00:00', '06-02 23:59'],
  ['week', 0, '2024-05-15', '05-12 00:00', '05-18 23:59'],
  ['board', 1, '2024-05-15', '05-13 00:00', '05-19 23:59'],
  ['timeline', 0, '2024-05-15', '05-15 00:00', '05-15 23:59'],
  ['weekends', 0, '2024-05-15', '05-18 23:59', '05-19 23:59'],
  ['weekends', 1, '2024-05-19', '05-18 23:59', '05-19 23:59'],
] as const)('the %s view, weeks from %i, shows around %s', (view, weekStart, day, first, last) => {
  startWeeksOn(weekStart);
  const range = getCalendarStartAndEndDatesByView(at(`${day}T12:00`), view);
  expect([range.startDate, range.endDate].map((date) => format(date, 'MM-dd HH:mm'))).toEqual([first, last]);
  expect(getCalendarStartAndEndDatesByView(at(`${day}T12:00`), view)).toBe(range);
});

it('steps from the middle of a month, and names it', () => {
  const range = getCalendarStartAndEndDatesByView(at('2024-05-15T12:00'), 'month');
  const step = (variant: 'next' | 'previous') =>
    format(cycleCalendarViewDateRange({ variant, calendarView: 'month', ...range }), 'MMMM');
  expect([step('previous'), step('next')]).toEqual(['April', 'June']);
  expect(getCalendarHeaderDisplay('month', range.startDate, range.endDate)).toBe('May 2024');
  expect(getWeekKeysFromViewDate(at('2024-05-15T12:00'))).toHaveLength(5);
});

it('turns the columns with the first day of the week', () => {
  startWeeksOn(1);
  expect(daysOfTheWeek().join('')).toBe('MTWTFSS');
  expect([getDayOfWeekIndex(at('2024-05-19T12:00')), getDayOfWeekIndexFromZeroSundayIndex(6)]).toEqual([
    6, 0,
  ]);
  expect(['2024-06-01T12:00', '2024-09-01T12:00'].map((day) => getTruncatedMonthName(at(day)))).toEqual([
    'June',
    'Sep',
  ]);
});

it.each([
  ['10:00:00.000', '10:00'],
  ['10:00:00.500', '10:30'],
  ['10:14:00', '10:30'],
  ['23:50:00', '00:00'],
])('the next half hour after %s is %s', (time, next) => {
  expect(format(getClosestHalfHour(at(`2024-05-15T${time}`)), 'HH:mm')).toBe(next);
});

it('writes what the forms chose', () => {
  const times = { start: at('2020-01-01T10:00'), end: at('2020-01-01T09:00') };
  const days = { occurringOn: at('2024-05-01T00:00'), endingOn: at('2024-05-02T00:00') };
  expect(occurrenceDatesForTimeRange(times, days)).toMatchObject({
    occurringOn: at('2024-05-01T10:00').toISOString(),
    endingOn: at('2024-05-02T09:00').toISOString(),
    startDate: null,
  });
  const wholeDays = { startDate: '2024-05-01', endDate: '2024-05-03' };
  expect(occurrenceDatesForTimeRange({ ...times, allDay: true }, days)).toMatchObject(wholeDays);
  expect(occurrenceDatesForTime('2024-05-01')).toEqual({
    occurringOn: at('2024-05-01T00:00').toISOString(),
    endingOn: at('2024-05-01T23:59:59').toISOString(),
    startDate: '2024-05-01',
    endDate: '2024-05-02',
  });
});

it('hides an event without its people, but a to-do without one of them', () => {
  const both = [{ id: 'a' }, { id: 'b' }] as never;
  expect(eventsByUserIds([{ collaborators: both }], ['a'])).toHaveLength(1);
  expect(eventsByUserIds([{ collaborators: both }], ['a', 'b'])).toHaveLength(0);
  expect(tasksByUserIds([{ users: both }], ['a'])).toHaveLength(0);
  const sources = (['google', 'apple', 'teamsnap', 'internal'] as const).map((source) => ({ source }));
  expect(eventsByExternalCalendars(sources, { google: ['excluded'], apple: [] })).toEqual([
    sources[1],
    sources[3],
  ]);
});

it('says when a to-do is due, and when it is late', () => {
  vi.useFakeTimers({ now: at('2024-05-13T09:31'), toFake: ['Date'] });
  const row = (fields: object) => {
    const all = { type: 'task', occurringOn: null, originalOccurringOn: null, startDate: null, ...fields };
    const label = translateTodoListItemDataFragment(all as TodoListItemDataFragment);
    return [label.formattedDate, label.formattedTime, label.isOverdue];
  };
  expect(row({ occurringOn: at('2024-05-13T09:30').toISOString() })).toEqual(['Mon, May 13', '9:30am', true]);
  expect(row({ startDate: '2024-05-13' })).toEqual(['Mon, May 13', undefined, false]);
  expect(row({ startDate: '2025-05-13' })).toEqual(['Tue, May 13 2025', undefined, false]);
  expect(row({})).toEqual([undefined, undefined, false]);
});

it('shares a grouped list as text', () => {
  const rows = [
    { key: 'section-title-1', name: 'Groceries' },
    { key: '1', emoji: '🍎', name: 'Apples' },
    { key: '2', name: ' Milk ' },
  ];
  expect(translateGroupedTasksToShareableText(rows)).toBe('\n-- Groceries --\n•🍎 Apples\n•Milk');
});
