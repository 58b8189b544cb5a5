import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useEffect } from 'react';
import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { reactiveStackPreviewQueryData } from '@/core/state/reactiveVariables';
import { useStacksQuery } from '@/graphql/operations.generated';

/** What lies ahead, and today's meals. */
export const previewQueries = {
  query: 'start_date:today',
  mealPlanPreviewQuery: 'start_date:today end_date:today',
};

export const stacksVariables = (discussionId: string) => ({
  discussionId,
  first: DEFAULT_PAGINATION_SIZE,
  ...previewQueries,
});

/** The content of a folder, with previews for today. */
export function useStacks(
  discussionId: string | null | undefined,
  fetchPolicy?: WatchQueryFetchPolicy,
  skip = false,
) {
  useEffect(() => void reactiveStackPreviewQueryData(previewQueries), []);
  const { data, error, loading, refetch, fetchMore } = useStacksQuery({
    variables: stacksVariables(discussionId ?? ''),
    fetchPolicy,
    skip: skip || !discussionId,
  });
  return {
    data: data?.stacks?.nodes ?? undefined,
    error,
    loading,
    cursor: data?.stacks?.pageInfo.endCursor ?? undefined,
    hasNextPage: data?.stacks?.pageInfo.hasNextPage ?? false,
    refetch,
    fetchMore,
  };
}
