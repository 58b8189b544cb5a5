import type { DefaultListKind } from '@/core/navigation/routes';
import { useReactiveSettings } from '@/core/state/settings';
import { useLists } from '@/features/tools/useLists';

/**
 * The list that new entries of a kind go to: none when it is deleted, out of reach or in an archived folder. Its id is
 * known before it has loaded.
 */
export function useDefaultList(kind: DefaultListKind) {
  const saved = useReactiveSettings('defaultLists')[kind];
  const { lists, loading, error } = useLists({ listIds: saved?.listId ? [saved.listId] : [], limit: 1 });
  const list = lists.find(({ id }) => id === saved?.listId);
  const isUsable = Boolean(saved?.listId && saved.externalChatId && (list || loading || error));
  return { listId: isUsable ? saved?.listId : undefined, list };
}
