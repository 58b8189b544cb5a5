import { format } from 'date-fns';
import { expect, it } from 'vitest';
import { getCalendarItemType, getOvernightAwareStartAndEnd } from './calendarItem';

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
