import { useApolloClient } from '@apollo/client/react';
import { useState } from 'react';
import { leaveChannel } from '@/core/chat/chatConnection';
import { deleteHere } from '@/core/data/deleteHere';
import { errorSentence, isRefusal } from '@/core/data/errors';
import { forgetFolder } from '@/core/data/forgetClosed';
import { goOn } from '@/core/navigation/goOn';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { showAlert } from '@/core/state/dialogs';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { DestroyUserDiscussionDocument } from '@/graphql/operations.generated';

interface LeaveRequest {
  discussionId: string;
  externalChatId: string;
  /** Leaves the screens of the folder. */
  callback?: (() => void) | undefined;
}

/** Asks whether the user wants to leave a folder, and tells whether that is under way. */
export function useConfirmLeaveFolder() {
  // Not through a mutation hook: the screen that asked is closed first.
  const client = useApolloClient();
  const [confirmAction] = useConfirmAction();
  const [isBusy, setIsBusy] = useState(false);

  const leave = async ({ discussionId, externalChatId, callback }: LeaveRequest) => {
    const userId = reactiveCurrentUserId();
    if (!userId) return;
    setIsBusy(true);
    if (callback) goOn(callback);
    await leaveChannel(externalChatId).catch(sendError);
    try {
      await deleteHere(discussionId, () =>
        client.mutate({
          mutation: DestroyUserDiscussionDocument,
          variables: { input: { discussionId, userIds: [userId] } },
          context: { inBackground: true },
        }),
      );
      forgetFolder(client.cache, discussionId);
      Analytics.track('leave_plan');
    } catch (error) {
      sendError(error);
      if (isRefusal(error)) showAlert("You haven't left the folder", errorSentence(error));
      else
        showAlert(
          "Tarvo can't be reached",
          'If the folder is still there when you are connected, please leave it again.',
        );
    }
    setIsBusy(false);
  };
  const confirmLeaveFolder = (request: LeaveRequest) =>
    confirmAction({ options: ['Leave folder'], destructiveButtonIndex: 0 }, [() => void leave(request)]);
  return [confirmLeaveFolder, isBusy] as const;
}
