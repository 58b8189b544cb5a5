import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useReactiveVar } from '@apollo/client/react';
import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { reactiveCurrentUser } from '@/core/state/reactiveVariables';
import { useReactiveSettings } from '@/core/state/settings';
import {
  type DiscussionsInfoPlusAutocompleteDataByExternalChatIdQuery,
  useDiscussionQuery,
  useDiscussionsInfoByExternalChatIdQuery,
  useDiscussionsInfoPlusAutocompleteDataByExternalChatIdQuery,
  useTopicsQuery,
} from '@/graphql/operations.generated';
import { save } from './itemNameStore';

interface LookupOptions {
  /** Without one, the folder of the current route. */
  externalChatId?: string | null | undefined;
  fetchPolicy?: WatchQueryFetchPolicy;
  /** "autocomplete" also brings the names that items of the folder had before. */
  fetchType?: 'metadata' | 'autocomplete';
  skip?: boolean;
}

interface RouteParams {
  externalChatId?: string;
  params?: { externalChatId?: string };
}

type NamedFolder = NonNullable<
  DiscussionsInfoPlusAutocompleteDataByExternalChatIdQuery['discussions']
>[number];

/** The folder that a screen is shown in. */
export function useDiscussionByExternalChatId({
  externalChatId: given,
  // So many parts of a folder ask that they all share what is known.
  fetchPolicy = 'cache-first',
  fetchType = 'metadata',
  skip = false,
}: LookupOptions = {}) {
  const params = useContext(NavigationRouteContext)?.params as RouteParams | undefined;
  const externalChatId = given ?? params?.externalChatId ?? params?.params?.externalChatId;
  const isSkipped = skip || !externalChatId;
  const variables = { streamChannelIds: externalChatId ? [externalChatId] : [] };
  const isNamed = fetchType === 'autocomplete';
  const metadata = useDiscussionsInfoByExternalChatIdQuery({
    variables,
    fetchPolicy,
    skip: isSkipped || isNamed,
  });
  const named = useDiscussionsInfoPlusAutocompleteDataByExternalChatIdQuery({
    variables,
    fetchPolicy,
    skip: isSkipped || !isNamed,
  });
  const { data, error, loading, refetch } = isNamed ? named : metadata;

  const namedFolder = named.data?.discussions?.[0];
  useEffect(() => {
    if (namedFolder && !named.loading) keepNames(namedFolder);
  }, [namedFolder, named.loading]);

  return { externalChatId, discussion: data?.discussions?.[0], error, loading, refetch };
}

function keepNames(folder: NamedFolder): void {
  const { id, autocompleteCheckListNames, autocompleteTodoNames, autocompleteRecurringTodoNames } = folder;
  const todos = [...(autocompleteTodoNames ?? []), ...(autocompleteRecurringTodoNames ?? [])];
  save(autocompleteCheckListNames ?? [], 'CheckList', id).catch(() => {});
  save(todos, 'TaskList', id).catch(() => {});
}

/** The folder of an event or a to-do, which may lie in the archive. */
export function useDiscussionById(id: string | undefined) {
  const active = useReactiveVar(reactiveCurrentUser)?.discussions?.find((folder) => folder.id === id);
  const { data } = useDiscussionQuery({ variables: { id: id ?? '' }, skip: !id || active !== undefined });
  return active ?? data?.discussion ?? undefined;
}

export interface StartingDiscussion {
  id: string;
  users?: readonly { id: string }[] | null;
}

/** The folder that something new was begun in. One from the archive is known, as it is open beneath. */
export function useStartingDiscussion(externalChatId: string | undefined): StartingDiscussion | undefined {
  const folders = useReactiveVar(reactiveCurrentUser)?.discussions;
  const active = folders?.find((folder) => folder.externalChatId === externalChatId);
  const skip = !externalChatId || active !== undefined;
  const { discussion } = useDiscussionByExternalChatId({ externalChatId, skip });
  return active ?? discussion;
}

export function useDiscussions({ first, skip = false }: { first: number; skip?: boolean }) {
  const { data, loading, fetchMore, refetch } = useTopicsQuery({ variables: { first }, skip });
  return {
    discussions: data?.topics?.nodes ?? undefined,
    loading,
    hasNextPage: data?.topics?.pageInfo.hasNextPage ?? false,
    cursor: data?.topics?.pageInfo.endCursor ?? undefined,
    fetchMore,
    refetch,
  };
}

/** A folder to start from: the one asked for, else the user's default, the route's or the first one. */
export function useDefaultDiscussion(
  id?: string | null,
  idKind?: 'id' | 'externalChatId',
  kind: 'event' | 'task' = 'event',
) {
  const taskFolder = useReactiveSettings('defaultFolderTasks');
  const eventFolder = useReactiveSettings('defaultFolderEvents');
  const isFolderId = Boolean(id) && idKind !== 'externalChatId';
  const byId = useDiscussionQuery({
    variables: { id: id ?? '' },
    skip: !isFolderId,
  });
  const byChat = useDiscussionByExternalChatId({
    externalChatId: id ?? (kind === 'task' ? taskFolder : eventFolder),
    skip: isFolderId,
  });
  const first = useDiscussions({ first: 1 });
  const currentUser = useReactiveVar(reactiveCurrentUser);
  const found = byId.data?.discussion ?? byChat.discussion;
  // Another folder in place of the one that is still on its way would be taken for it.
  if (!found && (byId.loading || byChat.loading)) return undefined;
  return found ?? first.discussions?.[0] ?? currentUser?.discussions?.[0];
}
