import { format } from 'date-fns';
import { afterEach, expect, it, vi } from 'vitest';
import { reactiveCalendarViewableDateRange } from '@/core/state/reactiveVariables';
import { getAddEventFormParams } from '../addEventFormParams';
import { getConnectedAccountsForUser } from '../outsideCalendars/providers';
import { getCalendarItemType, getOvernightAwareStartAndEnd } from './calendarItem';

afterEach(() => void vi.useRealTimers());

it('tells the kinds of items apart', () => {
  const types = ['in-memory-task', 'event-schedule', 'mealPlan-item', 'weatherForecast', 'suggestion'];
  expect(types.map((type) => getCalendarItemType({ type }))).toEqual([
    ...['task', 'event', 'mealPlan', 'weatherForecast', 'suggestion'],
  ]);
});

it.each([
  ['2027-05-10', '22:00-23:59'],
  ['2027-05-11', '00:00-02:00'],
])('draws on %s only its part of a night', (day, expected) => {
  const { start, end } = getOvernightAwareStartAndEnd({
    start: new Date('2027-05-10T22:00'),
    end: new Date('2027-05-11T02:00'),
    viewDate: new Date(`${day}T09:00`),
  });
  expect(`${format(start, 'HH:mm')}-${format(end, 'HH:mm')}`).toBe(expected);
});

it.each([
  ['10:14', '2027-05-09 10:30'],
  ['23:50', '2027-05-09 00:00'],
])('starts a new event at the next half hour of the first day in view, at %s', (time, expected) => {
  vi.useFakeTimers({ now: new Date(`2027-05-12T${time}`) });
  reactiveCalendarViewableDateRange({ startDate: '2027-05-09', endDate: '2027-05-15' });
  const { date } = getAddEventFormParams('Calendar');
  expect(format(new Date(date), 'yyyy-MM-dd HH:mm')).toBe(expected);
});

it('knows connected calendars, and ignores providers that it has never heard of', () => {
  const account = (providerName: string, name: string) => ({ providerName, name });
  const accounts = getConnectedAccountsForUser({
    googleAccountConnected: false,
    latestGoogleAccount: { email: 'nora@example.com' },
    externalCalendarAccounts: [account('apple', 'iCloud'), account('other', 'Other')],
  } as never);
  expect(Object.entries(accounts).filter(([, { connected }]) => connected)).toEqual([
    ['internal', { connected: true }],
    ['google', { connected: true, accountName: 'nora@example.com' }],
    ['apple', { connected: true, accountName: 'iCloud' }],
  ]);
});
