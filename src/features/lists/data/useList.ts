import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';
import { DEFAULT_PAGINATION_SIZE } from '@/core/config/constants';
import { useReconnected } from '@/core/data/reconnection';
import { sendError } from '@/core/reporting/crashReporter';
import { reactiveCurrentUserId, reactiveListQueryVar } from '@/core/state/reactiveVariables';
import { useListChangedSubscription, useListQuery } from '@/graphql/operations.generated';
import { ai, useIsGenerating } from './aiFill';
import type { ListRecord } from './listRecord';
import { isListChanging, refetchList } from './openList';

interface UseListOptions {
  listId: string | null | undefined;
  /** Without one, that of the list on screen. */
  query?: string | undefined;
  paginationSize?: number;
  fetchPolicy?: WatchQueryFetchPolicy;
  skip?: boolean;
  /** Hears the list as it is after somebody else's change, in the order that they see. */
  onLiveUpdate?: (list: ListRecord) => void;
}

/** A list of any kind with its items, kept live. */
export function useList({
  listId,
  query: ownQuery,
  paginationSize = DEFAULT_PAGINATION_SIZE,
  fetchPolicy = 'cache-and-network',
  skip = false,
  onLiveUpdate,
}: UseListOptions) {
  const openQuery = useReactiveVar(reactiveListQueryVar);
  const variables = { listId: listId ?? '', first: paginationSize, query: ownQuery ?? openQuery };
  const isSkipped = skip || !listId;
  const result = useListQuery({ variables, fetchPolicy, skip: isSkipped });
  const former = result.previousData?.list as ListRecord | null | undefined;
  // Asked for other items of the same list, it stays until those are there; what can't be read must not pass for them.
  const shown = result.data ? result.data.list : !result.error && former?.id === listId && former;
  const list = (shown || undefined) as ListRecord | undefined;

  const refetch = async () => {
    if (isSkipped) return undefined;
    const answer = await refetchList(variables);
    return (answer?.list ?? undefined) as ListRecord | undefined;
  };
  const refetchNow = useEffectEvent(refetch);

  useListSubscription(async () => {
    const changed = await refetch().catch(() => undefined);
    if (changed && !isListChanging(changed.id)) onLiveUpdate?.(changed);
  });

  const generating = useIsGenerating(list?.aiGeneratingAt);
  const { id, aiGeneratingAt } = list ?? {};
  useEffect(() => {
    if (id) ai.startTimeoutPolling({ id, aiGeneratingAt, onPoll: () => refetchNow().catch(() => {}) });
  }, [id, aiGeneratingAt]);

  const [refreshing, setRefreshing] = useState(false);
  const onRefresh = async (after?: (list: ListRecord | undefined) => void) => {
    setRefreshing(true);
    try {
      const refreshed = await refetch();
      after?.(refreshed);
    } catch (error) {
      sendError(error);
    }
    setRefreshing(false);
  };

  const { hasNextPage = false, endCursor } = list?.items?.pageInfo ?? {};
  const cursor = endCursor ?? undefined;
  return {
    listItems: list?.items?.nodes ?? undefined,
    data: list,
    generating,
    loading: result.loading,
    error: result.error,
    cursor,
    hasNextPage,
    unscheduledCount: list?.type === 'TaskList' ? (list.unscheduledCount ?? 0) : 0,
    refetch,
    fetchMore: result.fetchMore,
    refreshing,
    onRefresh,
    handleFetchMore: () => {
      if (hasNextPage) result.fetchMore({ variables: { after: cursor } }).catch(() => {});
    },
  };
}

/** Tells when any list of the user's folders has changed, or may have. */
export function useListSubscription(onChange: () => unknown): void {
  const userId = useReactiveVar(reactiveCurrentUserId);
  useReconnected(onChange);
  useListChangedSubscription({
    variables: { userId: userId ?? '' },
    skip: !userId,
    onData: ({ data }) => {
      const list = data.data?.userDiscussion?.list;
      if (list && 'id' in list) onChange();
    },
  });
}
