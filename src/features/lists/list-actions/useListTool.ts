import { useFragment } from '@apollo/client/react';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { DEFAULT_PAGINATION_SIZE, DEFAULT_TOOL_TITLE } from '@/app/config/constants';
import type { Routes } from '@/app/navigation/routes';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import { ListNameFragmentDoc, type ListTypeEnum, useListQuery } from '@/graphql/operations.generated';
import type { ListRecord } from '../data/listRecord';
import { listQueryText } from '../listScreen/listQuery';
import { useListSettings } from './listSettings';

/** What the screen of a list tool knows of its list. The rows below load it. */
export function useListTool(listType: ListTypeEnum) {
  const { params } = useRoute<RouteProp<Routes, 'TodoList' | 'CheckList' | 'ShoppingList'>>();
  const { listId } = params;
  const { discussion } = useDiscussionByExternalChatId();
  const settings = useListSettings(listId);
  const query = listQueryText(listType, settings);
  const { data, previousData } = useListQuery({
    variables: { listId, first: DEFAULT_PAGINATION_SIZE, query },
    fetchPolicy: 'cache-only',
  });
  const list = ((data ?? previousData)?.list ?? undefined) as ListRecord | undefined;
  // A folder that was open has told it.
  const { data: known } = useFragment({
    fragment: ListNameFragmentDoc,
    from: { __typename: listType, id: listId },
  });
  const knownName = 'name' in known ? known.name : undefined;
  /** Nothing until it is known. */
  const name = list ? (list.name ?? DEFAULT_TOOL_TITLE) : knownName;
  return { ...params, listType, discussion, settings, list, name };
}

export type ListTool = ReturnType<typeof useListTool>;
