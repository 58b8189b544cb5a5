import { useApolloClient, useReactiveVar } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useState } from 'react';
import { useCallbackAfterMount } from '@/core/navigation/useCallbackAfterMount';
import { sendError } from '@/core/reporting/crashReporter';
import { reactiveOverdueAsOfDate } from '@/core/state/reactiveVariables';
import { useReactiveSettings } from '@/core/state/settings';
import { useToday } from '@/core/state/useToday';
import { useRefreshing } from '@/features/folders/data/useRefreshing';
import { useListSubscription } from '@/features/lists/data/useList';
import { AllTodosDocument, useAllTodosQuery } from '@/graphql/operations.generated';
import { refreshTodos } from './freshTodos';
import { buildQueryVariablesFromSettings } from './todosQuery';

function useVariables() {
  'use no memo'; // They follow the clock too.
  useToday();
  useReactiveVar(reactiveOverdueAsOfDate);
  return buildQueryVariablesFromSettings(useReactiveSettings('todosScreen'));
}

/** The to-dos that the tab shows, read anew whenever somebody comes back to it or anybody changes a list. */
export function useAllTodos() {
  const client = useApolloClient();
  const navigation = useNavigation();
  const variables = useVariables();
  const { data, previousData } = useAllTodosQuery({ variables, fetchPolicy: 'cache-only' });
  const [hasFailed, setHasFailed] = useState(false);

  const refresh = async () => {
    try {
      await refreshTodos();
      setHasFailed(false);
    } catch (error) {
      setHasFailed(true);
      throw error;
    }
  };
  const refreshQuietly = useEffectEvent(() => void refresh().catch(() => {}));
  useCallbackAfterMount({ onFocus: refreshQuietly, executeFocusCallbackOnMount: true }, [
    JSON.stringify(variables),
  ]);
  useListSubscription(() => navigation.isFocused() && refreshQuietly());
  const { refreshing, onRefresh } = useRefreshing(refresh);

  // Until another choice has loaded, the former stays; one that can't be loaded must not pass for it.
  const { nodes, pageInfo } = (data ?? (hasFailed ? undefined : previousData))?.todos ?? {};
  return {
    todos: nodes ?? undefined,
    hasFailed,
    refreshing,
    onRefresh,
    handleFetchMore() {
      if (!data || !pageInfo?.hasNextPage) return;
      const page = { ...variables, after: pageInfo.endCursor };
      client
        .query({ query: AllTodosDocument, variables: page, fetchPolicy: 'network-only' })
        .catch(sendError);
    },
  };
}
