import { afterEach, beforeEach, expect, it } from 'vitest';
import { expandScheduledEventsIntoAgendaListItems, type ScheduledItem } from './agendaRows';

const home = process.env.TZ;
beforeEach(() => {
  process.env.TZ = 'America/New_York';
});
afterEach(() => {
  process.env.TZ = home;
});

const instant = (local: string) => new Date(local.replace(' ', 'T')).toISOString();
const rowsOf = (...items: ScheduledItem[]) =>
  expandScheduledEventsIntoAgendaListItems(items).map(({ id, is, formatted: { day, time, metadata } }) =>
    [is.firstItemOfTheDay ? day.fullDayAndMonth : '', id, time, metadata].filter(Boolean).join(' | '),
  );

it('gives an event one row for each day that it touches, in the order of the days', () => {
  const trip = {
    id: 'trip',
    occurringOn: instant('2024-05-17 18:00'),
    endingOn: instant('2024-05-19 10:00'),
  };
  const camp = { id: 'camp', startDate: '2024-05-18', endDate: '2024-05-20' };
  const call = {
    id: 'call',
    occurringOn: instant('2024-05-17 09:00'),
    endingOn: instant('2024-05-17 10:30'),
  };
  expect(rowsOf(trip, camp, call)).toEqual([
    'Friday, May 17th | call | 9:00 - 10:30 AM',
    'trip | All Day | 6:00 PM',
    'Saturday, May 18th | camp | All Day | (1/2)',
    'trip | All Day | (2/3)',
    'Sunday, May 19th | camp | All Day | (2/2)',
    'trip | All Day | until 10:00 AM',
  ]);
});

it('lets each day of a longer event be over in its time', () => {
  const trip = { id: 'a', occurringOn: instant('2024-05-17 18:00'), endingOn: instant('2024-05-19 10:00') };
  const pastAt = (now: string) =>
    expandScheduledEventsIntoAgendaListItems([trip], Date.parse(instant(now))).map(({ is }) => is.past);
  expect(pastAt('2024-05-18 09:00')).toEqual([true, false, false]);
  expect(pastAt('2024-05-19 11:00')).toEqual([true, true, true]);
});

it('lets a party until midnight stand on its evening only', () => {
  const party = {
    id: 'party',
    occurringOn: instant('2024-05-17 20:00'),
    endingOn: instant('2024-05-18 00:00'),
  };
  expect(rowsOf(party)).toEqual(['Friday, May 17th | party | 8:00 PM - 12:00 AM']);
});

it('keeps the time on the wall when the clock has changed since the series began', () => {
  // 9:00 in winter, as UTC; in summer the same instant would read 10:00.
  const yoga = {
    id: 'yoga',
    originalOccurringOn: '2024-01-08T14:00:00Z',
    occurringOn: '2024-07-08T14:00:00Z',
    endingOn: '2024-07-08T17:00:00Z',
  };
  expect(rowsOf(yoga)).toEqual(['Monday, July 8th | yoga | 9:00 AM - 12:00 PM']);
});

it('shows an event that ends before it begins on its first day, and one without dates nowhere', () => {
  const broken = { id: 'a', occurringOn: instant('2024-05-17 09:00'), endingOn: instant('2024-05-15 09:00') };
  expect(rowsOf(broken, { id: 'b' })).toEqual(['Friday, May 17th | a | 9:00 AM']);
});
