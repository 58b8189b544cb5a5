import { gql } from '@apollo/client';
import { expect, it } from 'vitest';
import { cache } from './cache';
import { forgetFarDays } from './forgetFarDays';

const DAYS = gql`
  query ($date: String, $endDate: String) {
    dailyPlanItems(date: $date, endDate: $endDate) {
      id
    }
    tasks(startDate: $date, endDate: $endDate) {
      id
    }
  }
`;

it('keeps the days around today, with what they hold', async () => {
  await cache.reset();
  const ranges = {
    past: ['2027-05-02', '2027-05-08'],
    near: ['2027-05-04', '2027-05-10'],
    far: ['2027-08-01', '2027-08-01'],
    year: ['2027-04-01', '2028-05-31'],
  };
  for (const [id, [date, endDate]] of Object.entries(ranges))
    cache.writeQuery({
      query: DAYS,
      variables: { date, endDate },
      data: { dailyPlanItems: [{ __typename: 'DailyPlanItem', id }], tasks: [{ __typename: 'Tasks', id }] },
    });
  forgetFarDays(cache, new Date('2027-05-12T09:00'));
  const kept = Object.keys(cache.extract().ROOT_QUERY ?? {}).filter((name) => name.includes('20'));
  expect(kept).toEqual([expect.stringContaining('2027-05-04'), expect.stringContaining('2027-05-04')]);
});

const PLAN = gql`
  query ($query: String) {
    list(id: "plan") {
      id
      items(query: $query) {
        id
      }
    }
  }
`;

it('keeps no former days of a meal plan, however long people have it', async () => {
  await cache.reset();
  const ask = (first: string, last: string) => ({
    query: PLAN,
    variables: { query: `start_date:${first} end_date:${last}` },
  });
  const [old, recent] = [ask('2027-01-01', '2027-01-08'), ask('2027-05-04', '2027-05-11')];
  for (const question of [old, recent]) {
    const meal = { __typename: 'DailyPlanItem', id: question.variables.query };
    cache.writeQuery({ ...question, data: { list: { __typename: 'MealPlan', id: 'plan', items: [meal] } } });
  }
  forgetFarDays(cache, new Date('2027-05-12T09:00'));
  expect(JSON.stringify(cache.extract())).not.toContain('2027-01-01');
  expect(cache.readQuery(recent)).not.toBeNull();
});
