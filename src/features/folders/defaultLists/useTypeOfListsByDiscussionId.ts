import type { WatchQueryFetchPolicy } from '@apollo/client';
import { useReactiveSettings } from '@/core/state/settings';
import type { ListTypeEnum } from '@/graphql/operations.generated';
import { useStacks } from '../data/useStacks';
import { listTypeEnumToDefaultListType } from './defaultListKinds';

/** The lists of one kind in a folder, those of its subfolders included, and the one to start from. */
export function useTypeOfListsByDiscussionId(
  listType: ListTypeEnum,
  discussionId: string | null | undefined,
  fetchPolicy?: WatchQueryFetchPolicy,
) {
  const { data: stacks, cursor, hasNextPage, fetchMore, ...read } = useStacks(discussionId, fetchPolicy);
  // A folder that couldn't be read yet doesn't pass for one without lists.
  const loading = read.loading || Boolean(discussionId && !stacks);
  const defaultLists = useReactiveSettings('defaultLists');
  const kind = listTypeEnumToDefaultListType(listType);
  const data = (stacks ?? [])
    .flatMap(({ items }) => items ?? [])
    .filter((item) => 'type' in item && item.type === listType);
  // The default may belong to another folder.
  const saved = data.find(({ id }) => kind && id === defaultLists[kind]?.listId);
  return { data, defaultListId: (saved ?? data[0])?.id, loading, cursor, hasNextPage, fetchMore };
}
