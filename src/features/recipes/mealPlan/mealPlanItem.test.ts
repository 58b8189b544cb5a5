import { expect, it } from 'vitest';
import { mealInput, updateCountPerDate } from './mealPlanItem';

const [first, third] = ['2027-06-01', '2027-06-03'];
const dinner = { mealCategoryType: 'dinner' } as const;
const move = { ...dinner, day: third, previousDay: first };

it.each<[before: object | undefined, change: Parameters<typeof updateCountPerDate>[1], after: object]>([
  [{ [first]: { dinner: 2 } }, move, { [first]: { dinner: 1 }, [third]: { dinner: 1 } }],
  [{ [third]: { dinner: 1, lunch: 1 } }, move, { [third]: { dinner: 2, lunch: 1 } }],
  [{ [first]: { dinner: 1 } }, { ...dinner, day: first, isDelete: true }, { [first]: { dinner: 0 } }],
  [
    { [first]: { lunch: 1 } },
    { ...dinner, day: first, isDelete: true },
    { [first]: { lunch: 1, dinner: 0 } },
  ],
  [undefined, { ...dinner, day: first, isDelete: true }, {}],
])('counts %j', (before, change, after) => {
  expect(JSON.parse(updateCountPerDate(before && JSON.stringify(before), change))).toEqual(after);
});

it('sends the name or the day of a meal, whichever was changed', () => {
  const change = { listId: 'plan', formValues: { name: 'Soup', date: third } };
  expect(mealInput(change)).toMatchObject({ name: 'Soup', date: third });
  expect(mealInput({ ...change, listItemId: 'meal' })).not.toHaveProperty('date');
  expect(mealInput({ ...change, listItemId: 'meal', prevSelectedDate: first })).toEqual({ date: third });
});
