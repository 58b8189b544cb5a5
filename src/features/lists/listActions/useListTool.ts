import { useFragment } from '@apollo/client/react';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { DEFAULT_PAGINATION_SIZE, DEFAULT_TOOL_TITLE } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import type { ListRecord } from '@/features/lists/data/listRecord';
import { listQueryText } from '@/features/lists/listScreen/listQuery';
import {
  CheckListStackItemPreviewDataFragmentDoc,
  ShoppingListStackItemPreviewDataFragmentDoc,
  TodoListStackItemPreviewDataFragmentDoc,
  useListQuery,
} from '@/graphql/operations.generated';
import { useListSettings } from './listSettings';

const previews = {
  CheckList: [CheckListStackItemPreviewDataFragmentDoc, 'CheckListStackItemPreviewData'],
  ShoppingList: [ShoppingListStackItemPreviewDataFragmentDoc, 'ShoppingListStackItemPreviewData'],
  TaskList: [TodoListStackItemPreviewDataFragmentDoc, 'TodoListStackItemPreviewData'],
} as const;

/** What the screen of a list tool knows of its list. The rows below load it. */
export function useListTool(listType: keyof typeof previews) {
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
  // The tile of a folder that was open has told the name.
  const [fragment, fragmentName] = previews[listType];
  const { data: tile } = useFragment({ fragment, fragmentName, from: { __typename: listType, id: listId } });
  /** Nothing until it is known. */
  const name = list ? (list.name ?? DEFAULT_TOOL_TITLE) : tile.name;
  return { ...params, listType, discussion, settings, list, name };
}

export type ListTool = ReturnType<typeof useListTool>;
