import { deleteHere } from '@/core/data/deleteHere';
import { evictRecord } from '@/core/data/evictRecord';
import { Analytics } from '@/core/reporting/analytics';
import { getReadableToolType } from '@/core/texts/readableToolType';
import { useGoBack } from '@/design/headers/useGoBack';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import {
  type DestroyListMutation,
  type ListTypeEnum,
  useDestroyListMutation,
} from '@/graphql/operations.generated';

interface ConfirmDeleteListOptions {
  listId: string;
  listType: ListTypeEnum;
  title?: string | undefined;
  onCompleted?: ((result: DestroyListMutation) => void) | undefined;
}

/** Asks before a whole list is deleted, and then leaves its screen. */
export function useConfirmDeleteList({
  listId,
  listType,
  title = 'Are you sure?',
  onCompleted,
}: ConfirmDeleteListOptions) {
  const [destroyList] = useDestroyListMutation();
  const [confirmAction] = useConfirmAction();
  const goBack = useGoBack();
  const sayNotSaved = useNotSavedNotice();

  const handleDeleteList = async () => {
    try {
      await deleteHere(listId, () =>
        destroyList({
          variables: { input: { listId } },
          update: (cache) => evictRecord(cache, { __typename: listType, id: listId }),
          onCompleted,
        }),
      );
    } catch (error) {
      sayNotSaved(error);
      return;
    }
    Analytics.track('delete_tool', { type: listType });
    goBack();
  };

  const confirmDeleteList = () =>
    confirmAction(
      {
        title,
        options: [`Delete ${getReadableToolType(listType).toLowerCase()}`],
        destructiveButtonIndex: 0,
      },
      [handleDeleteList],
    );
  return [confirmDeleteList] as const;
}
