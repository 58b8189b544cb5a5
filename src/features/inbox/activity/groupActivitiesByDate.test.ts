import { expect, test } from 'vitest';
import { groupActivitiesByDate } from './groupActivitiesByDate';

test('days stand in the order of the list, today without a title, the same day of two years together', () => {
  const on = (...date: [number, number, number, number]) => ({ createdAt: new Date(...date).toISOString() });
  const activities = [on(2025, 2, 6, 0), on(2025, 2, 5, 23), on(2025, 2, 4, 8), on(2014, 2, 4, 8)];
  const sections = groupActivitiesByDate(activities, '2025-03-06');
  expect(sections.map(({ title, data }) => [title, data.length])).toEqual([
    ['', 1],
    ['Yesterday', 1],
    ['Tue, Mar 4th', 2],
  ]);
});
