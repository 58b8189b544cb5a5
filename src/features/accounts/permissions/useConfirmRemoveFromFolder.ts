import { useState } from 'react';
import { surely } from '@/core/data/surely';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { useDestroyUserDiscussionMutation } from '@/graphql/operations.generated';

interface RemoveRequest {
  discussionId: string;
  userId: string;
  /** Runs once the user is no longer a member. */
  callback?: () => void;
}

export function useConfirmRemoveFromFolder() {
  const [destroyUserDiscussion] = useDestroyUserDiscussionMutation();
  const [confirmAction] = useConfirmAction();
  const [isBusy, setIsBusy] = useState(false);
  const sayNotRemoved = useNotSavedNotice('Not removed');

  const remove = async ({ discussionId, userId, callback }: RemoveRequest) => {
    setIsBusy(true);
    try {
      const variables = { input: { discussionId, userIds: [userId] } };
      await surely(() => destroyUserDiscussion({ variables }));
      Analytics.track('remove_from_folder');
      callback?.();
    } catch (error) {
      sendError(error);
      sayNotRemoved(error);
    }
    setIsBusy(false);
  };
  const confirmRemoveFromFolder = (request: RemoveRequest) =>
    confirmAction({ options: ['Remove member from folder'], destructiveButtonIndex: 0 }, [
      () => void remove(request),
    ]);
  return [confirmRemoveFromFolder, isBusy] as const;
}
