import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { useEffect } from 'react';
import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { tellChange } from '@/core/data/changes';
import { useRefreshing } from '@/core/data/useRefreshing';
import { reactiveListQueryVar } from '@/core/state/reactiveVariables';
import { useListQuery } from '@/graphql/operations.generated';
import { ai, useIsGenerating } from './aiFill';
import type { ListRecord } from './listRecord';

interface UseListOptions {
  listId: string | null | undefined;
  /** Without one, that of the list on screen. */
  query?: string | undefined;
  paginationSize?: number;
  fetchPolicy?: WatchQueryFetchPolicy;
  skip?: boolean;
}

/** A list of any kind with its items. */
export function useList({
  listId,
  query: ownQuery,
  paginationSize = DEFAULT_PAGINATION_SIZE,
  fetchPolicy,
  skip = false,
}: UseListOptions) {
  const openQuery = useReactiveVar(reactiveListQueryVar);
  const { data, previousData, error, loading, refetch, fetchMore } = useListQuery({
    variables: { listId: listId ?? '', first: paginationSize, query: ownQuery ?? openQuery },
    fetchPolicy,
    skip: skip || !listId,
  });
  const former = previousData?.list as ListRecord | null | undefined;
  // Asked for other items of the same list, it stays until those are there; what can't be read must not pass for them.
  const shown = data ? data.list : !error && former?.id === listId && former;
  const list = (shown || undefined) as ListRecord | undefined;

  const generating = useIsGenerating(list?.aiGeneratingAt);
  const { id, aiGeneratingAt } = list ?? {};
  useEffect(() => {
    if (id) ai.startTimeoutPolling({ id, aiGeneratingAt, onPoll: () => tellChange() });
  }, [id, aiGeneratingAt]);

  const { hasNextPage = false, endCursor } = list?.items?.pageInfo ?? {};
  const cursor = endCursor ?? undefined;
  return {
    listItems: list?.items?.nodes ?? undefined,
    data: list,
    generating,
    loading,
    error,
    cursor,
    hasNextPage,
    unscheduledCount: list?.type === 'TaskList' ? (list.unscheduledCount ?? 0) : 0,
    refetch,
    fetchMore,
    ...useRefreshing(refetch),
    handleFetchMore: () => {
      if (hasNextPage) fetchMore({ variables: { after: cursor } }).catch(() => {});
    },
  };
}
