import { emptyReminderInput, fromReminderFormValues } from '@/core/reminders/folderReminder';
import { Analytics } from '@/core/reporting/analytics';
import { type EditDiscussionInput, useEditDiscussionMutation } from '@/graphql/operations.generated';
import type { FolderFormValues } from './folderFormValues';

/** What was changed, and nothing that others may have changed meanwhile. */
function toEditDiscussionInput(
  { name, emoji }: FolderFormValues,
  changed: Partial<FolderFormValues>,
): Omit<EditDiscussionInput, 'discussionId'> {
  const { background, description, chatEnabled, reminderInput, coverPhoto } = changed;
  const isRenamed = 'name' in changed || 'emoji' in changed;
  return {
    description,
    chatEnabled,
    ...(isRenamed && { name: `${emoji.trim()} ${name.trim()}`.trim() }),
    ...('background' in changed && { background, backgroundKey: '' }),
    ...(reminderInput && { reminderInput: fromReminderFormValues(reminderInput) ?? emptyReminderInput }),
    ...('coverPhoto' in changed && {
      discussionInput: { photoInput: { key: coverPhoto?.key, mobileKey: coverPhoto?.mobileKey } },
    }),
  };
}

export function useEditFolder() {
  const [editDiscussion] = useEditDiscussionMutation();
  const handleEditFolder = async (
    discussionId: string,
    values: FolderFormValues,
    changed: Partial<FolderFormValues>,
  ) => {
    const input = { discussionId, ...toEditDiscussionInput(values, changed) };
    // Whom it reminds was saved on the reminder's own screen, and is only repeated here.
    const before = changed.reminderInput;
    const result = await editDiscussion({ variables: { input }, context: { before } });
    Analytics.track('edit_household_plan');
    return result;
  };
  return { handleEditFolder };
}
