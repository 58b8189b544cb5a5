import { errorSentence } from '@/core/data/errors';
import { useRetryKeys } from '@/core/data/useRetryKeys';
import {
  emptyReminderInput,
  fromReminderFormValues,
  type ReminderFormValues,
} from '@/core/reminders/folderReminder';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { showAlert } from '@/core/state/dialogs';
import { type CreateDiscussionInput, useCreateDiscussionMutation } from '@/graphql/operations.generated';
import { saveUnseenExternalChatIds } from '../data/unseenFolders';
import { useOpenPendingTool } from './useOpenPendingTool';

interface NewFolderValues
  extends Pick<
    CreateDiscussionInput,
    | 'background'
    | 'description'
    | 'userIds'
    | 'prompt'
    | 'seenInvitePeople'
    | 'chatEnabled'
    | 'idempotencyKey'
  > {
  name: string;
  emoji: string;
  reminderInput: ReminderFormValues;
  coverPhoto?: { key?: string | null; mobileKey?: string | null } | null | undefined;
}

function toCreateDiscussionInput(values: NewFolderValues, idempotencyKey: string): CreateDiscussionInput {
  const { name, emoji, reminderInput, coverPhoto, ...others } = values;
  return {
    seenInvitePeople: false,
    idempotencyKey,
    ...others,
    name: `${emoji.trim()} ${name.trim()}`.trim(),
    chatEnabled: true,
    reminderInput: fromReminderFormValues(reminderInput) ?? emptyReminderInput,
    discussionInput: {
      photoInput: coverPhoto ? { key: coverPhoto.key, mobileKey: coverPhoto.mobileKey } : {},
    },
    backgroundKey: '',
  };
}

export function useCreateTopic() {
  const [createDiscussion] = useCreateDiscussionMutation();
  const openPendingTool = useOpenPendingTool();
  const once = useRetryKeys();

  /** Makes a folder. Without a result there is none to open: a tool that waited for it is open already. */
  const createTopic = async (values: NewFolderValues) => {
    const result = await once('folder', (idempotencyKey) =>
      createDiscussion({ variables: { input: toCreateDiscussionInput(values, idempotencyKey) } }),
    );
    const folder = result.data?.createDiscussion?.discussion;
    Analytics.track('folders_create_blank_folder');
    Analytics.track('create_household_plan');
    if (folder?.externalChatId) saveUnseenExternalChatIds(folder.externalChatId);
    return folder && (await openPendingTool(folder)) ? undefined : result;
  };
  const sayNotCreated = (error: unknown): void => showAlert('Error creating folder', errorSentence(error));
  return {
    createTopic,
    sayNotCreated,
    /** The same for whoever has nothing more to say when it fails. */
    handleCreateTopic: (values: NewFolderValues) =>
      createTopic(values).catch((error: unknown) => {
        sendError(error);
        sayNotCreated(error);
        return undefined;
      }),
  };
}
