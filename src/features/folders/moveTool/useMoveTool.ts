import { randomUUID } from 'expo-crypto';
import { surely } from '@/core/data/surely';
import { getFormattedListMetadata } from '@/features/tools/listMetadata';
import { useList } from '@/features/tools/useList';
import {
  type ListTypeEnum,
  type StackItemTypeEnum,
  useEditListMutation,
  useEditNoteMutation,
  useNoteQuery,
} from '@/graphql/operations.generated';

/**
 * Takes a tool to another folder by saving it anew, so all that it has must be known:
 * until then there is nothing to call.
 */
export function useMoveTool(id: string, type: StackItemTypeEnum) {
  const isNote = type === 'Note';
  const { data: list } = useList({ listId: id, fetchPolicy: 'cache-first', skip: isNote });
  const { data } = useNoteQuery({ variables: { id }, fetchPolicy: 'network-only', skip: !isNote });
  const [editList] = useEditListMutation();
  const [editNote] = useEditNoteMutation();

  const note = data?.note;
  if (note)
    return (discussionId: string) => {
      const { version, name, body } = note;
      const input = { discussionId, name, body, idempotencyKey: randomUUID() };
      return surely(() => editNote({ variables: { input: { id, version, input } } }));
    };
  if (!list) return undefined;
  return (discussionId: string) => {
    const metadata = getFormattedListMetadata(type, list);
    const input = {
      discussionId,
      name: list.name,
      type: type as string as ListTypeEnum,
      metadata: metadata && JSON.stringify(metadata),
      reminderUserIds: 'reminderUsers' in list ? list.reminderUsers?.map((user) => user.id) : undefined,
    };
    return surely(() =>
      editList({ variables: { input: { listId: id, input } }, context: { before: input } }),
    );
  };
}
