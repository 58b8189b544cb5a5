import type { ApolloCache, Reference } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import { leaveChannel } from '@/core/chat/chatConnection';
import { deleteHere } from '@/core/data/deleteHere';
import { errorSentence } from '@/core/data/errors';
import { forgetFolder } from '@/core/data/forgetClosed';
import { surely } from '@/core/data/surely';
import { goOn } from '@/core/navigation/goOn';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { showAlert } from '@/core/state/dialogs';
import { reactiveCurrentUserId } from '@/core/state/reactiveVariables';
import { useConfirmAction } from '@/design/menus/useConfirmAction';
import { useNotSavedNotice } from '@/design/toasts/useNotSavedNotice';
import { DestroyDiscussionDocument, useEditDiscussionMutation } from '@/graphql/operations.generated';

/** Only its owner may delete a folder. */
export const isOwnFolder = ({ owner }: { owner?: { id: string } | null | undefined }): boolean =>
  owner?.id === reactiveCurrentUserId();

interface ArchiveRequest {
  discussionId: string;
  archived: boolean;
  /** Leaves the screens of the folder, unless somebody has done so meanwhile. */
  callback?: (() => void) | undefined;
}

/** The others close up before anybody aims at one of them. */
function takeOutOfLists(cache: ApolloCache, discussionId: string): void {
  const id = cache.identify({ __typename: 'Discussion', id: discussionId });
  cache.modify<{ topics: { nodes: readonly Reference[] } }>({
    fields: {
      topics: (list) =>
        'nodes' in list ? { ...list, nodes: list.nodes.filter(({ __ref }) => __ref !== id) } : list,
    },
  });
}

/** Moves a folder to the archive or back, and says so when that fails. */
export function useArchiveFolder() {
  const navigation = useNavigation();
  const [editDiscussion] = useEditDiscussionMutation();
  const sayNotArchived = useNotSavedNotice('Not archived');
  const sayNotUnarchived = useNotSavedNotice('Not unarchived');
  return async ({ discussionId, archived, callback }: ArchiveRequest): Promise<void> => {
    try {
      const variables = { input: { discussionId, discussionInput: { archived } } };
      const optimisticResponse = { editDiscussion: null };
      const update = (cache: ApolloCache) => takeOutOfLists(cache, discussionId);
      await surely(() => editDiscussion({ variables, optimisticResponse, update }));
    } catch (error) {
      sendError(error);
      if (archived) sayNotArchived(error);
      else sayNotUnarchived(error);
      return;
    }
    if (navigation.isFocused()) callback?.();
    Analytics.track(archived ? 'folders_archive_folder' : 'folders_unarchive_folder');
  };
}

interface DeleteRequest {
  externalChatId: string | null;
  discussionId: string;
  folderName?: string | undefined;
  showArchiveOption?: boolean | undefined;
  /** Leaves the screens of the folder. */
  callback?: (() => void) | undefined;
}

export function useConfirmDeleteFolder() {
  const client = useApolloClient();
  const [confirmAction] = useConfirmAction();
  const archiveFolder = useArchiveFolder();

  const destroy = async ({ discussionId, externalChatId, folderName, callback }: DeleteRequest) => {
    if (callback) goOn(callback);
    if (externalChatId) await leaveChannel(externalChatId).catch(sendError);
    // Not through a hook: the screen that asked may be gone by now.
    try {
      await deleteHere(discussionId, () =>
        client.mutate({
          mutation: DestroyDiscussionDocument,
          variables: { input: { discussionId } },
          context: { inBackground: true },
        }),
      );
    } catch (error) {
      showAlert('Error deleting folder', errorSentence(error));
      return;
    }
    forgetFolder(client.cache, discussionId);
    Analytics.track('folders_delete_folder', { name: folderName });
    Analytics.track('delete_topic');
  };

  const confirmDeleteFolder = (request: DeleteRequest) => {
    const { discussionId, showArchiveOption = false, callback } = request;
    const options = ['Delete folder'];
    const actions = [() => void destroy(request).catch(sendError)];
    if (showArchiveOption) {
      options.unshift('Archive folder instead');
      actions.unshift(() => void archiveFolder({ discussionId, archived: true, callback }));
    }
    confirmAction(
      {
        title: 'Are you sure?\nDeleting this folder can’t be undone.',
        options,
        destructiveButtonIndex: options.length - 1,
      },
      actions,
    );
  };
  return [confirmDeleteFolder] as const;
}
