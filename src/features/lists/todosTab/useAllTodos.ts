import { useReactiveVar } from '@apollo/client/react';
import { useRefreshing } from '@/core/data/useRefreshing';
import { sendError } from '@/core/reporting/crashReporter';
import { reactiveOverdueAsOfDate } from '@/core/state/reactiveVariables';
import { useReactiveSettings } from '@/core/state/settings';
import { useToday } from '@/core/state/useToday';
import { useAllTodosQuery } from '@/graphql/operations.generated';
import { buildQueryVariablesFromSettings } from './todosQuery';

function useVariables() {
  'use no memo'; // They follow the clock too.
  useToday();
  useReactiveVar(reactiveOverdueAsOfDate);
  return buildQueryVariablesFromSettings(useReactiveSettings('todosScreen'));
}

/** The to-dos that the tab shows. */
export function useAllTodos() {
  const { data, previousData, error, refetch, fetchMore } = useAllTodosQuery({ variables: useVariables() });
  // Until another choice has loaded, the former stays; one that can't be loaded must not pass for it.
  const { nodes, pageInfo } = (data ?? (error ? undefined : previousData))?.todos ?? {};
  return {
    todos: nodes ?? undefined,
    hasNextPage: pageInfo?.hasNextPage ?? false,
    hasFailed: error !== undefined,
    ...useRefreshing(refetch),
    handleFetchMore() {
      if (data && pageInfo?.hasNextPage)
        fetchMore({ variables: { after: pageInfo.endCursor } }).catch(sendError);
    },
  };
}
