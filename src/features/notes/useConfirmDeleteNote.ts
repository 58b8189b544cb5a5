import { deleteHere } from '@/core/data/deleteHere';
import { evictRecord } from '@/core/data/evictRecord';
import { Analytics } from '@/core/reporting/analytics';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useDestroyNoteMutation } from '@/graphql/operations.generated';

interface ConfirmDeleteNoteOptions {
  id: string;
  onDelete: () => void;
}

export function useConfirmDeleteNote({ id, onDelete }: ConfirmDeleteNoteOptions) {
  const [destroyNote] = useDestroyNoteMutation();
  const [confirmAction] = useConfirmAction();
  const sayNotDeleted = useNotSavedNotice('Not deleted');
  const destroy = async () => {
    try {
      await deleteHere(id, () =>
        destroyNote({
          variables: { input: { id } },
          update: (cache) => evictRecord(cache, { __typename: 'Note', id }),
        }),
      );
    } catch {
      sayNotDeleted();
      return;
    }
    Analytics.track('delete_tool', { type: 'Note' });
    Analytics.track('delete_note');
    onDelete();
  };
  const confirmDeleteNote = () =>
    confirmAction({ title: 'Are you sure?', options: ['Delete note'], destructiveButtonIndex: 0 }, [destroy]);
  return [confirmDeleteNote] as const;
}
