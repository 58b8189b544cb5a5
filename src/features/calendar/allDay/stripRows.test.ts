import { expect, it } from 'vitest';
import { buildStripRows, collapse } from './stripRows';

const day = '2027-05-12';
const named = (...names: (string | null)[]) =>
  names.map((name) => name && { key: name, name, type: 'event' });

const rowsOf = (allDayEvents: unknown[], allDayTasks: unknown[] = [], mealPlans: unknown[] = []) =>
  buildStripRows({
    viewDate: new Date(`${day}T00:00`),
    events: { [day]: { allDayEvents, scheduledEvents: [] } },
    tasks: { [day]: { allDayTasks, scheduledTasks: [] } },
    mealPlans: { [day]: { mealPlans } },
    suggestions: ['connect-calendar'],
    showsWeather: true,
    showsMealPlan: true,
  } as unknown as Parameters<typeof buildStripRows>[0]);

it('puts suggestions, weather and meals above what has a name, and empty rows last', () => {
  const keys = rowsOf(named(null, 'Trip'), named('Bins')).map((row) => row?.key.split('T0')[0] ?? null);
  expect(keys).toEqual(['connect-calendar', expect.any(String), `meal-plan-${day}`, 'Bins', 'Trip', null]);
});

it('names meals by their recipes', () => {
  const meals = [
    { id: 'm1', name: 'Stew', recipe: null },
    { id: 'm2', name: 'Dinner', recipe: { id: 'r', name: 'Chili' } },
  ];
  const row = rowsOf([], [], meals).find((other) => other?.type === 'mealPlan');
  expect(row?.type === 'mealPlan' && row.items.map(({ id, name, listId }) => [id, name, listId])).toEqual([
    ['r', 'Chili', 'm2'],
    ['m1', 'Stew', 'm1'],
  ]);
});

it.each([
  ['5', 'abcde', 5, 0],
  ['6', 'abcdef', 4, 2],
  ['3 and blank', 'abc----', 5, 0],
  ['6 and blank', 'abcdef--', 4, 2],
])('shows of %s rows, %s, %i at first and offers %i more', (_, rows, shown, more) => {
  const collapsed = collapse(
    [...rows].map((row) => (row === '-' ? null : row)),
    5,
  );
  expect([collapsed.shown.length, collapsed.more]).toEqual([shown, more]);
});

it('leaves out first what can wait, and keeps the order where all have room', () => {
  const read = (rows: string) => collapse([...rows], 3, (row) => row === 's').shown.join('');
  expect([read('smab'), read('sma')]).toEqual(['ma', 'sma']);
});
