import { useFragment } from '@apollo/client/react';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { DEFAULT_TOOL_TITLE } from '@/core/config/constants';
import type { Routes } from '@/core/navigation/routes';
import { useDiscussionByExternalChatId } from '@/features/folders/data/folderLookups';
import { useList } from '@/features/tools/useList';
import {
  CheckListStackItemPreviewDataFragmentDoc,
  ShoppingListStackItemPreviewDataFragmentDoc,
  TodoListStackItemPreviewDataFragmentDoc,
} from '@/graphql/operations.generated';
import { listQueryText } from '../listScreen/listQuery';
import { useListSettings } from './listSettings';

const previews = {
  CheckList: [CheckListStackItemPreviewDataFragmentDoc, 'CheckListStackItemPreviewData'],
  ShoppingList: [ShoppingListStackItemPreviewDataFragmentDoc, 'ShoppingListStackItemPreviewData'],
  TaskList: [TodoListStackItemPreviewDataFragmentDoc, 'TodoListStackItemPreviewData'],
} as const;

/** What the screen of a list tool knows of its list. */
export function useListTool(listType: keyof typeof previews) {
  const { params } = useRoute<RouteProp<Routes, 'TodoList' | 'CheckList' | 'ShoppingList'>>();
  const { listId } = params;
  const { discussion } = useDiscussionByExternalChatId();
  const settings = useListSettings(listId);
  const query = listQueryText(listType, settings);
  const { data: list, error } = useList({ listId, query });
  // The tile of a folder that was open has told the name.
  const [fragment, fragmentName] = previews[listType];
  const { data: tile } = useFragment({ fragment, fragmentName, from: { __typename: listType, id: listId } });
  /** Nothing until it is known. */
  const name = list ? (list.name ?? DEFAULT_TOOL_TITLE) : tile.name;
  return { ...params, listType, discussion, settings, list, name, error };
}

export type ListTool = ReturnType<typeof useListTool>;
