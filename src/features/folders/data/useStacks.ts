import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { format } from 'date-fns';
import { useEffect } from 'react';
import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { useReconnected } from '@/core/data/reconnection';
import { dateDisplayFormat } from '@/core/dates/dateDisplayFormat';
import { reactiveCurrentUserId, reactiveStackPreviewQueryData } from '@/core/state/reactiveVariables';
import { useToday } from '@/core/state/useToday';
import { useStacksQuery, useToolChangedSubscription } from '@/graphql/operations.generated';
import { sizeToReadAnew } from './sizeToReadAnew';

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
  fetchPolicy: WatchQueryFetchPolicy = 'cache-and-network',
  skip = false,
) {
  const { query, mealPlanPreviewQuery } = previewQueries(useToday());
  useEffect(() => {
    if (reactiveStackPreviewQueryData().query !== query)
      reactiveStackPreviewQueryData({ query, mealPlanPreviewQuery });
  }, [query, mealPlanPreviewQuery]);
  const { data, error, loading, refetch, fetchMore } = useStacksQuery({
    variables: {
      ...{ discussionId: discussionId ?? '', first: DEFAULT_PAGINATION_SIZE },
      ...{ query, mealPlanPreviewQuery },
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
    refetch: () => refetch({ first: sizeToReadAnew(data?.stacks) }),
    fetchMore,
  };
}

/**
 * Tells when somebody changes a tool of the folder, or may have. A tool that is named still exists; without one, any
 * may have gone.
 */
export function useFolderUpdates(
  discussionId: string | null | undefined,
  onUpdate?: (isToolNamed: boolean) => unknown,
): void {
  const userId = useReactiveVar(reactiveCurrentUserId);
  useReconnected(() => onUpdate?.(false));
  useToolChangedSubscription({
    variables: { userId: userId ?? '' },
    skip: !discussionId || !userId,
    onData: ({ data }) => {
      const { discussion, list, note, widget } = data.data?.userDiscussion ?? {};
      if (discussion?.id === discussionId) onUpdate?.(Boolean(list ?? note ?? widget));
    },
  });
}
