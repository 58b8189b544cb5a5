import { useApolloClient, useReactiveVar } from '@apollo/client/react';
import { useEffect, useEffectEvent, useRef } from 'react';
import { inBackground } from '@/core/data/inBackground';
import { getCalendarCycleFunction, getCalendarStartAndEndDatesByView } from '@/core/dates/calendarViews';
import { reactiveCalendarAnchorDay } from '@/core/state/reactiveVariables';
import { useReactiveSettings } from '@/core/state/settings';
import { useHandleAppStateChange } from '@/core/state/useHandleAppStateChange';
import { useToday } from '@/core/state/useToday';
import { CalendarItemsDocument } from '@/graphql/operations.generated';
import { calendarQuestion } from './calendarQuestion';
import { readDaysAhead } from './daysAhead';

const PAUSE_MS = 1000;
/** Whoever looks something up in another app and comes back needs no new week. */
const FRESH_MS = 10 * 60_000;

/** Asks for the days that the calendar shows and those beside them, so that they are there when somebody goes to them. */
export function useReadAhead(): void {
  const client = useApolloClient();
  const anchor = useReactiveVar(reactiveCalendarAnchorDay);
  const { calendarView } = useReactiveSettings('calendar');
  const today = useToday();
  useEffect(() => {
    const read = (steps: number) => {
      const date = getCalendarCycleFunction(calendarView, 'add')(anchor, steps);
      const { startDate, endDate } = getCalendarStartAndEndDatesByView(date, calendarView);
      const variables = calendarQuestion(startDate, endDate);
      inBackground(() => client.query({ query: CalendarItemsDocument, variables })).catch(() => {});
    };
    const timer = setTimeout(() => [0, 1, -1].forEach(read), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [client, anchor, calendarView]);

  const readAt = useRef(0);
  const readOn = () => {
    const now = Date.now();
    if (now - readAt.current < FRESH_MS) return;
    readDaysAhead(client).then(
      () => {
        readAt.current = now;
      },
      () => {},
    );
  };
  const begin = useEffectEvent(readOn);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each day has others ahead
  useEffect(() => {
    const timer = setTimeout(() => begin(), 2 * PAUSE_MS);
    return () => clearTimeout(timer);
  }, [today]);
  useHandleAppStateChange({ onActive: readOn });
}
