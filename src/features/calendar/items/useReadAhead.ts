import { useApolloClient } from '@apollo/client/react';
import { useEffect } from 'react';
import { inBackground } from '@/core/data/inBackground';
import { getCalendarCycleFunction, getCalendarStartAndEndDatesByView } from '@/core/dates/calendarViews';
import { CalendarItemsDocument } from '@/graphql/operations.generated';
import { calendarQuestion } from './calendarQuestion';

const PAUSE_MS = 1000;

/** Asks for the days before and after those in view, so that a step to them shows them at once. */
export function useReadAhead(anchor: Date, calendarView: string): void {
  const client = useApolloClient();
  useEffect(() => {
    const read = (direction: 'add' | 'subtract') => {
      const date = getCalendarCycleFunction(calendarView, direction)(anchor, 1);
      const { startDate, endDate } = getCalendarStartAndEndDatesByView(date, calendarView);
      const variables = calendarQuestion(startDate, endDate);
      inBackground(() => client.query({ query: CalendarItemsDocument, variables })).catch(() => {});
    };
    const timer = setTimeout(() => {
      read('add');
      read('subtract');
    }, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [client, anchor, calendarView]);
}
