// The coming days, read at once: without a connection, nobody has looked at most of them yet.
import type { ApolloClient } from '@apollo/client';
import { addDays, subDays } from 'date-fns';
import { inBackground } from '@/core/data/inBackground';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import {
  CalendarDaysAheadDocument,
  CalendarItemsDocument,
  type CalendarItemsQuery,
} from '@/graphql/operations.generated';
import { calendarQuestion } from './calendarQuestion';

const DAYS = 7;

const questionFrom = (first: Date) => calendarQuestion(first, addDays(first, DAYS - 1));

export const readDaysAhead = (client: ApolloClient) =>
  inBackground(() =>
    client.query({
      query: CalendarDaysAheadDocument,
      variables: questionFrom(new Date()),
      fetchPolicy: 'network-only',
    }),
  );

/** What is known of a day, if the coming days were read on it or not long before. */
export function findKnownDay(client: ApolloClient, day: string): CalendarItemsQuery | undefined {
  for (let before = 0; before < DAYS; before++) {
    const variables = questionFrom(subDays(startOfLocalDay(day), before));
    const answer = client.readQuery({ query: CalendarItemsDocument, variables });
    const meals = answer?.listItems?.nodes?.filter((meal) => 'startDate' in meal && meal.startDate === day);
    if (answer)
      return { ...answer, listItems: answer.listItems && { ...answer.listItems, nodes: meals ?? [] } };
  }
  return undefined;
}
