import { emptyReminderInput, fromReminderFormValues } from '@/core/reminders/folderReminder';
import { Analytics } from '@/core/reporting/analytics';
import { sendError } from '@/core/reporting/crashReporter';
import { useEditDiscussionMutation } from '@/graphql/operations.generated';
import type { FolderFormValues } from './folderFormValues';

/** Saves the folder form. Without a result it failed. */
export function useEditFolder() {
  const [editDiscussion] = useEditDiscussionMutation();

  const handleEditFolder = async (discussionId: string, values: FolderFormValues) => {
    const { name, emoji, background, description, chatEnabled, reminderInput, coverPhoto } = values;
    const input = {
      discussionId,
      name: `${emoji.trim()} ${name.trim()}`.trim(),
      reminderInput: fromReminderFormValues(reminderInput) ?? emptyReminderInput,
      discussionInput: {
        photoInput: coverPhoto ? { key: coverPhoto.key, mobileKey: coverPhoto.mobileKey } : {},
      },
      ...{ backgroundKey: '', background, description, chatEnabled },
    };
    try {
      const result = await editDiscussion({ variables: { input } });
      Analytics.track('edit_household_plan');
      return result;
    } catch (error) {
      sendError(error);
      return undefined;
    }
  };
  return { handleEditFolder };
}
