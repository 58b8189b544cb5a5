import { useState } from 'react';
import { expandScheduledEventsIntoAgendaListItems } from '@/core/dates/agendaRows';
import { useMinute } from '@/core/state/useMinute';
import { type EventListDataFragment, useListQuery } from '@/graphql/operations.generated';
import { extendTo, FIRST_END, lookAheadQuery, OPENING_END, rangeQuery } from './eventRange';

type EventList = Partial<EventListDataFragment> | null | undefined;

/** The events of a list from last month on; more of the years ahead as they are asked for. */
export function useEventsList(listId: string) {
  const [end, setEnd] = useState(OPENING_END);
  const [wantsMore, setWantsMore] = useState(false);
  const { data, previousData, error, refetch } = useListQuery({
    variables: { listId, query: rangeQuery(end) },
  });
  const list = (data ?? previousData)?.list as EventList;
  const scheduledEvents = expandScheduledEventsIntoAgendaListItems(list?.items?.nodes, useMinute());

  const isWhole = end !== OPENING_END;
  if (data && !isWhole) setEnd(FIRST_END);

  // Without anything to scroll, what lies further ahead would never show.
  const isEmpty = isWhole && data !== undefined && scheduledEvents.length === 0;
  const isLooking = isWhole && data !== undefined && (wantsMore || isEmpty);
  const ahead = useListQuery({
    variables: { listId, query: lookAheadQuery(end) },
    skip: !isLooking,
  });
  const [next] = (ahead.data?.list as EventList)?.items?.nodes ?? [];
  const nextStart = next?.occurringOn ?? next?.startDate;
  if (isLooking && nextStart) {
    setEnd(extendTo(end, new Date(nextStart)));
    setWantsMore(false);
  }

  return {
    list,
    error,
    scheduledEvents,
    unscheduledEvents: list?.unscheduled?.nodes ?? [],
    isLoading: !list || (scheduledEvents.length === 0 && !ahead.data && !ahead.error),
    loadMore: () => setWantsMore(true),
    refetch,
  };
}
