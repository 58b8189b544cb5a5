// Asked for by name, "today" is one question, whatever the date: each day's answer takes the place of the last one, and
// without a connection it is found on any day. Only the server is told the date.
import { ApolloLink } from '@apollo/client';
import { addDays, addMonths, endOfMonth, startOfMonth, subMonths } from 'date-fns';
import { OperationTypeNode } from 'graphql';
import { localDay } from '@/core/dates/floatingTime';

const DAYS: Readonly<Record<string, (now: Date) => Date>> = {
  today: (now) => now,
  /** Its first day. */
  last_month: (now) => startOfMonth(subMonths(now, 1)),
  /** The last day of the same month. */
  next_year: (now) => endOfMonth(addMonths(now, 12)),
};

/** The date of "today", or of "today+14", two weeks later. Anything else stays as it is. */
export function dateOf(name: string): string {
  const [day = '', later = 0] = name.split('+');
  const date = DAYS[day]?.(new Date());
  return date ? localDay(addDays(date, Number(later))) : name;
}

const inFilter = /(\b(?:start|end)_date:[<>]?=?)(\S+)/g;

function withDates([key, value]: [string, unknown]): [string, unknown] {
  if (typeof value !== 'string') return [key, value];
  const isDay = key === 'date' || key === 'endDate';
  return [key, isDay ? dateOf(value) : value.replace(inFilter, (_, term, name) => term + dateOf(name))];
}

export const namedDaysLink = new ApolloLink((operation, forward) => {
  if (operation.operationType !== OperationTypeNode.QUERY) return forward(operation);
  const variables = Object.fromEntries(Object.entries(operation.variables).map(withDates));
  return forward(Object.create(operation, { variables: { value: variables } }));
});
