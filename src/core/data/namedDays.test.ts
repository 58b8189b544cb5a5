import { ApolloClient, ApolloLink, gql } from '@apollo/client';
import { of } from 'rxjs';
import { afterEach, expect, it, vi } from 'vitest';
import { cache } from './cache';
import { namedDaysLink } from './namedDays';

const EVENTS = gql`
  query ($date: String, $endDate: String, $query: String) {
    dailyPlanItems(date: $date, endDate: $endDate, query: $query) {
      id
    }
  }
`;

afterEach(() => void vi.useRealTimers());

it('tells the server the dates of named days, and finds the newest answer on any later day', async () => {
  await cache.reset();
  const asked: unknown[] = [];
  const server = new ApolloLink(({ variables }) => {
    asked.push(variables);
    return of({ data: { dailyPlanItems: [{ __typename: 'DailyPlanItem', id: variables.date }] } });
  });
  const client = new ApolloClient({ cache, link: ApolloLink.from([namedDaysLink, server]) });
  const query = 'start_date:>=last_month end_date:<=next_year sort:today search:today';
  const question = { query: EVENTS, variables: { date: 'today', endDate: 'today+6', query } };
  for (const day of ['2027-05-30', '2027-05-31']) {
    vi.setSystemTime(`${day}T21:00`);
    await client.query({ ...question, fetchPolicy: 'network-only' });
  }
  const rest = 'sort:today search:today';
  expect(asked).toEqual([
    {
      date: '2027-05-30',
      endDate: '2027-06-05',
      query: `start_date:>=2027-04-01 end_date:<=2028-05-31 ${rest}`,
    },
    {
      date: '2027-05-31',
      endDate: '2027-06-06',
      query: `start_date:>=2027-04-01 end_date:<=2028-05-31 ${rest}`,
    },
  ]);
  vi.setSystemTime('2027-06-20T09:00');
  expect(client.readQuery(question)).toEqual({
    dailyPlanItems: [expect.objectContaining({ id: '2027-05-31' })],
  });
  expect(Object.keys(cache.extract().ROOT_QUERY ?? {})).toHaveLength(2);
});
