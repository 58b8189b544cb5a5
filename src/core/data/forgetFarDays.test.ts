import { gql } from '@apollo/client';
import { expect, it } from 'vitest';
import { cache } from './cache';
import { forgetFarDays } from './forgetFarDays';

const EVENTS = gql`
  query ($date: String, $endDate: String) {
    dailyPlanItems(date: $date, endDate: $endDate) {
      id
    }
  }
`;

it('keeps the days around today, with what they hold', async () => {
  await cache.reset();
  const ranges = {
    past: ['2027-04-18', '2027-04-24'],
    near: ['2027-04-25', '2027-06-05'],
    far: ['2027-08-01', '2027-08-01'],
  };
  for (const [id, [date, endDate]] of Object.entries(ranges))
    cache.writeQuery({
      query: EVENTS,
      variables: { date, endDate },
      data: { dailyPlanItems: [{ __typename: 'DailyPlanItem', id }] },
    });
  forgetFarDays(cache, new Date('2027-05-12T09:00'));
  const kept = Object.keys(cache.extract().ROOT_QUERY ?? {}).filter((name) => name.startsWith('dailyPlan'));
  expect(kept).toEqual([expect.stringContaining('2027-04-25')]);
});

const FOLDER = gql`
  query ($query: String) {
    stacks(discussionId: "home", query: $query) {
      nodes {
        id
        items {
          id
          items(query: $query) {
            id
          }
          unscheduled(query: $query) {
            id
          }
        }
      }
    }
  }
`;

it('keeps no former previews of a tool, however long people have it', async () => {
  await cache.reset();
  for (const day of ['2027-01-01', '2027-05-11']) {
    const events = {
      __typename: 'EventList',
      id: 'events',
      items: [{ __typename: 'DailyPlanItem', id: day }],
      unscheduled: [],
    };
    const data = { stacks: { nodes: [{ __typename: 'Stack', id: 'stack', items: [events] }] } };
    cache.writeQuery({ query: FOLDER, variables: { query: `start_date:${day}` }, data });
  }
  forgetFarDays(cache, new Date('2027-05-12T09:00'));
  expect(JSON.stringify(cache.extract())).not.toContain('2027-01-01');
  expect(cache.readQuery({ query: FOLDER, variables: { query: 'start_date:2027-05-11' } })).not.toBeNull();
});
