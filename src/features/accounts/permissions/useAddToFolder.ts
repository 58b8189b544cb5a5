import { useState } from 'react';
import { errorSentence } from '@/core/data/errors';
import { surely } from '@/core/data/surely';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { showAlert } from '@/core/state/dialogs';
import { useInviteGuestUsersMutation } from '@/graphql/operations.generated';

interface AddRequest {
  discussionId: string;
  userId: string;
  /** Runs once the user is a member. */
  callback?: () => void;
}

export function useAddToFolder() {
  const [inviteGuestUsers] = useInviteGuestUsersMutation();
  const [isBusy, setIsBusy] = useState(false);
  const handleAddToFolder = async ({ discussionId, userId, callback }: AddRequest) => {
    setIsBusy(true);
    try {
      await surely(() => inviteGuestUsers({ variables: { input: { discussionId, userIds: [userId] } } }));
      callback?.();
    } catch (error) {
      sendError(error);
      showAlert('Error adding user to folder:', errorSentence(error));
    }
    Analytics.track('send_invite', { source: 'folder', foldersInvitedTo: 1 });
    setIsBusy(false);
  };
  return [handleAddToFolder, isBusy] as const;
}
