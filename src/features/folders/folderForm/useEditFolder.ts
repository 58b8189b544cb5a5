import { emptyReminderInput, fromReminderFormValues } from '@/core/reminders/folderReminder';
import { Analytics } from '@/core/reporting/analytics';
import type { Press } from '@/design/forms/formMemory';
import { useEditDiscussionMutation } from '@/graphql/operations.generated';
import type { FolderFormValues } from './folderFormValues';

/** All that the settings of a folder save; its members were saved on their own screen. */
export const toEditDiscussionInput = (values: FolderFormValues) => ({
  name: `${values.emoji.trim()} ${values.name.trim()}`.trim(),
  description: values.description,
  chatEnabled: values.chatEnabled,
  background: values.background,
  reminderInput: fromReminderFormValues(values.reminderInput) ?? emptyReminderInput,
  discussionInput: {
    photoInput: { key: values.coverPhoto?.key, mobileKey: values.coverPhoto?.mobileKey },
  },
});

export function useEditFolder() {
  const [editDiscussion] = useEditDiscussionMutation();
  const handleEditFolder = async (discussionId: string, press: Press<FolderFormValues>) => {
    // Whom it reminds was saved on the reminder's own screen, too, and is only repeated here.
    const before = press.values.reminderInput;
    const result = await press.send('folder', toEditDiscussionInput, ({ idempotencyKey, ...changes }) => {
      const input = { discussionId, ...changes, ...('background' in changes && { backgroundKey: '' }) };
      return editDiscussion({ variables: { input }, context: { before, idempotencyKey } });
    });
    Analytics.track('edit_household_plan');
    return result;
  };
  return { handleEditFolder };
}
