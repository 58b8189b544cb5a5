import type { WatchQueryFetchPolicy } from '@apollo/client';
import { format } from 'date-fns';
import { useEffect } from 'react';
import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { reactiveStackPreviewQueryData } from '@/core/state/reactiveVariables';
import { useToday } from '@/core/state/useToday';
import { useStacksQuery } from '@/graphql/operations.generated';

const previewQueries = (today: string) => ({
  query: `start_date:${today}`,
  mealPlanPreviewQuery: `start_date:${today} end_date:${today}`,
});

/** What every read and rewrite of a folder's content must carry to meet the same cache entry. */
export function stackPreviewQueries() {
  const { query, mealPlanPreviewQuery } = reactiveStackPreviewQueryData();
  return query && mealPlanPreviewQuery
    ? { query, mealPlanPreviewQuery }
    : previewQueries(format(new Date(), dateDisplayFormat.numeric));
}

export const stacksVariables = (discussionId: string) => ({
  discussionId,
  first: DEFAULT_PAGINATION_SIZE,
  ...stackPreviewQueries(),
});

/** The content of a folder, with previews for today. */
export function useStacks(
  discussionId: string | null | undefined,
  fetchPolicy?: WatchQueryFetchPolicy,
  skip = false,
) {
  const { query, mealPlanPreviewQuery } = previewQueries(useToday());
  useEffect(() => {
    if (reactiveStackPreviewQueryData().query !== query)
      reactiveStackPreviewQueryData({ query, mealPlanPreviewQuery });
  }, [query, mealPlanPreviewQuery]);
  const { data, error, loading, refetch, fetchMore } = useStacksQuery({
    variables: {
      discussionId: discussionId ?? '',
      first: DEFAULT_PAGINATION_SIZE,
      query,
      mealPlanPreviewQuery,
    },
    fetchPolicy,
    skip: skip || !discussionId,
  });
  const nodes = data?.stacks?.nodes ?? undefined;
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
