import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useAllDiscussionUsers } from '@/core/data/useAllDiscussionUsers';
import type { CompareColumn } from '@/core/state/reactiveVariables';
import { useFilteredCalendarItems } from '../items/useFilteredCalendarItems';

/** What a column shows of its day: the items of one person, or those that concern nobody of the family. */
export function useComparedItems({ user, date }: CompareColumn, fetchPolicy?: WatchQueryFetchPolicy) {
  const { allDiscussionUsers } = useAllDiscussionUsers();
  return useFilteredCalendarItems({
    calendarView: 'day',
    startDate: date,
    endDate: date,
    excludedPeople: allDiscussionUsers.filter(({ id }) => id !== user?.id).map(({ id }) => id),
    refetchOnFocus: fetchPolicy === undefined,
    fetchPolicy,
    skipQuery: allDiscussionUsers.length === 0,
  });
}
