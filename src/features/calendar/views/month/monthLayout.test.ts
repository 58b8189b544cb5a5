import { expect, it } from 'vitest';
import { defaultSettings } from '@/core/state/settingsDefaults';
import type { CalendarItemsQuery } from '@/graphql/operations.generated';
import { fileByDay } from '../../items/dayBuckets';
import { calculateCalendarItemPositions } from './monthLanes';
import { generateViewLayout } from './monthLayout';

const instant = (text: string) => new Date(`2027-05-${text}`).toISOString();

/** "Trip 14T09:00 18T12:00" is an event, "Trash 12T23:50" a to-do; the 9th is a Sunday. */
function lanesOf(texts: readonly string[]): string[] {
  const records = texts.map((text) => {
    const [name = '', start = '', end] = text.split(' ');
    const times = { occurringOn: instant(start), endingOn: end && instant(end) };
    return { id: name, name, source: 'internal', status: 'pending', ...times };
  });
  const answer = {
    dailyPlanItems: records.filter(({ endingOn }) => endingOn),
    tasks: records.filter(({ endingOn }) => !endingOn),
    taskSchedules: [],
  };
  const buckets = fileByDay({
    answer: answer as unknown as CalendarItemsQuery,
    calendarView: 'month',
    date: '2027-04-25',
    endDate: '2027-06-05',
    filters: defaultSettings(false).calendar,
  });
  const data = calculateCalendarItemPositions(new Date('2027-05-12T00:00'), buckets, 1);
  return Object.entries(data).map(([week, lanes]) => {
    const bars = lanes.map((lane) =>
      lane.map(({ item, layout: { x, width } }) => `${item.name} ${x}+${width}`).join(', '),
    );
    return `${week.slice(8)}: ${bars.join(' / ')}`;
  });
}

it.each([
  [
    'draws a bar in each week of an event, in lanes of their own',
    ['Trip 14T09:00 18T12:00', 'Early 16T08:00 16T09:00', 'A 13T08:00 14T10:00'],
    ['09: A 4+2 / Trip 5+5', '16: Trip 0+3 / Early 0+1'],
  ],
  [
    'begins with the first lane again on a free day',
    ['A 12T09:00 12T10:00', 'B 12T09:00 12T10:00', 'C 12T08:00 12T10:00', 'D 13T08:00 13T10:00'],
    ['09: C 3+1, D 4+1 / A 3+1 / B 3+1'],
  ],
  [
    'puts to-dos below events, and keeps the day after a late one free',
    ['Late 12T23:50', 'Next 13T08:00', 'Event 13T20:00 13T21:00'],
    ['09: Event 4+1 / Late 3+1 / Next 4+1'],
  ],
])('%s', (_, texts, lanes) => {
  expect(lanesOf(texts)).toEqual(lanes);
});

it('makes each week as high as its share of the page, or as its lanes', () => {
  const heightsOf = (month: string, lanes: Record<string, never[][]> = {}) =>
    generateViewLayout(new Date(`${month}-10T00:00`), lanes, { width: 7, height: 600 }).map(
      ({ layout }) => layout.height,
    );
  expect(heightsOf('2026-02')).toEqual([178, 178, 178, 178]);
  const crowded = { '2027-05-02': Array.from({ length: 10 }, () => []) };
  expect(heightsOf('2027-05', crowded)).toEqual([128, 336, 128, 128, 128, 128]);
});
