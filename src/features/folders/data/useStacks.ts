import type { WatchQueryFetchPolicy } from '@apollo/client';
import { format } from 'date-fns';
import { useEffect } from 'react';
import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { useLastKnownDay } from '@/core/data/lastKnownDay';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { reactiveStackPreviewQueryData } from '@/core/state/reactiveVariables';
import { useToday } from '@/core/state/useToday';
import { StacksDocument, useStacksQuery } from '@/graphql/operations.generated';

export const previewQueries = (day: string) => ({
  query: `start_date:${day}`,
  mealPlanPreviewQuery: `start_date:${day} end_date:${day}`,
});

/** What every read and rewrite of a folder's content must carry to meet the same cache entry. */
export function stackPreviewQueries() {
  const { query, mealPlanPreviewQuery } = reactiveStackPreviewQueryData();
  return query && mealPlanPreviewQuery
    ? { query, mealPlanPreviewQuery }
    : previewQueries(format(new Date(), dateDisplayFormat.numeric));
}

export const stacksVariables = (discussionId: string, previews = stackPreviewQueries()) => ({
  discussionId,
  first: DEFAULT_PAGINATION_SIZE,
  ...previews,
});

/** The content of a folder, with previews for today. */
export function useStacks(
  discussionId: string | null | undefined,
  fetchPolicy?: WatchQueryFetchPolicy,
  skip = false,
) {
  const today = useToday();
  const { query, mealPlanPreviewQuery } = previewQueries(today);
  useEffect(() => {
    if (reactiveStackPreviewQueryData().query !== query)
      reactiveStackPreviewQueryData({ query, mealPlanPreviewQuery });
  }, [query, mealPlanPreviewQuery]);
  const isSkipped = skip || !discussionId;
  const variablesOn = (day: string) => stacksVariables(discussionId ?? '', previewQueries(day));
  const { data, error, loading, refetch, fetchMore } = useStacksQuery({
    variables: variablesOn(today),
    fetchPolicy,
    skip: isSkipped,
  });
  const known = useLastKnownDay(!isSkipped && !data, StacksDocument, variablesOn);
  const nodes = (data ?? known)?.stacks?.nodes ?? undefined;
  const hasNextPage = data?.stacks?.pageInfo.hasNextPage ?? false;
  return {
    data: nodes,
    error,
    loading,
    cursor: data?.stacks?.pageInfo.endCursor ?? undefined,
    hasNextPage,
    refetch,
    fetchMore,
  };
}
