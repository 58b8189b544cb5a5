import { deleteHere } from '@/core/data/deleteHere';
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
          update(cache) {
            cache.evict({ id: cache.identify({ __typename: 'Note', id }) });
            cache.gc();
          },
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
