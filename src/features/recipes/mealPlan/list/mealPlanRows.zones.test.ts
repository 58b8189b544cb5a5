import { afterEach, expect, test } from 'vitest';
import { getInitialDateRange, getNextQueryInterval, groupMealPlanItems } from './mealPlanRows';
import { calculateScrollPositions, getCurrentMonthByOffset } from './scrollPositions';

const home = process.env.TZ;
afterEach(() => {
  process.env.TZ = home;
});

const meal = (id: string, startDate: string) => ({ __typename: 'ListItem', id, startDate }) as never;
const texts = (...[window, meals]: Parameters<typeof groupMealPlanItems>) =>
  groupMealPlanItems(window, meals).map((row) => {
    if (row.__typename === 'ListItem') return row.id;
    if (row.__typename === 'MealPlanListMonth') return row.name;
    return row.__typename === 'MealPlanListDay' ? row.date.slice(5) : '-';
  });

test.each(['America/New_York', 'Asia/Tokyo', 'UTC'])(
  'in %s each day stands once with its meals, also where the clocks change',
  (zone) => {
    process.env.TZ = zone;
    const window = { startDate: '2027-10-30', endDate: '2027-11-08' };
    const meals = [meal('soup', '2027-11-07'), meal('cake', '2027-11-07'), meal('far', '2027-11-09')];
    expect(texts(window, meals)).toEqual([
      ...[
        '10-30',
        '-',
        '10-31',
        '-',
        'November 2027',
        '11-01',
        '-',
        '11-02',
        '-',
        '11-03',
        '-',
        '11-04',
        '-',
      ],
      ...['11-05', '-', '11-06', '-', '11-07', 'soup', 'cake', '11-08', '-'],
    ]);
    expect(texts({ startDate: '2027-11-01', endDate: '2027-11-01' }, [])).toEqual([
      'November 2027',
      '11-01',
      '-',
    ]);
  },
);

test('a plan begins with eight days and grows by fifteen', () => {
  const first = getInitialDateRange('2027-05-12');
  expect(first.endDate).toBe('2027-05-19');
  expect(getNextQueryInterval(first)).toEqual({ startDate: '2027-05-20', endDate: '2027-06-03' });
});

test('every day and month has its place in the list', () => {
  const window = { startDate: '2027-05-30', endDate: '2027-06-01' };
  const positions = calculateScrollPositions(
    groupMealPlanItems(window, [meal('a', '2027-05-30'), meal('b', '2027-05-30')]),
  );
  expect([...positions.days]).toEqual([
    ['2027-05-30', 60],
    ['2027-05-31', 333],
    ['2027-06-01', 582],
  ]);
  const months = [0, 490, 491].map((y) => getCurrentMonthByOffset(positions, y));
  expect(months).toEqual(['2027-05-01', '2027-05-01', '2027-06-01']);
});
