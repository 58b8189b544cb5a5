// This week and the next, read at once: without a connection, nobody has looked at most of their days yet.
import type { ApolloClient } from '@apollo/client';
import { addWeeks } from 'date-fns';
import { inBackground } from '@/core/data/inBackground';
import { getCalendarStartAndEndDatesByView } from '@/core/dates/calendarViews';
import { startOfLocalDay } from '@/core/dates/floatingTime';
import {
  CalendarDaysAheadDocument,
  CalendarItemsDocument,
  type CalendarItemsQuery,
} from '@/graphql/operations.generated';
import { calendarQuestion } from './calendarQuestion';

/** The same question on each of its days, and in the calendar's week. */
function questionAboutWeekOf(day: Date) {
  const { startDate, endDate } = getCalendarStartAndEndDatesByView(day, 'week');
  return calendarQuestion(startDate, endDate);
}

export const readDaysAhead = (client: ApolloClient) =>
  Promise.all(
    [new Date(), addWeeks(new Date(), 1)].map((day) =>
      inBackground(() =>
        client.query({
          query: CalendarDaysAheadDocument,
          variables: questionAboutWeekOf(day),
          fetchPolicy: 'network-only',
        }),
      ),
    ),
  );

/** What is known of a day from its week. */
export function findKnownDay(client: ApolloClient, day: string): CalendarItemsQuery | undefined {
  const variables = questionAboutWeekOf(startOfLocalDay(day));
  const answer = client.readQuery({ query: CalendarItemsDocument, variables });
  if (!answer) return undefined;
  const meals = answer.listItems?.nodes?.filter((meal) => 'startDate' in meal && meal.startDate === day);
  return { ...answer, listItems: answer.listItems && { ...answer.listItems, nodes: meals ?? [] } };
}
