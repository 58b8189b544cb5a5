import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useRef } from 'react';
import type { CalendarViewName } from '@/core/config/calendarViewKinds';
import { concernsDays, countChanges } from '@/core/data/changes';
import { inBackground } from '@/core/data/inBackground';
import { getCalendarEventKeyFromDate } from '@/core/dates/calendarKeys';
import { useReactiveSettings } from '@/core/state/settings';
import { ticks } from '@/features/tools/ticks/ticks';
import { useCalendarItemsQuery } from '@/graphql/operations.generated';
import { freshenCalendarDetails } from '../details/freshenCalendarDetails';
import { calendarQuestion } from './calendarQuestion';
import { type CalendarDayBuckets, fileByDay } from './dayBuckets';
import { findKnownDay } from './daysAhead';

interface Question {
  /** How far series are expanded, how days are named and where a row begins. */
  calendarView: CalendarViewName;
  /** Only their days count. */
  startDate: Date;
  endDate: Date;
  /** Takes the place of the people hidden in the settings. */
  excludedPeople?: readonly string[] | undefined;
  /** For what the user sees: it is kept up to date. */
  refetchOnFocus?: boolean;
  fetchPolicy?: WatchQueryFetchPolicy;
  skipQuery?: boolean;
}

const NOTHING: CalendarDayBuckets = { events: {}, tasks: {}, mealPlans: {} };

/** An answer that is younger needs no other when its page comes into sight. */
const FRESH_MS = 10_000;

/** What the server answers; without a connection, what is known of a day from its week. */
function useAnswer({ startDate, endDate, refetchOnFocus = false, fetchPolicy, skipQuery = false }: Question) {
  const client = useApolloClient();
  const { data, error, refetch } = useCalendarItemsQuery({
    variables: calendarQuestion(startDate, endDate),
    fetchPolicy,
    skip: skipQuery,
    refetchOn: refetchOnFocus && concernsDays,
  });
  const day = getCalendarEventKeyFromDate(startDate);
  const isOneDay = day === getCalendarEventKeyFromDate(endDate);
  return { data: data ?? (error && isOneDay ? findKnownDay(client, day) : undefined), error, refetch };
}

/** What the calendar shows on some days, by day. */
export function useFilteredCalendarItems(question: Question) {
  const { calendarView, startDate, endDate, excludedPeople, refetchOnFocus, skipQuery } = question;
  const calendar = useReactiveSettings('calendar');
  const { data, error, refetch } = useAnswer(question);
  const unsent = ticks.useAll();

  const lastRequest = useRef({ at: 0, changes: 0 });
  // biome-ignore lint/correctness/useExhaustiveDependencies: other days are another question
  useEffect(() => {
    lastRequest.current = { at: Date.now(), changes: countChanges() };
  }, [getCalendarEventKeyFromDate(startDate), getCalendarEventKeyFromDate(endDate)]);
  const freshen = useEffectEvent(() => {
    const { at, changes } = lastRequest.current;
    if (skipQuery) return;
    if (Date.now() - at < FRESH_MS && changes === countChanges()) return;
    inBackground(() => refetch()).catch(() => {});
  });
  useEffect(() => {
    if (refetchOnFocus) freshen();
  }, [refetchOnFocus]);

  const { excludedFolders, excludedCalendars, showTasks, showMealPlan, weekStartsOn } = calendar;
  const people = excludedPeople ?? calendar.excludedPeople;
  const buckets = data
    ? fileByDay({
        answer: data,
        unsent,
        calendarView,
        // Made before the hooks above, the days would have everything filed anew at every draw.
        date: getCalendarEventKeyFromDate(startDate),
        endDate: getCalendarEventKeyFromDate(endDate),
        filters: {
          excludedPeople: people,
          excludedFolders,
          excludedCalendars,
          showTasks,
          showMealPlan,
          weekStartsOn,
        },
      })
    : NOTHING;
  const shown = useRef(NOTHING);
  const freshenDetails = useEffectEvent(() => {
    freshenCalendarDetails(shown.current, buckets);
    shown.current = buckets;
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new answer is what it waits for
  useEffect(() => {
    if (refetchOnFocus && data) freshenDetails();
  }, [data]);
  return { ...buckets, reading: { isUnread: !data, error, refetch } };
}
